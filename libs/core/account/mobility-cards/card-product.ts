/*
 * Finds the card that a network's shop sells, and the line of an order that holds it, matched by
 * the variant's id.
 */
import type { Network } from '@core/foundation/network/network';
import type { Order, OrderLine } from '@core/shop/order/order';

export type CardVariant = NonNullable<NonNullable<Network['cardIssuer']>['product']>['variants'][number];

/** Returns the product under which the network's shop sells its card. */
export const findCardVariant = (network: Network | null): CardVariant | undefined => network?.cardIssuer?.product?.variants[0];

export const findCardLine = (order: Pick<Order, 'lines'> | null, network: Network | null): OrderLine | undefined => {
  // Undefined if the network sells no card; then no line with an id matches.
  const id = findCardVariant(network)?.id;
  return order?.lines.find(({ productVariant }) => productVariant.id === id);
};
