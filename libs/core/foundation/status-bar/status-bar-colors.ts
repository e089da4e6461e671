/** Routes whose status bar has a colour of its own; each has light content. */
export const StatusBarRouteColors: Record<string, string> = {
  '/': '#EBEBEB',
  '/chatbot': '#EBEBEB',
  '/tuto': '#EBEBEB',
  '/debuggueur': '#2DA05A',
  '/no-networks': '#EBEBEB',
  '/success': 'rgb(26,197,136)',
  '/failed': '#E23535',
};
