import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { Account } from '../accounts/account.ts';
import { ownedBy } from '../accounts/ownership.ts';
import { daysAgo } from '../days-ago.ts';
import type { OrderLineCustomFields } from '../schema.generated.ts';
import type { ShopRecord } from '../shops/shops.seed.ts';
import type { State } from '../state.ts';
import { aLine, anOrder, type OrderRecord } from './orders.seed.ts';

export const findCart = (state: State, account: Account, shop: string): OrderRecord | undefined =>
  ownedBy(state.orders, account).find((order) => order.active && order.shop === shop);

interface Item {
  variant: string;
  quantity: number;
  told: OrderLineCustomFields;
}

/** Into the cart of that shop, which is made with its first line. What is there already, told alike, becomes more. */
export function addToCart(state: State, account: Account, shop: ShopRecord, { variant: id, quantity, told }: Item): OrderRecord {
  const variant = shop.sells.flatMap(({ variants }) => variants).find((one) => one.id === id);
  if (!variant) throw new GraphQLError(`The shop doesn't sell ${id}`);
  if (quantity < 1) throw new GraphQLError('At least one');
  const cart = findCart(state, account, shop.id);
  const same = cart?.lines.find(
    (line) => line.productVariant.id === id && JSON.stringify(line.customFields) === JSON.stringify(told),
  );
  const line = aLine(same?.id ?? randomUUID(), variant, { quantity: quantity + (same?.quantity ?? 0), customFields: told });
  const lines = same ? cart?.lines.map((one) => (one === same ? line : one)) : [...(cart?.lines ?? []), line];
  const { id: order, code, createdAt } = cart ?? { id: randomUUID(), code: randomUUID().slice(0, 8).toUpperCase() };
  const changed = anOrder({
    ...{ id: order, code, owner: account.id, shop: shop.id, lines: lines ?? [] },
    ...{ active: true, state: 'AddingItems', orderPlacedAt: null, updatedAt: daysAgo(0), ...(createdAt && { createdAt }) },
  });
  state.orders = [...state.orders.filter((one) => one !== cart), changed];
  return changed;
}
