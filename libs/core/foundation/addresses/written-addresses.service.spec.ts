/*
 * Checks the way from a line of text to an address and back: reading it by its pattern, writing it
 * without the parts it lacks, and looking it up among the account's addresses and in the geocoder.
 * The lookup replaces both of these services by stubs, but takes its default country from the real
 * configuration service.
 */
import { TestBed } from '@angular/core/testing';
import { AddressType } from '@core/api/schema.generated';
import { readAzureResult } from '@core/foundation/geocoding/geocoder-result';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { UserAddressesService } from './user-addresses.service';
import { readAddress, writeAddress } from './written-address';
import { WrittenAddressesService } from './written-addresses.service';

// The building stays in the street, because the postcode begins after the last comma that a word
// with a digit follows. That row passes without a country code, since toEqual ignores undefined
// properties.
it.each([
  ['12 Rue Haute,  42300 Lyon,  France', { street: '12 Rue Haute', zip: '42300', city: 'Lyon', countryCode: 'FR' }],
  ['3 bis Rue Haute, bât. B, 42300 Lyon', { street: '3 bis Rue Haute, bât. B', zip: '42300', city: 'Lyon' }],
  ['9 Kaiserstraße,  76133 Karlsruhe,  allemagne', expect.objectContaining({ zip: '76133', countryCode: 'DE' })],
  ['10 Downing Street,  12345 London,  Royaume Uni', expect.objectContaining({ countryCode: 'GB' })],
  ['Ostrel, Franche-Vallée', null],
  ['39940 Ostrel,  France', null],
  ['12 Rue Haute, Ostrel', null],
])('reads the address "%s" as %o', (text, address) => expect(readAddress(text)).toEqual(address));

it.each([
  [{ street: '12 Rue Haute', zip: '39940', city: 'Ostrel' }, '12 Rue Haute, 39940 Ostrel'],
  [{ street: '12 Rue Haute', zip: null, city: 'Ostrel' }, '12 Rue Haute, Ostrel'],
  [{ street: '', city: 'Ostrel' }, 'Ostrel'],
])('writes the address %o as "%s"', (address, text) => expect(writeAddress(address)).toBe(text));

const hit = (streetNumber: string, streetName: string) =>
  readAzureResult({
    type: 'Point Address',
    address: { streetNumber, streetName, postalCode: '39940', municipality: 'Ostrel', country: 'France' },
    position: { lon: 5, lat: 46 },
  });
const place = { zip: '39940', city: 'Ostrel', countryCode: 'FR' };

it.each<[string, string, object | null]>([
  ['a search suggestion', '4 Rue Neuve,  39940 Ostrel,  France', { ...place, street: '4 Rue Neuve', coordinates: [5, 46] }],
  [
    'an address that a new search finds',
    '12 rue des tanneurs, 39940 OSTREL',
    { ...place, street: '12 Rue des Tanneurs', coordinates: [5, 46] },
  ],
  [
    'an address for which the search finds another one',
    '112 Rue des Tanneurs,  39940 Ostrel,  France',
    { ...place, street: '112 Rue des Tanneurs' },
  ],
  ['an address while the search doesn’t answer', '5 Rue Muette, 39940 Ostrel', { ...place, street: '5 Rue Muette' }],
  [
    'an address of the account without a postcode, the one for deliveries if there are two',
    '1 Rue Basse, Ostrel',
    { city: 'Ostrel', street: '1 Rue Basse', streetLine2: 'Appartement 3', countryCode: 'FR' },
  ],
  ['nothing for a town', 'Ostrel, Franche-Vallée', null],
])('looks up a text as an address: %s', async (_, text, expected) => {
  const own = { street: '1 Rue Basse', city: 'Ostrel', associations: [] };
  // Both addresses are written as "1 Rue Basse, Ostrel". This one stands second, so finding it
  // shows that its delivery type decides, not the order.
  const flat = { ...own, streetLine2: 'Appartement 3', associations: [{ type: AddressType.SHIPPING, isDefault: true }] };
  const proposed = hit('4', 'Rue Neuve');
  TestBed.configureTestingModule({
    providers: [
      { provide: UserAddressesService, useValue: { getAll: () => [own, flat] } },
      {
        provide: GeocoderService,
        useValue: {
          findProposed: (label: string) => (label === proposed.label.trim() ? proposed : undefined),
          // Offers number 12 for whatever else is searched, so "112 Rue des Tanneurs" must come
          // back without coordinates. The promise for "Muette" never settles: only the time limit
          // can end that lookup.
          search_address: async (text: string) =>
            text.includes('Muette') ? new Promise(() => undefined) : [hit('12', 'Rue des Tanneurs')],
        },
      },
    ],
  });
  vi.useFakeTimers();
  const found = TestBed.inject(WrittenAddressesService).find(text);
  // The lookup has to be under way before the clock moves, and awaited only afterwards: 5000 ms is
  // past its limit of 3000 ms, which no real time would reach here.
  await vi.advanceTimersByTimeAsync(5000);
  expect(await found).toEqual(expected);
  vi.useRealTimers();
});
