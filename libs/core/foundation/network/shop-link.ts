import { ServiceCategory } from '@core/api/schema.generated';
import type { Network, Service } from './network';

/** The path of the current network's shop. `completeLink` adds the service. */
export const SHOP_LINK = '/shop/buy/';

/**
 * Adds the network's first service to `SHOP_LINK`. Call it at the tap: the passenger may have changed the network since the menu
 * was built.
 */
export const completeLink = (link: string, network: Network | null): string =>
  link === SHOP_LINK ? link + (network?.services?.[0]?.id ?? '') : link;

/** Returns the page on which a passenger without a ticket finds one. Null on a network that sells nothing. */
export function findTravelLink(network: Network | null, hasMobility: boolean): string | null {
  if (hasMobility) return '/mobility/home';
  return network?.shops?.length ? completeLink(SHOP_LINK, network) : null;
}

/**
 * Returns the service with this id, else the one of the network's buses and trams. The id is missing after a payment on an
 * outside page.
 */
export function findShopService(network: Network | null, id?: string): Service | undefined {
  const services = network?.services ?? [];
  return (
    services.find((service) => service.id === id) ??
    services.find(({ category }) => category === ServiceCategory.PUBLIC_TRANSPORT)
  );
}
