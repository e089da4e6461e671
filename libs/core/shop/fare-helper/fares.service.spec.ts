/*
 * Runs the fares service on fake answers of the shop, and checks the names of places, the order of
 * fares and which of two prices is shown.
 */
import { TestBed } from '@angular/core/testing';
import { FaresFetchService } from '@core/api/fares/fares-fetch.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { ShopsService } from '@core/shop/order/shops.service';
import { FaresService } from './fares.service';

/**
 * The two prices differ on purpose: 150 is the price for the route and 100 the product's own, so
 * the result tells which one was used.
 */
const fare = (name: string, position: number | null, origin = 'Gare', destination = 'Centre') => ({
  ...{ id: name, origin, destination, customPrice: 150 },
  productVariant: { name, price: 91, priceWithTax: 100, translations: [{ name }], customFields: { position } },
});

/**
 * The fake configuration gives `isByWay` for whichever key is asked. It has to be in place before
 * the service is injected, as the service reads its setting on creation.
 */
function setUp(isByWay: boolean, fares: object[] = []) {
  TestBed.configureTestingModule({
    providers: [
      provideTexts('en'),
      { provide: ConfigService, useValue: { getConfig: () => isByWay } },
      { provide: ShopsService, useValue: { getShopId: () => 'shop' } },
      {
        provide: FaresFetchService,
        useValue: {
          getOrigins: async () => ({ data: { shop: { faresOrigins: ['ALL', 'Gare', 'all'] } } }),
          // Returns the same fares whatever the search is, so these tests don't cover the
          // selection by place.
          getSuggestions: async () => ({ data: { shop: { fares: { fares } } } }),
        },
      },
    ],
  });
  return TestBed.inject(FaresService);
}

it('lists the zones with a name for "ALL"', async () => {
  expect(await setUp(true).getOrigins({})).toEqual([
    { id: 'ALL', name: 'All areas' },
    { id: 'Gare', name: 'Gare' },
    { id: 'all', name: 'All areas' },
  ]);
});

it.each([
  [
    true,
    [
      ['day', 'Gare - Centre', 150],
      ['hour', 'All areas - Centre', 150],
      ['week', undefined, 100],
    ],
  ],
  [
    false,
    [
      ['day', undefined, 100],
      ['hour', undefined, 100],
      ['week', undefined, 100],
    ],
  ],
])('lists fares in the shop’s order, with the price and name of the route if prices depend on it: %s', async (isByWay, shown) => {
  // The positions 3, null and 1 sort as day (0), hour (1), week (3). "week" goes from "ALL" to
  // "all", which is no route, so it keeps 100 in both cases.
  const fares = [fare('week', 3, 'ALL', 'all'), fare('day', null), fare('hour', 1, 'ALL')];
  const suggestions = await setUp(isByWay, fares).getSuggestions({ origin: 'ALL', destination: 'Centre' });
  expect(suggestions?.map(({ productVariant: { name, way, priceWithTax } }) => [name, way, priceWithTax])).toEqual(shown);
});
