/** What the square at a card's left shows; nothing for a detail. */
export enum CardingType {
  ICON = 'icon',
  IMAGE = 'image',
  TIMELEFT = 'timeleft',
  DETAIL = 'detail',
}
