import type { GetOrdersQuery } from '@core/api/orders/orders.generated';
import { groupByYearMonth, type YearGroup } from '@core/foundation/lists/group-by-year-month';
import { ORDER_STATES } from '@core/foundation/patterns/shared-enums';
import { isPaid } from '@core/shop/order/order';

type AnyOrder = NonNullable<GetOrdersQuery['me']>['orders']['items'][number];

/** An order that was placed, unlike the open cart. */
export type PastOrder = AnyOrder & { orderPlacedAt: string };

export const isPlaced = (order: AnyOrder): order is PastOrder => !!order.orderPlacedAt;

/** Whether an order has an invoice. Free ones have none. */
export const hasInvoice = ({ total, state }: Pick<PastOrder, 'total' | 'state'>): boolean =>
  total > 0 && (isPaid({ state }) || state === ORDER_STATES.REFUNDED);

/** Groups orders by the month in which they were placed, not begun: an old cart may be paid much later. */
export const groupOrders = (orders: PastOrder[], language: string): YearGroup<PastOrder>[] =>
  groupByYearMonth(orders, ({ orderPlacedAt }) => orderPlacedAt, language);
