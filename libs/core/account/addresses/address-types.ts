import { AddressType } from '@core/api/schema.generated';

/** In the order in which they are listed. */
export const ADDRESS_TYPES = [AddressType.BILLING, AddressType.HOME, AddressType.SHIPPING, AddressType.WORK];

/** Translation key. */
export const titleOf = (type: AddressType): string => `account.addresses.${type.toLowerCase()}.title`;
