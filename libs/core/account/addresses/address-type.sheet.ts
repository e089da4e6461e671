/*
 * Opens the choice of a purpose for an address, loading its component on demand.
 */
import type { UserAddress } from '@core/foundation/addresses/convert-place';
import { sheet } from '@core/foundation/modals/sheet';

export const ADDRESS_TYPE = sheet<{ address: UserAddress }>(
  async () => (await import('./address-type.component')).AddressTypeComponent,
);
