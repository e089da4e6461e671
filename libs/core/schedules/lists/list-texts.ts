import { AddressMapType } from '@core/foundation/addresses/address-map';

interface ListTexts {
  search: string;
  favorites: string;
  noFavorite: string;
  withFavorites: string;
  all: string;
  none: string;
  /** Type of the `app-list` that shows skeleton rows. */
  loading: 'loadingLines' | 'loadingStops';
  /** Animation with which the list appears. */
  animation: 'slideLeft' | 'slideRight';
}

/** Translation keys and animations by kind of list. */
export const LIST_TEXTS: Record<AddressMapType.Line | AddressMapType.StopArea, ListTexts> = {
  [AddressMapType.Line]: {
    search: 'favourite.searchLine',
    favorites: 'schedule.favoriteLine',
    noFavorite: 'schedule.favoriteLineTextNo',
    withFavorites: 'schedule.favoriteFindEasyLines',
    all: 'schedule.allLines',
    none: 'schedule.noLines',
    loading: 'loadingLines',
    animation: 'slideLeft',
  },
  [AddressMapType.StopArea]: {
    search: 'favourite.searchStop',
    favorites: 'schedule.favoriteStops',
    noFavorite: 'schedule.favoriteStopTextNo',
    withFavorites: 'schedule.favoriteFindEasyStops',
    all: 'schedule.allStops',
    none: 'schedule.noStops',
    loading: 'loadingStops',
    animation: 'slideRight',
  },
};
