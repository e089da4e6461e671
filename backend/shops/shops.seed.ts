import type { Collection, DeletionStrategy, PaymentMethod, Shop } from '../schema.generated.ts';
import { NEIGHBOURS_SHELF, AUBRANE_SHELF } from './neighbours.seed.ts';
import { OSTREL_METHODS, OSTREL_SHELVES, type ShelfSeed } from './ostrel.seed.ts';
import { aPicture, aProduct, soldBy, translated, type ProductRecord } from './product.ts';
import { ostrelPromotions, type PromotionRecord } from './promotions.seed.ts';

export type ShopRecord = Pick<Shop, 'id' | 'paymentMethods'> & {
  network: string;
  /** Id of the mobility service that sells here. */
  service: string;
  sells: ProductRecord[];
  shelves: Collection[];
  /** Remaining units by variant, for products that can sell out. */
  left: Record<string, number>;
  promotions: PromotionRecord[];
  /** Fee in cents. Orders from `waivedFrom` on don't pay it. */
  serviceFee: { amount: number; waivedFrom: number };
  /** Which saved cards passengers may delete. */
  deletion: DeletionStrategy;
};

const mobilityCard = (price: number) =>
  aProduct({
    id: 'mobility-card',
    name: ['Carte de mobilité', 'Mobility card'],
    price,
    customFields: { autoActivation: true },
    rides: null,
  });
export const [MOBILITY_CARD, FREE_MOBILITY_CARD] = [mobilityCard(500), mobilityCard(0)];

const NAMES: Record<string, string> = {
  stripe: 'Carte bancaire',
  mercanet: 'Carte bancaire',
  wallet: 'Cagnotte',
  'bank-transfer': 'Prélèvement',
};
/** Shops may also count the wallet of a phone among the cards. */
const BANK_CARDS = ['stripe', 'mercanet', 'sogenactif', 'apple-pay'];

const aMethod = (code: string): PaymentMethod => ({
  id: code,
  code,
  name: NAMES[code] ?? code,
  enabled: true,
  customFields: { type: BANK_CARDS.includes(code) ? 'CB' : 'INTERNAL' },
});

interface ShopSeed {
  service: string;
  shelves: ShelfSeed[];
  /** Products that are sold but not listed in a product group. */
  others?: ProductRecord[];
  methods: string[];
  /** Payment methods of products that don't name their own. */
  usualMethods?: string[];
}

function aShop(network: string, seed: ShopSeed, own: Partial<ShopRecord> = {}): ShopRecord {
  const { service, methods, usualMethods = methods } = seed;
  const sell = (product: ProductRecord) => soldBy(product, service, usualMethods);
  const shelves = seed.shelves.map((shelf) => ({ ...shelf, products: shelf.products.map((product) => sell(aProduct(product))) }));
  return {
    id: `vendure:${network}`,
    network,
    service,
    sells: [...shelves.flatMap(({ products }) => products), ...(seed.others ?? []).map(sell)],
    shelves: shelves.map(({ id, name, description, picture, products }) => ({
      id,
      name: name[0],
      description: description[0],
      translations: translated(id, name, description),
      assets: picture ? [aPicture(picture)] : [],
      productVariants: { items: products.flatMap(({ variants }) => variants), totalItems: products.length },
    })),
    paymentMethods: { items: methods.map(aMethod), totalItems: methods.length },
    left: {},
    promotions: [],
    serviceFee: { amount: 0, waivedFrom: 0 },
    deletion: 'ALL',
    ...own,
  };
}

/** Product for a wallet's top-up. The passenger chooses its price. */
const topUp = (network: string, bank: string): ProductRecord =>
  aProduct({
    id: `${network}-cagnotte`,
    name: ['Cagnotte', 'Wallet'],
    price: 0,
    customFields: { paymentCards: [bank], autoActivation: true },
    rides: null,
  });
export const isTopUp = (productId: string): boolean => productId.endsWith('-cagnotte');

/** Not on sale any longer, while some of its tickets are still in use. */
const SIX = aProduct({
  id: 'six',
  name: ['Carnet de 6 tickets', 'Book of 6 tickets'],
  price: 900,
  picture: 'hour',
  onSale: [-900, -20],
  customFields: { groupQuantity: 6 },
});

export const seedShops = (): ShopRecord[] => [
  aShop(
    'ydv2-ostrel',
    {
      service: 'ydv2-ostrel:plume',
      shelves: OSTREL_SHELVES,
      others: [MOBILITY_CARD, topUp('ydv2-ostrel', 'stripe'), SIX],
      methods: [...OSTREL_METHODS, 'post-payment', 'free-order'],
      usualMethods: ['stripe', 'wallet', 'apple-pay', 'google-pay'],
    },
    {
      left: { 'ten-funicular-variant': 6 },
      promotions: ostrelPromotions(),
      serviceFee: { amount: 50, waivedFrom: 5000 },
      deletion: 'KEEP_DEFAULT',
    },
  ),
  aShop('ydv2-aubrane', {
    service: 'aubrane:vosca',
    shelves: [AUBRANE_SHELF],
    others: [FREE_MOBILITY_CARD, topUp('ydv2-aubrane', 'mercanet')],
    methods: ['mercanet', 'wallet', 'free-order'],
    usualMethods: ['mercanet', 'wallet'],
  }),
  ...['sebral', 'conduent'].map((name) =>
    aShop(`ydv2-${name}`, { service: `${name}:vosca`, shelves: [NEIGHBOURS_SHELF], methods: ['stripe'] }),
  ),
];
