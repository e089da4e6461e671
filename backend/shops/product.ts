import { daysAgo } from '../days-ago.ts';
import type { Asset, ExternalQrCodeType, IsPhotoRequiredEnum, Product, ProductCustomFields } from '../schema.generated.ts';

/** In French and in English. */
export type Words = readonly [fr: string, en: string];

/** The ticket that one bought unit becomes. */
export interface Rides {
  /** -1 for any number. */
  trips: number;
  /** Seconds that a trip lasts, its changes included. */
  lasts: number;
  /** A pass holds for so many days; whatever else isn't used within a year is over. */
  days?: number;
  photo?: IsPhotoRequiredEnum;
  /** Buys itself again, by this iCalendar rule. */
  renewal?: string;
  /** Another service takes the passenger, and its operator gives the codes. */
  by?: { service: string; operator: ExternalQrCodeType };
}

export type ProductRecord = Product & {
  /** Null for what becomes no ticket. */
  rides: Rides | null;
  /** Orders with it pay the shop's service fee. */
  hasFee: boolean;
  /** Its price is that of the shortest way. */
  isByWay: boolean;
  /** Sold beside the products that are priced by their way, at one price for every way. */
  isForEveryWay: boolean;
};

export interface ProductSeed {
  id: string;
  name: Words;
  /** Minor units, tax included. */
  price: number;
  description?: Words;
  /** One of those in `content/products.ts`. */
  picture?: string;
  sku?: string;
  position?: number;
  /** Days from now. */
  onSale?: readonly [from: number, until: number];
  customFields?: ProductCustomFields;
  rides?: Partial<Rides> | null;
  hasFee?: boolean;
  isByWay?: boolean;
  isForEveryWay?: boolean;
}

const CREATED = '2024-01-08T09:00:00+01:00';
const HOUR = 3600;

/** Of every price with tax. */
const TAX = 0.1;
export const withoutTax = (priceWithTax: number) => Math.round(priceWithTax / (1 + TAX));

/** Sold to everybody, in any number, without questions. Its shop adds the service and the methods that pay it. */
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

/** A product with its single variant, each holding the other. */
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

/** The same product as a shop sells it. */
export function soldBy(product: ProductRecord, service: string, paymentCards: string[]): ProductRecord {
  const { customFields } = product;
  const sold: ProductRecord = {
    ...product,
    customFields: { ...customFields, service, paymentCards: customFields?.paymentCards ?? paymentCards },
  };
  sold.variants = product.variants.map((variant) => ({ ...variant, product: sold }));
  return sold;
}
