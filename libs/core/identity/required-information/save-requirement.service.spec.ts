/*
 * Runs `save` for the address field with three written lines, against a geocoder that gives the
 * same two results whatever is asked. The lines differ from the results in spacing, in capitals or
 * in the street itself, which tests how a text is matched to a result.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { AddressService } from '@core/foundation/addresses/address.service';
import { readAzureResult } from '@core/foundation/geocoding/geocoder-result';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { UserService } from '@core/identity/user/user.service';
import { SaveRequirementService } from './save-requirement.service';

/**
 * Goes through the real reader of geocoder answers, so the results have the shape that the app
 * works with.
 */
const hit = (streetNumber: string | undefined, streetName: string | undefined, postalCode: string, municipality: string) =>
  readAzureResult({
    type: 'Point Address',
    address: { streetNumber, streetName, postalCode, municipality, country: 'France' },
    position: { lon: 5, lat: 46 },
  });
const tanners = hit('12', 'Rue des Tanneurs', '39940', 'Ostrel');
/**
 * A result without a street. It comes first in the list, so simply taking the first result would
 * give the town and not the street address.
 */
const town = hit(undefined, undefined, '39940', 'Ostrel');

it.each([
  ['the one that was picked, not the first one found', '12 Rue des Tanneurs,  39940 Ostrel,  France', tanners],
  ['one that was written out otherwise', '12 rue des tanneurs, 39940 OSTREL', tanners],
  ['no other street than the one written out', '12 Rue Inconnue,  39940 Ostrel,  France', undefined],
])('saves as the home address %s', async (_, address, expected) => {
  const setAddressToAccountFromString = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: GeocoderService, useValue: { search_address: async () => [town, tanners] } },
      { provide: AddressService, useValue: { setAddressToAccountFromString } },
      { provide: UserService, useValue: {} satisfies Partial<UserService> },
    ],
  });
  await TestBed.inject(SaveRequirementService).save('address', new FormGroup({ address: new FormControl(address) }));
  expect(setAddressToAccountFromString.mock.lastCall?.[0]).toBe(expected);
});
