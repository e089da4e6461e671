/*
 * Builds home elements and departures with only a few fields filled in and casts them to the full
 * types, so reading another field gives undefined unless the caller sets it through `own`.
 */
import { DataFreshness } from '@core/api/schema.generated';
import { localNow } from '@core/foundation/language/local-time';
import type { HomeDeparture, HomeElement, HomeStop } from './home-element';

const LINE = { id: 'line-A', code: 'A', name: 'Ligne A', color: 'FFD400', textColor: '14203A' };

/** A departure in this many minutes. */
export function aDeparture(minutes: number, to = 'Halles'): HomeDeparture {
  // Serves as both planned and live time, so the departure is on time.
  const time = localNow().plus({ minutes, seconds: 30 }).toISO();
  return {
    route: { id: 'route', name: '', line: LINE, direction: { id: to, name: to, label: to } },
    stopPoint: { id: 'point', name: '', stopArea: { id: 'gare' } },
    stopDateTime: { arrival: { baseDateTime: time, rtDateTime: time, dataFreshness: DataFreshness.REALTIME } },
  } as unknown as HomeDeparture;
}

/**
 * Has no `departures` by default, which `departuresOf` turns into an empty list.
 */
export const aStop = (own: Partial<HomeStop> = {}): HomeElement =>
  ({ id: 'gare', name: 'Gare', type: 'stops', distance: 120, coord: { coordinates: [5, 47] }, ...own }) as HomeElement;

export const aLine = (own: object = {}): HomeElement =>
  ({ ...LINE, type: 'lines', commercialMode: { id: 'BUS', name: 'Bus' }, stopArea: null, ...own }) as unknown as HomeElement;

/**
 * `source` is also the id, so two stations of one source need different ids in `own`.
 */
export const aStation = (source: string, category: string, own: object = {}): HomeElement =>
  ({
    id: source,
    name: 'Port',
    type: source,
    distance: 90,
    coord: [5, 47],
    poiCategory: { source, category },
    ...own,
  }) as HomeElement;
