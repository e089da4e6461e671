import { inject, Service } from '@angular/core';
import { DeparturesFetchService } from '@core/api/departures/departures-fetch.service';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { localNow } from '@core/foundation/language/local-time';
import { NetworkService } from '@core/foundation/network/network.service';
import { isStopAreaAccessible } from '@core/foundation/addresses/wheelchair-access';
import type { LaterPassage } from './later-passages';
import { byTime, withoutGone, type LineAtStop } from './next-passages';

/** Mode of the lines that run on demand and have to be booked. */
const ON_DEMAND = 'FUNICULAR';

export interface StopDepartures {
  lines: LineAtStop[];
  hasOnDemand: boolean;
  /** Whether all platforms are accessible by wheelchair. */
  hasPMRAccess: boolean;
  /** Time of loading, such as "17:42". */
  loadedAt: string;
}

@Service()
export class StopDeparturesService {
  private readonly stops = inject(StopsFetchService);
  private readonly departures = inject(DeparturesFetchService);
  private readonly networks = inject(NetworkService);

  /** Loads the next departures of all lines. Null if they can't be loaded. */
  async getNext(stopId: string): Promise<StopDepartures | null> {
    const networkId = this.networks.getId();
    const asked = { networkId, stopArea: stopId, stopAreaId: stopId, fromDatetime: localNow().toISO() };
    const answer = await inTime(this.stops.getLinesDetails(asked)).catch(() => null); // the page shows the failure
    const stopArea = answer?.data?.network?.navitia?.stopArea;
    if (!stopArea) return null;
    const { lines } = stopArea;
    const hasOnDemand = lines.some(({ commercialMode }) => commercialMode.id === ON_DEMAND);
    return {
      loadedAt: localNow().toFormat('HH:mm'),
      lines: withoutGone(lines),
      hasOnDemand,
      hasPMRAccess: isStopAreaAccessible(stopArea),
    };
  }

  /** Loads a page of a line's departures from `fromDatetime` on, sorted by time. Null if it can't be loaded. */
  async getLater(stopArea: string, line: string, fromDatetime: string | null): Promise<LaterPassage[] | null> {
    const networkId = this.networks.getId();
    const answer = await inTime(this.departures.getByLine({ networkId, stopArea, line, fromDatetime })).catch(() => null);
    const passages = answer?.data?.network?.navitia?.departures.departures;
    return passages?.toSorted(byTime) ?? null;
  }
}
