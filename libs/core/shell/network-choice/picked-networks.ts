import { toSearchText } from '@core/foundation/lists/search-text';
import type { NetworksPage } from '@core/foundation/network/network';

/** A network with the fields that the list shows. */
export type ListedNetwork = NetworksPage['networks'][number];

/** Returns the networks whose name contains the searched text. Names that begin with it come first. */
export function findNetworks(networks: ListedNetwork[], search: string): ListedNetwork[] {
  const text = toSearchText(search);
  if (!text) return networks;
  const place = ({ name }: ListedNetwork) => toSearchText(name).indexOf(text);
  return networks
    .filter((network) => place(network) >= 0)
    .sort((a, b) => Math.min(place(a), 1) - Math.min(place(b), 1) || a.name.localeCompare(b.name));
}
