import type { FragmentShopsServicesFragment } from '@core/api/fragments.generated';

export type ProductCollection = FragmentShopsServicesFragment['collections']['items'][number];
type Variant = ProductCollection['productVariants']['items'][number];
type Product = Variant['product'];
type Fields = NonNullable<Product['customFields']>;

/** A product that the shop sells. Some fields are missing if it was found by origin and destination, and not in the catalogue. */
export type ProductVariant = Omit<Variant, 'product'> & {
  product: Omit<Product, 'customFields' | 'translations'> & {
    customFields: Partial<Fields> | null;
    translations: Partial<Product['translations'][number]>[];
  };
  /** Whether the passenger's profiles allow the purchase. Undefined where the shop doesn't ask for profiles. */
  canBuy?: boolean;
  /** The two places between which the ticket is valid, as text. Undefined if the price doesn't depend on them. */
  way?: string;
  matchUserProfile?: boolean;
};

/** A detail that the passenger has to give for a ticket, such as the holder's date of birth. */
export interface AdditionalInfoField {
  id: string;
  /** Translation key. */
  name: string;
  /** "DATE" for a date. Every other type is a text. */
  type: string;
  mandatory: boolean;
}

interface Publication {
  customFields: { publicationDateFrom: string | null; publicationDateUntil: string | null } | null;
}

/** Whether a product is on sale: between its two dates, or always if one of them is missing. */
export function isOnSale({ customFields }: Publication, now = Date.now()): boolean {
  const { publicationDateFrom: from, publicationDateUntil: until } = customFields ?? {};
  return !from || !until || (Date.parse(from) <= now && now < Date.parse(until));
}

/** Whether a product is for some passengers only, by profile or age. */
export function isForSome(fields: Partial<Pick<Fields, 'profiles' | 'ageFrom' | 'ageUntil'>> | null): boolean {
  const { profiles, ageFrom, ageUntil } = fields ?? {};
  return !!profiles?.length || (ageFrom ?? 0) > 0 || (ageUntil ?? 0) > 0;
}

export const isSmsProduct = ({ product }: ProductVariant): boolean => product.customFields?.type === 'sms';

/** Whether a product can be billed next month. If it is bought through the cart, it is paid at once. */
export const isPaidLater = ({ product }: ProductVariant): boolean =>
  !!product.customFields?.paymentTypes?.includes('post-payment');

export const isOnlyPaidLater = ({ product: { customFields } }: ProductVariant): boolean =>
  customFields?.paymentTypes?.join() === 'post-payment';

/**
 * Returns the details that the passenger has to give for a product. Null if the product has no such list. With a list, even an
 * empty one, a tap on the product opens its sheet before it is put into the cart.
 */
export const readAdditionalInfos = ({ product }: { product: { customFields: { additionalInfos?: unknown } | null } }) =>
  (product.customFields?.additionalInfos ?? null) as AdditionalInfoField[] | null;
