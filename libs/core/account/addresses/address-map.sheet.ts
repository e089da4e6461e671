import type { AddressType, UserAdressInput } from '@core/api/schema.generated';
import type { UserAddress } from '@core/foundation/addresses/convert-place';
import { sheet } from '@core/foundation/modals/sheet';

interface Given {
  /** What the address is for; "FAKE_ADDRESS" simulates a position. */
  type?: AddressType | 'FAKE_ADDRESS';
  /** Where the map begins. */
  address?: Pick<UserAddress, 'coordinates'>;
}

export const ADDRESS_MAP = sheet<Given, UserAdressInput>(
  async () => (await import('./address-map.component')).AddressMapComponent,
  {
    cssClass: 'modal modal-address',
  },
);
