import { ServiceCategory } from '@core/api/schema.generated';
import type { Network, Service } from './network';

/** The way to the shop of whichever network the passenger travels on. */
export const SHOP_LINK = '/shop/buy/';

/** Adds the service to `SHOP_LINK`, at the tap: the passenger may have changed the network since the menu was built. */
export const completeLink = (link: string, network: Network | null): string =>
  link === SHOP_LINK ? link + (network?.services?.[0]?.id ?? '') : link;

/** Where a passenger without any trip finds one: null on a network that sells nothing. */
export function findTravelLink(network: Network | null, hasMobility: boolean): string | null {
  if (hasMobility) return '/mobility/home';
  return network?.shops?.length ? completeLink(SHOP_LINK, network) : null;
}

/** Without an id that the network has, as after a payment on an outside page, it is the service of its buses and trams. */
export function findShopService(network: Network | null, id?: string): Service | undefined {
  const services = network?.services ?? [];
  return (
    services.find((service) => service.id === id) ??
    services.find(({ category }) => category === ServiceCategory.PUBLIC_TRANSPORT)
  );
}
