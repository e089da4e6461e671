import type { AddressType, UserAdressInput } from '@core/api/schema.generated';
import type { UserAddress } from '@core/foundation/addresses/convert-place';
import { sheet } from '@core/foundation/modals/sheet';

interface Given {
  /** Purpose of the address; "FAKE_ADDRESS" simulates the phone's position. */
  type?: AddressType | 'FAKE_ADDRESS';
  /** Address on which the map opens. */
  address?: Pick<UserAddress, 'coordinates'>;
}

export const ADDRESS_MAP = sheet<Given, UserAdressInput>(
  async () => (await import('./address-map.component')).AddressMapComponent,
  {
    cssClass: 'modal modal-address',
  },
);
