/*
 * Answers GraphQL queries about shops from the state. A network or a service yields its shops, and
 * a shop's fields then select from that record's own shelves and products. The lists built here
 * give as their total the number of items left after filtering.
 */
import { readCart } from '../orders/cart.ts';
import type { IdFilter, Resolvers } from '../schema.generated.ts';

/**
 * A missing operator matches everything, while an empty `in` list matches nothing. Given both, the
 * id must satisfy both.
 */
const isAsked = (id: string, { eq, in: among }: IdFilter = {}) => (eq ?? id) === id && (among?.includes(id) ?? true);

export const shops: Resolvers = {
  Query: { shop: (_, { shopId }, { state }) => state.shops.find(({ id }) => id === shopId) ?? null },
  Network: { shops: ({ id }, _, { state }) => state.shops.filter(({ network }) => network === id) },
  Service: { shops: ({ id }, _, { state }) => state.shops.filter(({ service }) => service === id) },
  Shop: {
    customFields: ({ serviceFee }) => ({ cappedServiceFees: serviceFee.waivedFrom }),
    collections: ({ shelves, service }, { options }) => {
      // The filter concerns the shop's service, so its shelves come all together or not at all.
      const items = isAsked(service, options?.filter?.service ?? {}) ? shelves : [];
      return { items, totalItems: items.length };
    },
    product: ({ sells }, { id, slug }) => sells.find((one) => one.id === id || one.slug === slug) ?? null,
    products: ({ sells }, { options }) => {
      const items = sells.filter(({ slug }) => isAsked(slug, options?.filter?.slug ?? {}));
      return { items, totalItems: items.length };
    },
    productVariants: ({ sells }, { options }) => {
      const items = sells.flatMap(({ variants }) => variants).filter(({ id }) => isAsked(id, options?.filter?.id ?? {}));
      return { items, totalItems: items.length };
    },
    activeOrder: (shop, _, { state, account }) => account && readCart(state, account, shop),
  },
  Asset: {
    source: ({ source }, _, { address }) => address + source,
    preview: ({ preview }, _, { address }) => address + preview,
  },
};
