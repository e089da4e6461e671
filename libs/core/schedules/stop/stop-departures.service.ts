import { inject, Service } from '@angular/core';
import { DeparturesFetchService } from '@core/api/departures/departures-fetch.service';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { localNow } from '@core/foundation/language/local-time';
import { NetworkService } from '@core/foundation/network/network.service';
import { isStopAreaAccessible } from '@core/foundation/addresses/wheelchair-access';
import type { LaterPassage } from './later-passages';
import { byTime, withoutGone, type LineAtStop } from './next-passages';

/** The mode whose lines are booked ahead. */
const ON_DEMAND = 'FUNICULAR';

export interface StopDepartures {
  lines: LineAtStop[];
  hasOnDemand: boolean;
  /** Every platform can be reached in a wheelchair. */
  hasPMRAccess: boolean;
  /** "17:42" */
  loadedAt: string;
}

@Service()
export class StopDeparturesService {
  private readonly stops = inject(StopsFetchService);
  private readonly departures = inject(DeparturesFetchService);
  private readonly networks = inject(NetworkService);

  /** What leaves from now on; null when it can't be had. */
  async getNext(stopId: string): Promise<StopDepartures | null> {
    const networkId = this.networks.getId();
    const asked = { networkId, stopArea: stopId, stopAreaId: stopId, fromDatetime: localNow().toISO() };
    const answer = await inTime(this.stops.getLinesDetails(asked)).catch(() => null); // the page says so, and asks again
    const stopArea = answer?.data?.network?.navitia.stopArea;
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

  /** A page of one line's departures from then on, the soonest first; null when it can't be had. */
  async getLater(stopArea: string, line: string, fromDatetime: string | null): Promise<LaterPassage[] | null> {
    const networkId = this.networks.getId();
    const answer = await inTime(this.departures.getByLine({ networkId, stopArea, line, fromDatetime })).catch(() => null);
    const passages = answer?.data?.network?.navitia.departures.departures;
    return passages?.toSorted(byTime) ?? null;
  }
}
