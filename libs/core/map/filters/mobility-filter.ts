import type { Network } from '@core/foundation/network/network';

/** A mode of transport or a kind of place, by which lists and maps can be filtered. */
export interface MobilityFilter {
  /** "CommercialModeEntity" for a mode, "PoiCategory" for a kind of place. */
  type: string;
  label: string;
  /** The mode's id, or the service that provides the places. */
  source: string;
  position: number | null;
}

/** Returns the modes and kinds of places that a network offers, the highest position first. */
export function listFilters(network: Network | null): MobilityFilter[] {
  const { poiCategories = [], navitia } = network ?? {};
  const places = poiCategories
    .filter(({ source }) => source !== 'open-street-map')
    .map(({ category, source, position }) => ({ type: 'PoiCategory', label: category, source, position }));
  const modes = (navitia?.commercialModes ?? []).map(({ id, name, position }) => ({
    type: 'CommercialModeEntity',
    label: name,
    source: id,
    position,
  }));
  return [...places, ...modes].sort((a, b) => (b.position ?? 0) - (a.position ?? 0));
}
