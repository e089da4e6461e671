/** What the square on the left of a card shows. It stays empty with `DETAIL`. */
export enum CardingType {
  ICON = 'icon',
  IMAGE = 'image',
  TIMELEFT = 'timeleft',
  DETAIL = 'detail',
}
