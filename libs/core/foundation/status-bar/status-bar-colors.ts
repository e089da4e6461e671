/** The sky of the welcome pages: the one light ground, with dark figures on it. */
export const SKY = '#EBEBEB';

/** Routes whose status bar has a colour of its own. */
export const StatusBarRouteColors: Record<string, string> = {
  '/': SKY,
  '/chatbot': SKY,
  '/tuto': SKY,
  '/debuggueur': '#2DA05A',
  '/no-networks': SKY,
  '/success': '#1AC588',
  '/failed': '#E23535',
};
