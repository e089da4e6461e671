/*
 * Turns the answer for the surroundings of a position into one sorted list for the cards. `find`
 * has `describe` translate the tab into a request, sends it for the current network and passes the
 * converted stops and stations to `chooseNearby`, which limits, filters and sorts them. Null means
 * that there was no network or no usable answer, an empty list that nothing is near, so a caller
 * can tell the two apart.
 */
import { inject, Service } from '@angular/core';
import { ServiceType } from '@core/api/schema.generated';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { groupBy } from '@core/foundation/lists/list-operations';
import { NetworkService } from '@core/foundation/network/network.service';
import { serviceSlug } from '@core/foundation/network/services';
import type { PhysicalMode } from '@core/api/schema.generated';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { withoutShapes } from '@core/home/cards/home-element';
import type { NearestElement, NearestPoi, NearestStop } from '@core/map/nearby/nearest-element';
import { NearestService, type NearestOptions } from '@core/map/nearby/nearest.service';
import { ALL_TAB } from '@core/schedules/favorites/favorite-tabs';
import { PUBLIC_TRANSPORT } from './nearby-tabs';

const WITHIN_METRES = 500;

/** Selects the stops and stations for the cards: a limited number of each kind, within 500 metres, sorted by distance. */
export function chooseNearby(stops: NearestStop[], stations: NearestPoi[], isAll: boolean): NearestElement[] {
  // The limits cut the lists in the order in which they come in, so the nearest have to come
  // first. What the distance filter then drops isn't replaced by later elements.
  const shownStops = stops.slice(0, isAll ? 5 : 10);
  const perSource = isAll && shownStops.length ? 3 : 5;
  const shownStations = [...groupBy(stations, ({ type }) => type).values()].flatMap((ofSource) => ofSource.slice(0, perSource));
  // An element without a distance counts as infinitely far and is left out.
  return [...shownStops, ...shownStations]
    .filter(({ distance }) => (distance ?? Infinity) < WITHIN_METRES)
    .sort((a, b) => (a.distance ?? 0) - (b.distance ?? 0));
}

/** Loads the stops and stations around a position. */
@Service()
export class NearbyElementsService {
  private readonly nearest = inject(NearestService);
  private readonly networks = inject(NetworkService);

  /** Loads what belongs to the selected tab. Null if it can't be loaded. */
  async find(tab: Pick<TabDefinition, 'id' | 'category'>, position: DevicePosition): Promise<NearestElement[] | null> {
    const network = this.networks.current();
    const answer = network && (await this.nearest.getNearestElements(network, position, this.describe(tab)));
    // Without a network no request is sent, and `answer` is then empty too.
    if (!answer?.network) return null;
    const { navitia, pois } = answer.network;
    const found = navitia?.stopAreas ? this.nearest.manageDepartures(navitia.stopAreas, position) : [];
    const stops = found.map((stop) => ({ ...stop, departures: withoutShapes(stop.departures) }));
    return chooseNearby(stops, this.nearest.managePois(pois?.pois ?? [], position), tab.id === ALL_TAB.id);
  }

  private describe({ id, category }: Pick<TabDefinition, 'id' | 'category'>): NearestOptions {
    // Has to come before the next check: a mode's id also differs from that of the tab for all,
    // and would be sent as a source.
    if (category === PUBLIC_TRANSPORT) return { modesDepartures: [id as PhysicalMode], withDepartures: true };
    if (id !== ALL_TAB.id) return { sources: [String(id)], withPoi: true };
    const services = this.networks.current()?.services.filter(({ type }) => type !== ServiceType.INTERNAL) ?? [];
    const sources = services.length ? services.map((service) => serviceSlug(service.id)) : [''];
    return { withDepartures: true, withPoi: true, sources };
  }
}
