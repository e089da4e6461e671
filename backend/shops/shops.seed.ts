import type { Product, ProductCustomFields, Shop } from '../schema.generated.ts';

export type ShopRecord = Pick<Shop, 'id' | 'customFields' | 'paymentMethods'> & { sells: Product[] };

interface ProductSeed {
  id: string;
  name: string;
  english: string;
  /** Minor units, tax included. */
  price: number;
  customFields?: ProductCustomFields;
}

const CREATED = '2024-01-08T09:00:00+01:00';

/** Sold to everybody, in any number, without questions. */
const USUAL: Required<Omit<ProductCustomFields, '__typename'>> = {
  type: 'ticket',
  paymentTypes: ['pre-payment'],
  paymentCards: ['stripe'],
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

/** A product with its single variant, each holding the other. */
export function aProduct({ id, name, english, price, customFields = {} }: ProductSeed): Product {
  const names = { fr: name, en: english };
  const translations = (['fr', 'en'] as const).map((languageCode) => ({
    id: `${id}-${languageCode}`,
    languageCode,
    name: names[languageCode],
    description: '',
    slug: id,
  }));
  const product: Product = {
    id,
    createdAt: CREATED,
    name,
    slug: id,
    description: '',
    translations,
    assets: [],
    customFields: { ...USUAL, ...customFields },
    variants: [],
  };
  product.variants.push({
    id: `${id}-variant`,
    productId: id,
    sku: id.toUpperCase(),
    name,
    translations,
    assets: [],
    currencyCode: 'EUR',
    price: Math.round(price / 1.1),
    priceWithTax: price,
    product,
    customFields: null,
  });
  return product;
}

export const MOBILITY_CARD = aProduct({ id: 'mobility-card', name: 'Carte de mobilité', english: 'Mobility card', price: 500 });

export const PAY_LATER_JOURNEY = aProduct({
  id: 'pay-later-journey',
  name: 'Trajet payé à l’usage',
  english: 'Pay-as-you-go journey',
  price: 160,
  customFields: { paymentTypes: ['post-payment'], service: 'ydv2-ostrel:plume' },
});

/** What a way by tram or bus costs, and what the funicular costs apart. */
export const SINGLE_TICKET = aProduct({ id: 'single', name: 'Ticket 1 trajet', english: 'Single ticket', price: 160 });
export const FUNICULAR_TICKET = aProduct({
  id: 'funicular',
  name: 'Ticket funiculaire',
  english: 'Funicular ticket',
  price: 110,
});

const SOLD: Record<string, Product[]> = {
  'ydv2-ostrel': [],
  'ydv2-aubrane': [],
  'ydv2-sebral': [SINGLE_TICKET, FUNICULAR_TICKET],
  'ydv2-conduent': [SINGLE_TICKET, FUNICULAR_TICKET],
};

export const seedShops = (): ShopRecord[] =>
  Object.entries(SOLD).map(([network, sells]) => ({
    id: `vendure:${network}`,
    sells,
    customFields: { cappedServiceFees: 0 },
    paymentMethods: {
      totalItems: 1,
      items: [{ id: 'stripe', code: 'stripe', name: 'Carte bancaire', enabled: true, customFields: { type: 'CB' } }],
    },
  }));
