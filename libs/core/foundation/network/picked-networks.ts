import type { NetworksPage } from './network';

/** What a list of networks shows of each. */
export type ListedNetwork = NetworksPage['networks'][number];

/** Adds a page without doubles. Where something is searched, names that begin with it come first, and others must hold it. */
export function addNetworks(shown: ListedNetwork[], page: ListedNetwork[], search: string): ListedNetwork[] {
  const known = new Set(shown.map(({ id }) => id));
  const all = [...shown, ...page.filter(({ id }) => !known.has(id))];
  const text = search.trim().toLowerCase();
  if (!text) return all;
  const place = ({ name }: ListedNetwork) => name.toLowerCase().indexOf(text);
  return all
    .filter((network) => place(network) >= 0)
    .sort((a, b) => Math.min(place(a), 1) - Math.min(place(b), 1) || a.name.localeCompare(b.name));
}
