import { TestBed } from '@angular/core/testing';
import { FaresFetchService } from '@core/api/fares/fares-fetch.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { ShopsService } from '@core/shop/order/shops.service';
import { FaresService } from './fares.service';

const fare = (name: string, position: number | null, origin = 'Gare') => ({
  ...{ id: name, origin, destination: 'Centre', customPrice: 150 },
  productVariant: { name, price: 91, priceWithTax: 100, translations: [{ name }], customFields: { position } },
});

function setUp(isPricedByTrip: boolean, fares: object[] = []) {
  TestBed.configureTestingModule({
    providers: [
      provideTexts('en'),
      { provide: ConfigService, useValue: { getConfig: () => isPricedByTrip } },
      { provide: ShopsService, useValue: { getShopId: () => 'shop' } },
      {
        provide: FaresFetchService,
        useValue: {
          getOrigins: async () => ({ data: { shop: { faresOrigins: ['ALL', 'Gare', 'all'] } } }),
          getSuggestions: async () => ({ data: { shop: { fares: { fares } } } }),
        },
      },
    ],
  });
  return TestBed.inject(FaresService);
}

it('has a word for every place, and sends its code', async () => {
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
      ['Gare - Centre', 150],
      ['All areas - Centre', 150],
      ['Gare - Centre', 150],
    ],
  ],
  [
    false,
    [
      ['day', 100],
      ['hour', 100],
      ['week', 100],
    ],
  ],
])('lists fares as the shop wants them; the trip makes name and price: %s', async (isPricedByTrip, shown) => {
  const fares = [fare('week', 3), fare('day', null), fare('hour', 1, 'ALL')];
  const suggestions = await setUp(isPricedByTrip, fares).getSuggestions({ origin: 'ALL', destination: 'Centre' });
  expect(suggestions?.map(({ productVariant: { name, priceWithTax } }) => [name, priceWithTax])).toEqual(shown);
});
