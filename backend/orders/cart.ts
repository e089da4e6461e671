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

/** Stores an order. The former record isn't changed, because an answer under way may still refer to it. */
export function save(state: State, order: OrderRecord): OrderRecord {
  state.orders = [...state.orders.filter(({ id }) => id !== order.id), order];
  return order;
}

/**
 * Returns the cart without products and coupons that have expired or sold out since its last change. A cart that is being paid
 * isn't changed.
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

/** Whether a product is on sale. Its dates count only if both are given. */
export function isOnSale({ customFields }: ProductVariant, now: number): boolean {
  const { publicationDateFrom: from, publicationDateUntil: until } = customFields ?? {};
  return !from || !until || (Date.parse(from) <= now && now < Date.parse(until));
}

interface Content {
  lines: OrderLine[];
  promotions: Promotion[];
}

/** Changes the cart, or creates it with its first line. This cancels a pending payment. */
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
 * Limits a quantity to what the shop has left. If the quantity counts the passengers of a group ticket, the ticket's size is the
 * limit too.
 */
function quantityOf({ left }: ShopRecord, { id, product }: ProductVariant, asked: number): number {
  if (asked < 1) throw new GraphQLError('At least one');
  const { quantityAsPassengers, minPassengers, maxPassengers } = product.customFields ?? {};
  const wanted = quantityAsPassengers ? Math.min(Math.max(asked, minPassengers ?? 1), maxPassengers ?? asked) : asked;
  const quantity = Math.min(wanted, left[id] ?? wanted);
  if (!quantity) throw new GraphQLError(`${id} is sold out`);
  return quantity;
}

/** Price of one unit. Some products have a price for each pair of places. */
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

/** Adds a product. If the cart has a line with the same product and the same details, its quantity grows. */
export const addToCart = (context: Context, shop: ShopRecord, item: Item): OrderRecord =>
  change(context, shop, ({ lines }) => {
    const same = lines.find(
      ({ productVariant, customFields }) =>
        productVariant.id === item.variant && JSON.stringify(customFields) === JSON.stringify(item.told),
    );
    const line = makeLine(context, shop, item, same);
    return { lines: same ? lines.map((one) => (one === same ? line : one)) : [...lines, line] };
  });

/** Throws if a detail is missing that the product requires, such as the traveller's name. */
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

/** Finds a promotion by its coupon code, in capital or small letters. */
export function findCoupon({ promotions }: ShopRecord, code: string): Promotion {
  const wanted = code.trim().toUpperCase();
  const promotion = promotions.find(({ couponCode }) => couponCode === wanted);
  if (!promotion || !isRunning(promotion))
    throw new GraphQLError('This coupon is not valid', { extensions: { code: 'COUPON_INVALID' } });
  return promotion;
}

/** Applies a coupon. A second time has no effect. */
export const applyCoupon = (context: Context, shop: ShopRecord, code: string): OrderRecord =>
  change(context, shop, ({ lines, promotions }) => {
    if (!lines.length) throw new GraphQLError('The cart is empty');
    return { promotions: [...promotions, findCoupon(shop, code)] };
  });
