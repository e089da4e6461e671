import type { Network } from './network';

/** The way to the shop of whichever network the passenger travels on. */
export const SHOP_LINK = '/shop/buy/';

/** Only a tap tells which network's own service is meant. */
export const completeLink = (link: string, network: Network | null): string =>
  link === SHOP_LINK ? link + (network?.services?.[0]?.id ?? '') : link;
