import { daysAgo } from '../days-ago.ts';
import type { Asset, ExternalQrCodeType, IsPhotoRequiredEnum, Product, ProductCustomFields } from '../schema.generated.ts';

/** A text in French and English. */
export type Words = readonly [fr: string, en: string];

/** Rules of the ticket that one unit of a product becomes. */
export interface Rides {
  /** Number of trips. -1 means any number. */
  trips: number;
  /** Duration of a trip in seconds, changes included. */
  lasts: number;
  /** Number of days for which a pass is valid. Other tickets expire after a year without use. */
  days?: number;
  photo?: IsPhotoRequiredEnum;
  /** iCalendar rule by which the product is bought again. */
  renewal?: string;
  /** Another service that takes the passenger, and the operator that issues its codes. */
  by?: { service: string; operator: ExternalQrCodeType };
}

export type ProductRecord = Product & {
  /** Null for products that don't become a ticket. */
  rides: Rides | null;
  /** Whether an order with this product pays the shop's service fee. */
  hasFee: boolean;
  /** Whether the price depends on the journey. `price` is then that of the shortest one. */
  isByWay: boolean;
  /** Whether this product is offered beside those priced by journey, at the same price for every journey. */
  isForEveryWay: boolean;
};

export interface ProductSeed {
  id: string;
  name: Words;
  /** In cents, including tax. */
  price: number;
  description?: Words;
  /** Name of a picture in `content/products.ts`. */
  picture?: string;
  sku?: string;
  position?: number;
  /** Days from today on which the sale begins and ends. */
  onSale?: readonly [from: number, until: number];
  customFields?: ProductCustomFields;
  rides?: Partial<Rides> | null;
  hasFee?: boolean;
  isByWay?: boolean;
  isForEveryWay?: boolean;
}

const CREATED = '2024-01-08T09:00:00+01:00';
const HOUR = 3600;

/** Tax rate included in all prices. */
const TAX = 0.1;
export const withoutTax = (priceWithTax: number) => Math.round(priceWithTax / (1 + TAX));

/** Defaults: for everybody, in any number, without further questions. The shop adds the service and the payment methods. */
const USUAL: Required<Omit<ProductCustomFields, '__typename'>> = {
  type: 'ticket',
  paymentTypes: ['pre-payment'],
  paymentCards: null,
  autoActivation: false,
  profiles: [],
  conditions: null,
  minPassengers: 1,
  maxPassengers: 1,
  maxQuantity: -1,
  quantityAsPassengers: false,
  groupQuantity: 1,
  ageFrom: null,
  ageUntil: null,
  additionalInfos: null,
  service: null,
  phone: null,
  phoneCode: null,
};

export function aPicture(name: string): Asset {
  const source = `/content/products/${name}.svg`;
  return { id: name, name, type: 'IMAGE', mimeType: 'image/svg+xml', source, preview: source };
}

export const translated = (id: string, [fr, en]: Words, [about, aboutInEnglish]: Words = ['', '']) => [
  { id: `${id}-fr`, languageCode: 'fr' as const, name: fr, description: about, slug: id },
  { id: `${id}-en`, languageCode: 'en' as const, name: en, description: aboutInEnglish, slug: id },
];

/** Makes a product with a single variant. Both refer to each other. */
export function aProduct(seed: ProductSeed): ProductRecord {
  const { id, name, price, description, picture, onSale, customFields } = seed;
  const translations = translated(id, name, description);
  const assets = picture ? [aPicture(picture)] : [];
  const product: ProductRecord = {
    id,
    createdAt: CREATED,
    name: name[0],
    slug: id,
    description: description?.[0] ?? '',
    translations,
    assets,
    customFields: { ...USUAL, ...customFields },
    variants: [],
    rides: seed.rides === null ? null : { trips: 1, lasts: HOUR, ...seed.rides },
    hasFee: seed.hasFee ?? false,
    isByWay: seed.isByWay ?? false,
    isForEveryWay: seed.isForEveryWay ?? false,
  };
  product.variants.push({
    id: `${id}-variant`,
    productId: id,
    sku: seed.sku ?? id,
    name: name[0],
    translations,
    assets,
    currencyCode: 'EUR',
    price: withoutTax(price),
    priceWithTax: price,
    product,
    customFields: {
      position: seed.position ?? null,
      dateFrom: null,
      dateUntil: null,
      publicationDateFrom: onSale ? daysAgo(-onSale[0]) : null,
      publicationDateUntil: onSale ? daysAgo(-onSale[1]) : null,
      externalId: null,
    },
  });
  return product;
}

/** Returns a copy of the product with a shop's service and payment methods. */
export function soldBy(product: ProductRecord, service: string, paymentCards: string[]): ProductRecord {
  const { customFields } = product;
  const sold: ProductRecord = {
    ...product,
    customFields: { ...customFields, service, paymentCards: customFields?.paymentCards ?? paymentCards },
  };
  sold.variants = product.variants.map((variant) => ({ ...variant, product: sold }));
  return sold;
}
