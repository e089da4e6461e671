/*
 * Answers queries for networks from the list in the state. Query and Client share one search,
 * which measures distances, filters, sorts and then cuts out a page, so the page's totals count
 * the matches only. The fields of a network pick from its own record, except its parents, which
 * are looked up in the state by id.
 */
import { REALMS } from '../identity/realms.ts';
import { cut } from '../page.ts';
import { toPlainText } from '../plain-text.ts';
import type { ClientNetworksArgs, Resolvers, Sort } from '../schema.generated.ts';
import { distance } from '../town/ground.ts';
import type { NetworkRecord } from './networks.seed.ts';

type Search = ClientNetworksArgs & { distance?: number | null };

const byName = (a: NetworkRecord, b: NetworkRecord) => a.name.localeCompare(b.name, 'fr');
/**
 * Without a position all distances are null and count as 0, so this falls back to the order of
 * names.
 */
const byDistance = (a: NetworkRecord, b: NetworkRecord) => (a.distance ?? 0) - (b.distance ?? 0) || byName(a, b);
const byDate = (a: NetworkRecord, b: NetworkRecord) => a.createdAt.localeCompare(b.createdAt) || byName(a, b);
const byLevel = (a: NetworkRecord, b: NetworkRecord) => a.osmLevel - b.osmLevel || byName(a, b);

const ORDERS: Record<Sort, (a: NetworkRecord, b: NetworkRecord) => number> = {
  ALPHA_ASC: byName,
  // Swapping the arguments reverses the whole comparison, ties included.
  ALPHA_DESC: (a, b) => byName(b, a),
  DISTANCE_ASC: byDistance,
  DISTANCE_DESC: (a, b) => byDistance(b, a),
  DATE_ASC: byDate,
  DATE_DESC: (a, b) => byDate(b, a),
  OSM_LEVEL_ASC: byLevel,
  OSM_LEVEL_DESC: (a, b) => byLevel(b, a),
};

function search(networks: NetworkRecord[], asked: Search) {
  const { coord, osmLevel, sort } = asked;
  const text = toPlainText(asked.search?.trim() ?? '');
  // Kilometres to metres: 5 becomes 5000. Without a distance the reach is infinite, while 0 stays
  // a reach of 0.
  const reach = (asked.distance ?? Infinity) * 1000;
  // Copies the records, so that the distance of one search doesn't end up in the state.
  const found = networks
    .map((network) => ({ ...network, distance: coord ? Math.round(distance(coord, network.region.center)) : null }))
    .filter(({ name, osmLevel: level, distance }) => {
      return toPlainText(name).includes(text) && (osmLevel ?? level) === level && (distance ?? 0) <= reach;
    })
    .sort(ORDERS[sort ?? 'ALPHA_ASC']);
  const { items, pagination } = cut(found, asked);
  return { networks: items, pagination };
}

export const networks: Resolvers = {
  Query: {
    network: (_, { id }, { state }) => state.networks.find((network) => network.id === id) ?? null,
    networks: (_, asked, { state }) => search(state.networks, asked),
    client: (_, { id }) => (REALMS['quenvo']?.[id] ? { id } : null),
  },
  Client: { networks: (_, asked, { state }) => search(state.networks, asked) },
  Network: {
    distance: ({ distance }) => distance ?? null,
    parents: ({ parents }, _, { state }) => state.networks.filter(({ id }) => parents.includes(id)),
    // Without ids all profiles pass, with an empty list none.
    profiles: ({ profiles }, { ids }) => profiles.filter(({ id }) => ids?.includes(id) ?? true),
    service: ({ services }, { id }) => services.find((service) => service.id === id) ?? null,
    // The rest of the network goes along, since the resolver of its lines reads them from this
    // object.
    navitia: ({ coverageId, ...network }) =>
      coverageId === null ? null : { ...network, coverageId, datasetId: network.id, commercialModes: network.modes },
  },
};
