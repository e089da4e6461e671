import type { Network } from '@core/foundation/network/network';

/** A mode or a kind of place by which lists and maps are narrowed. */
export interface MobilityFilter {
  /** "CommercialModeEntity" for a mode. */
  type: string;
  label: string;
  /** A mode's id, or who delivers the places. */
  source: string;
  position: number | null;
}

/** What a network has to offer, the highest position first. */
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
