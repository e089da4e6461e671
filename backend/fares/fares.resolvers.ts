/*
 * Searches the places and fares of a shop, with the same text filter for both.
 */
import type { FaresSourceSearchInput, InputMaybe, Resolvers, TextFilter } from '../schema.generated.ts';
import type { ShopRecord } from '../shops/shops.seed.ts';
import { ALL, faresOf, placesOf } from './fares.ts';

/**
 * `ALL` in either field accepts every place. Otherwise both must fit: `eq` exactly, `contains` in
 * any case. A field left out accepts everything.
 */
const matches = (place: string, { eq, contains }: TextFilter = {}) =>
  [eq, contains].includes(ALL) || ((eq ?? place) === place && place.toLowerCase().includes(contains?.toLowerCase() ?? ''));

/**
 * `ALL` comes first and counts towards the limit. No limit means no cut.
 */
const search = (shop: ShopRecord, asked?: InputMaybe<FaresSourceSearchInput>, limit?: InputMaybe<number>) =>
  [ALL, ...Object.keys(placesOf(shop))].filter((place) => matches(place, asked?.source ?? {})).slice(0, limit ?? undefined);

export const fares: Resolvers = {
  Shop: {
    faresOrigins: (shop, asked) => search(shop, asked.search, asked.limit),
    faresDestinations: (shop, asked) => search(shop, asked.search, asked.limit),
    // Fares that are valid everywhere pass whatever the search.
    fares: (shop, { search }) => ({
      fares: faresOf(shop).filter(
        ({ origin, destination }) =>
          origin === ALL || (matches(origin, search?.origin ?? {}) && matches(destination, search?.destination ?? {})),
      ),
    }),
  },
};
