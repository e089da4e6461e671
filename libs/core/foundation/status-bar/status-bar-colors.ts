/** Background of the welcome pages. The only light colour of the status bar: it needs dark icons. */
export const SKY = '#EBEBEB';

/** Colours of the status bar on pages that have their own. */
export const StatusBarRouteColors: Record<string, string> = {
  '/': SKY,
  '/chatbot': SKY,
  '/tuto': SKY,
  '/debuggueur': '#2DA05A',
  '/no-networks': SKY,
  '/success': '#1AC588',
  '/failed': '#E23535',
};
