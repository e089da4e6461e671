/** Kinds of favourite, and of the home cards that show them. */
export enum FavoriteElementType {
  LINE = 'lines',
  STOP = 'stops',
  BICYCLE_RENTAL = 'bicycle_rental',
  POI = 'Poi',
  CARSTATION = 'parking',
  RIDE_SHARING = 'covoit',
}

/** Part of the app that lists favourites. */
export enum FavoriteContext {
  HOME = 'home',
  MAP = 'map',
}
