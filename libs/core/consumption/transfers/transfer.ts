import type { GetTransfersQuery } from '@core/api/transfers/transfers.generated';

/** A ticket that one passenger gave to another. */
export type Transfer = NonNullable<GetTransfersQuery['me']>['transfers']['transfers'][number];

/** Returns the receiver's e-mail address. For a receiver without an account, only the transfer's history has it. */
export const readAddress = ({ toUser, histories }: Transfer): string | null | undefined =>
  toUser ? toUser.email : histories.histories[0]?.title;

/**
 * Returns the price of one ticket, in major units such as euros: a product's price is divided by the number of tickets that it
 * holds. Null if the ticket's order or the product's details are unknown.
 */
export function unitPriceOf({ ticket }: Transfer): { amount: number; currency: string } | null {
  const { productVariant } = ticket.completeOrderLine ?? {};
  const fields = productVariant?.product.customFields;
  if (!productVariant || !fields) return null;
  return { amount: productVariant.priceWithTax / (fields.groupQuantity || 1) / 100, currency: productVariant.currencyCode };
}
