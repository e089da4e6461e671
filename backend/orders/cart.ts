import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { ownedBy } from '../accounts/ownership.ts';
import { signedIn, type Context } from '../context.ts';
import { daysAgo } from '../days-ago.ts';
import { faresOf } from '../fares/fares.ts';
import type { OrderLine, OrderLineCustomFields, ProductVariant, Promotion } from '../schema.generated.ts';
import { withoutTax } from '../shops/product.ts';
import type { ShopRecord } from '../shops/shops.seed.ts';
import type { State } from '../state.ts';
import { aLine, anOrder, isPaid, type OrderRecord } from './order.ts';
import { isRunning } from './sums.ts';

export const findCart = (state: State, account: { id: string }, shop: string): OrderRecord | undefined =>
  ownedBy(state.orders, account).find((order) => order.active && order.shop === shop);

export function findShop({ shops }: State, id: string): ShopRecord {
  const shop = shops.find((one) => one.id === id);
  if (!shop) throw new GraphQLError(`There is no shop ${id}`);
  return shop;
}

/** Records are replaced, never changed: an answer on its way keeps the order as it was. */
export function save(state: State, order: OrderRecord): OrderRecord {
  state.orders = [...state.orders.filter(({ id }) => id !== order.id), order];
  return order;
}

/**
 * The cart, without the offers that have ended and the products that have run out since its last change. While it is being paid
 * it stays as it is.
 */
export function readCart(state: State, account: { id: string }, shop: ShopRecord): OrderRecord | null {
  const cart = findCart(state, account, shop.id);
  if (cart?.state !== 'AddingItems') return cart ?? null;
  const lines = cart.lines.flatMap((line) => {
    const quantity = Math.min(line.quantity, shop.left[line.productVariant.id] ?? line.quantity);
    return quantity ? [aLine(line.id, line.productVariant, { ...line, quantity })] : [];
  });
  const now = anOrder(shop, { ...cart, lines });
  return now.totalWithTax === cart.totalWithTax ? cart : save(state, now);
}

/** With only one of both dates, a product is always on sale. */
export function isOnSale({ customFields }: ProductVariant, now: number): boolean {
  const { publicationDateFrom: from, publicationDateUntil: until } = customFields ?? {};
  return !from || !until || (Date.parse(from) <= now && now < Date.parse(until));
}

interface Content {
  lines: OrderLine[];
  promotions: Promotion[];
}

/** Every change to a cart goes through here; the first line makes the cart. A payment that still waited is cancelled. */
function change(context: Context, shop: ShopRecord, alter: (content: Content) => Partial<Content>): OrderRecord {
  const { state } = context;
  const account = signedIn(context);
  const cart = findCart(state, account, shop.id);
  if (cart && isPaid(cart)) throw new GraphQLError('The order is paid', { extensions: { code: 'ORDER_PAID' } });
  const { lines = [], promotions = [], payments = [] } = cart ?? {};
  return save(
    state,
    anOrder(shop, {
      ...(cart ?? { id: randomUUID(), code: randomUUID().slice(0, 8).toUpperCase(), orderPlacedAt: null }),
      lines,
      promotions,
      ...alter({ lines, promotions }),
      owner: account.id,
      active: true,
      state: 'AddingItems',
      updatedAt: daysAgo(0),
      payments: payments.map((payment) => (payment.state === 'Pending' ? { ...payment, state: 'Cancelled' } : payment)),
    }),
  );
}

/**
 * How many of those asked for the buyer gets: no more than the shop has left, and where the quantity counts a group's passengers,
 * as many as its ticket takes.
 */
function quantityOf({ left }: ShopRecord, { id, product }: ProductVariant, asked: number): number {
  if (asked < 1) throw new GraphQLError('At least one');
  const { quantityAsPassengers, minPassengers, maxPassengers } = product.customFields ?? {};
  const wanted = quantityAsPassengers ? Math.min(Math.max(asked, minPassengers ?? 1), maxPassengers ?? asked) : asked;
  const quantity = Math.min(wanted, left[id] ?? wanted);
  if (!quantity) throw new GraphQLError(`${id} is sold out`);
  return quantity;
}

/** Between two places a product may have a price of its own. */
function unitPriceOf(shop: ShopRecord, variant: ProductVariant, { origin, destination }: OrderLineCustomFields): number {
  const fare = faresOf(shop).find(
    (one) => one.productVariant.id === variant.id && one.origin === origin && one.destination === destination,
  );
  return fare?.customPrice ?? variant.priceWithTax;
}

export interface Item {
  variant: string;
  quantity: number;
  told: OrderLineCustomFields;
}

export function makeLine(context: Context, shop: ShopRecord, { variant: id, quantity, told }: Item, same?: OrderLine): OrderLine {
  const variant = shop.sells.flatMap(({ variants }) => variants).find((one) => one.id === id);
  const isSold = variant && variant.product.customFields?.type !== 'sms' && isOnSale(variant, context.control.now());
  if (!isSold) throw new GraphQLError(`The shop doesn't sell ${id}`);
  checkTold(variant, told);
  const unitPriceWithTax = unitPriceOf(shop, variant, told);
  return aLine(same?.id ?? randomUUID(), variant, {
    quantity: quantityOf(shop, variant, quantity + (same?.quantity ?? 0)),
    unitPriceWithTax,
    unitPrice: withoutTax(unitPriceWithTax),
    customFields: told,
  });
}

/** The same product with the same details becomes more of the line that is there; anything else is a new line. */
export const addToCart = (context: Context, shop: ShopRecord, item: Item): OrderRecord =>
  change(context, shop, ({ lines }) => {
    const same = lines.find(
      ({ productVariant, customFields }) =>
        productVariant.id === item.variant && JSON.stringify(customFields) === JSON.stringify(item.told),
    );
    const line = makeLine(context, shop, item, same);
    return { lines: same ? lines.map((one) => (one === same ? line : one)) : [...lines, line] };
  });

/** Throws when the buyer hasn't told what the ticket needs. */
function checkTold({ product }: ProductVariant, { additionalInfos }: OrderLineCustomFields): void {
  const told = JSON.parse(additionalInfos ?? '{}') as Record<string, string | null>;
  const asked = (product.customFields?.additionalInfos ?? []) as { id: string; mandatory: boolean }[];
  const missing = asked.find(({ id, mandatory }) => mandatory && !told[id]);
  if (missing) throw new GraphQLError(`The ticket needs to know "${missing.id}"`);
}

const findLine = (lines: OrderLine[], id: string): OrderLine => {
  const line = lines.find((one) => one.id === id);
  if (!line) throw new GraphQLError(`There is no line ${id}`);
  return line;
};

export const adjustLine = (context: Context, shop: ShopRecord, id: string, asked: number): OrderRecord =>
  change(context, shop, ({ lines }) => {
    const line = findLine(lines, id);
    const quantity = quantityOf(shop, line.productVariant, asked);
    return { lines: lines.map((one) => (one === line ? aLine(id, line.productVariant, { ...line, quantity }) : one)) };
  });

export const removeLine = (context: Context, shop: ShopRecord, id: string): OrderRecord =>
  change(context, shop, ({ lines }) => ({ lines: lines.filter((line) => line !== findLine(lines, id)) }));

export const emptyCart = (context: Context, shop: ShopRecord): OrderRecord | null =>
  findCart(context.state, signedIn(context), shop.id) ? change(context, shop, () => ({ lines: [], promotions: [] })) : null;

/** Typed in capitals or not. */
export function findCoupon({ promotions }: ShopRecord, code: string): Promotion {
  const wanted = code.trim().toUpperCase();
  const promotion = promotions.find(({ couponCode }) => couponCode === wanted);
  if (!promotion || !isRunning(promotion))
    throw new GraphQLError('This coupon is not valid', { extensions: { code: 'COUPON_INVALID' } });
  return promotion;
}

/** The same coupon given twice counts once. */
export const applyCoupon = (context: Context, shop: ShopRecord, code: string): OrderRecord =>
  change(context, shop, ({ lines, promotions }) => {
    if (!lines.length) throw new GraphQLError('The cart is empty');
    return { promotions: [...promotions, findCoupon(shop, code)] };
  });
