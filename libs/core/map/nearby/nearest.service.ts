/*
 * Asks the backend for stops, departures and points of interest, and adds to them what a list
 * shows: a type, the modes, a time and a distance. For the surroundings, one query returns the raw
 * answer, and two synchronous methods then turn its stops and its points into list elements.
 * Favourites take another path: each has a request of its own, all run at the same time, and each
 * handles its own failure so that the others still arrive. The service keeps no results between
 * calls.
 */
import { inject, Service } from '@angular/core';
import type { MainDeparturesQuery } from '@core/api/departures/departures.generated';
import { DeparturesFetchService } from '@core/api/departures/departures-fetch.service';
import type { FragmentPoiStationsFragment } from '@core/api/fragments.generated';
import { StopAreasSort, type PhysicalMode } from '@core/api/schema.generated';
import { AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { localNow, toDateTimeOffset } from '@core/foundation/language/local-time';
import type { Network } from '@core/foundation/network/network';
import { OPEN_STREET_MAP_SOURCE } from '@core/foundation/network/services';
import { toCoord, type DevicePosition } from '@core/foundation/position/device-position';
import { metresBetween } from '@core/foundation/position/metres-between';
import { escapeHtml } from '@core/foundation/toasts/escape-html';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { FavoriteDepartures, FavoriteLine, FavoriteStop, NearestPoi, NearestStop, StopAreasAround } from './nearest-element';

/**
 * Every option may be left out. The three switches are then off, so a call without options asks
 * for neither departures, points nor vehicles.
 */
export interface NearestOptions {
  /** Sources of the points of interest. By default OpenStreetMap, and the network if it has points of its own. */
  sources?: string[];
  /** Modes of the departures. An empty list means all modes. */
  modesDepartures?: PhysicalMode[];
  withDepartures?: boolean;
  withPoi?: boolean;
  withVehicle?: boolean;
}

/**
 * Returns undefined so that a catch block can hand its result straight on as the gap in the list.
 * `place` is the placeholder in the message, such as $line, and `name` is what replaces it.
 */
type Tell = (id: string, place: string, name?: string) => undefined;

/** Distances from the passenger, in metres. */
const STOPS_WITHIN = 600;
const DEPARTURES_WITHIN = 500;
/**
 * Applied here to the answer, whereas the two limits above are sent with the query. A point at
 * exactly 1000 m is left out.
 */
const POIS_WITHIN = 1000;
const LIMIT = 20;

/** Loads what there is around a passenger, and the departures of their favourites. */
@Service()
export class NearestService {
  private readonly departures = inject(DeparturesFetchService);
  private readonly env = inject(EnvService);
  private readonly i18n = inject(I18nService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);

  /** Loads what the options ask for. Null after a failure, for which the caller shows a message. */
  async getNearestElements(
    network: Pick<Network, 'id' | 'name'>,
    position: DevicePosition,
    { sources, modesDepartures = [], withDepartures = false, withPoi = false, withVehicle = false }: NearestOptions = {},
  ): Promise<MainDeparturesQuery | null> {
    // Only used if the caller names no sources. An empty list from the caller counts as a choice
    // and is kept.
    const ownSources = this.env.getEnv().specificPoi ? [network.id] : [];
    const answer = await this.departures
      .getMainDepartures({
        networkId: network.id,
        network: network.name,
        coord: toCoord(position),
        fromDatetime: localNow().toISO(),
        distance: DEPARTURES_WITHIN,
        distanceStop: STOPS_WITHIN,
        limit: LIMIT,
        sort: StopAreasSort.DISTANCE_ASC,
        sources: sources ?? [OPEN_STREET_MAP_SOURCE, ...ownSources],
        modesDepartures,
        withDepartures,
        withPoi,
        withVehicle,
      })
      .catch(() => null);
    // A rejected request and an answer without data both end as null. Data whose network is null
    // is still returned.
    return answer?.data ?? null;
  }

  /** Returns the stops that have departures. */
  manageDepartures({ stopAreas }: StopAreasAround, position: DevicePosition): NearestStop[] {
    // Stops with an empty or missing list of departures go first, because the next step reads that
    // list. The order of the answer is kept. A Set keeps the first of equal modes, so BUS, TRAM,
    // BUS becomes BUS, TRAM.
    return stopAreas
      .filter(({ departures }) => departures?.length)
      .map((stop) => ({
        ...stop,
        dateTime: toDateTimeOffset(localNow()),
        typeTab: [...new Set(stop.departures.map(({ route }) => route.line.commercialMode.id))],
        type: 'stops',
        distance: this.distanceTo(stop, position),
      }));
  }

  /** Returns the points within walking distance. */
  managePois(pois: FragmentPoiStationsFragment[], position: DevicePosition): NearestPoi[] {
    // The distance is worked out before filtering, since the filter depends on it. It stands after
    // the spread, so it replaces the distance that came with the point.
    return pois
      .map((poi) => {
        const { source } = poi.poiCategory;
        const distance = metresBetween(toCoord(position), poi.coord);
        return { ...poi, dateTime: new Date(), typeTab: [source], type: source, distance };
      })
      .filter(({ distance }) => distance < POIS_WITHIN);
  }

  /** Loads the departures of favourites. A toast names each one that fails, unless `isQuiet` is set. */
  async getFavorites(
    network: Pick<Network, 'id'>,
    favorites: AddressMap[],
    position: DevicePosition | null,
    isQuiet = false,
  ): Promise<FavoriteDepartures> {
    // Decides once whether failures are shown, so the loaders below needn't know about `isQuiet`.
    const tell: Tell = (id, place, name) => (isQuiet ? undefined : this.tell(id, place, name));
    const ofType = (wanted: AddressMapType) => favorites.filter(({ type }) => type === wanted);
    // Promise.all returns results in the order of the favourites, whichever answer comes first. It
    // would reject as a whole if one promise did, so getStop and getLine catch failed requests and
    // return undefined instead.
    const [stops, lines] = await Promise.all([
      Promise.all(ofType(AddressMapType.StopArea).map((stop) => this.getStop(network.id, stop, position, tell))),
      Promise.all(ofType(AddressMapType.Line).map((line) => this.getLine(network.id, line, position, tell))),
    ]);
    return { [AddressMapType.StopArea]: stops, [AddressMapType.Line]: lines };
  }

  /** Finds a favourite stop by its coordinates. */
  private async getStop(networkId: string, { name, coord }: AddressMap, position: DevicePosition | null, tell: Tell) {
    // One stop is enough, as only the first of the answer is used.
    const asked = { networkId, coord: coord as [number, number], limit: 1, fromDatetime: localNow().toISO() };
    try {
      const { data } = await this.departures.getStopAreas(asked);
      const stops = data?.network?.navitia?.stopAreas.stopAreas;
      // Keeps two cases apart: null if the network answered but has no stop there, undefined if
      // the answer has no network. Neither shows a toast, as the request itself didn't fail.
      if (!stops?.length) return data?.network ? null : undefined;
      const [stop] = stops;
      return {
        ...stop,
        dateTime: toDateTimeOffset(localNow()),
        type: 'stops',
        distance: this.distanceTo(stop, position),
      } satisfies FavoriteStop;
    } catch {
      return tell('failedGetStop', '$stop', name);
    }
  }

  /**
   * Loads one favourite line by its id, together with a stop near the passenger. The line's own
   * details come from the favourite, so it can be listed even if no stop is found.
   */
  private async getLine(networkId: string, { id, name, line }: AddressMap, position: DevicePosition | null, tell: Tell) {
    // Without a position the request is still sent, with a pair of nulls for the coordinates.
    const coord = position ? toCoord(position) : ([null, null] as [null, null]);
    // The details in `line` are spread after `id`, so an id among them wins. `type` comes last and
    // can't be replaced.
    const own = { id, ...line, type: 'lines' as const };
    try {
      const { data } = await this.departures.getFavoritesLines({ networkId, coord, line: id, fromDatetime: localNow().toISO() });
      // An empty list and a missing network both give undefined here, and the line then goes on
      // with `stopArea` null. Only a failed request leaves a gap.
      const stopArea = data?.network?.navitia?.stopAreas.stopAreas[0];
      const found = stopArea ? { stopArea, distance: this.distanceTo(stopArea, position) } : { name, stopArea: null };
      return { ...own, ...found } satisfies FavoriteLine;
    } catch {
      return tell('failedGetLine', '$line', name);
    }
  }

  /**
   * Null without a position, never 0, which would mean that the passenger stands at the stop.
   */
  private distanceTo({ coord }: { coord: { coordinates: number[] } }, position: DevicePosition | null): number | null {
    return position && metresBetween(toCoord(position), coord.coordinates);
  }

  /**
   * Shows a toast for a favourite that failed. Not without a connection: all favourites would fail, and the app shows elsewhere
   * that it is offline.
   */
  private tell(id: string, place: string, name = ''): undefined {
    if (!this.internet.current().networkAvailable) return;
    // The name is passed through a function because replace() gives patterns such as $& a special
    // meaning in a plain string. It is escaped first: with "$line is lost", the name <b>C2</b>
    // becomes &lt;b&gt;C2&lt;/b&gt; is lost.
    const content = this.i18n.instant(`favourite.${id}`).replace(place, () => escapeHtml(name));
    this.toaster.enabled({ id, content, time: 5000, priority: 5 });
  }
}
