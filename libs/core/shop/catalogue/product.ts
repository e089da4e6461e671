import type { FragmentShopsServicesFragment } from '@core/api/fragments.generated';

export type ProductCollection = FragmentShopsServicesFragment['collections']['items'][number];
type Variant = ProductCollection['productVariants']['items'][number];
type Product = Variant['product'];
type Fields = NonNullable<Product['customFields']>;

/** Something that the shop sells. A fare tells less of its product than the catalogue does. */
export type ProductVariant = Omit<Variant, 'product'> & {
  product: Omit<Product, 'customFields' | 'translations'> & {
    customFields: Partial<Fields> | null;
    translations: Partial<Product['translations'][number]>[];
  };
  /** Whether the passenger's profiles allow it; unknown where the shop doesn't ask for them. */
  canBuy?: boolean;
  /** From where to where it is good, where that makes the price. */
  way?: string;
  matchUserProfile?: boolean;
};

/** What a product asks of its buyer. */
export interface AdditionalInfoField {
  id: string;
  /** Translation key. */
  name: string;
  /** "DATE", or else a text. */
  type: string;
  mandatory: boolean;
}

interface Publication {
  customFields: { publicationDateFrom: string | null; publicationDateUntil: string | null } | null;
}

/** Between its two dates; without one of them, always. */
export function isOnSale({ customFields }: Publication, now = Date.now()): boolean {
  const { publicationDateFrom: from, publicationDateUntil: until } = customFields ?? {};
  return !from || !until || (Date.parse(from) <= now && now < Date.parse(until));
}

/** Whether it is for some passengers only, by profile or age. */
export function isForSome(fields: Partial<Pick<Fields, 'profiles' | 'ageFrom' | 'ageUntil'>> | null): boolean {
  const { profiles, ageFrom, ageUntil } = fields ?? {};
  return !!profiles?.length || (ageFrom ?? 0) > 0 || (ageUntil ?? 0) > 0;
}

export const isSmsProduct = ({ product }: ProductVariant): boolean => product.customFields?.type === 'sms';

/** Whether it can be billed next month. Bought through the cart, it is paid at once all the same. */
export const isPaidLater = ({ product }: ProductVariant): boolean =>
  !!product.customFields?.paymentTypes?.includes('post-payment');

export const isOnlyPaidLater = ({ product: { customFields } }: ProductVariant): boolean =>
  customFields?.paymentTypes?.join() === 'post-payment';

/** Null for a product that asks nothing; an empty list still wants its detail to be read. */
export const readAdditionalInfos = ({ product }: { product: { customFields: { additionalInfos?: unknown } | null } }) =>
  (product.customFields?.additionalInfos ?? null) as AdditionalInfoField[] | null;
