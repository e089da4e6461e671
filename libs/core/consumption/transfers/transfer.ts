import type { GetTransfersQuery } from '@core/api/transfers/transfers.generated';

/** A ticket that went from one passenger to another, as both of them find it. */
export type Transfer = NonNullable<GetTransfersQuery['me']>['transfers']['transfers'][number];

/** The address of a receiver without an account; only the history has it. */
export const readAddress = ({ toUser, histories }: Transfer): string | null | undefined =>
  toUser ? toUser.email : histories.histories[0]?.title;

/** In major units, such as euros: one of all the tickets that the product holds. None for a product without such a number. */
export function unitPriceOf({ ticket }: Transfer): { amount: number; currency: string } | null {
  const { productVariant } = ticket.completeOrderLine ?? {};
  const fields = productVariant?.product.customFields;
  if (!productVariant || !fields) return null;
  return { amount: productVariant.priceWithTax / (fields.groupQuantity || 1) / 100, currency: productVariant.currencyCode };
}
