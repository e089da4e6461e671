import { AddressType } from '@core/api/schema.generated';

/** In the order in which screens list them. */
export const ADDRESS_TYPES = [AddressType.BILLING, AddressType.HOME, AddressType.SHIPPING, AddressType.WORK];

/** Returns a translation key. */
export const titleOf = (type: AddressType): string => `account.addresses.${type.toLowerCase()}.title`;
