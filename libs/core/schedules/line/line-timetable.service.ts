import { inject, Service } from '@angular/core';
import type { DateTime } from 'luxon';
import { RoutesFetchService } from '@core/api/routes/routes-fetch.service';
import { DirectionType } from '@core/api/schema.generated';
import { inTime } from '@core/foundation/connectivity/in-time';
import { NetworkService } from '@core/foundation/network/network.service';
import type { RouteSchedule } from '@core/schedules/timetable/route-schedule';

@Service()
export class LineTimetableService {
  private readonly routes = inject(RoutesFetchService);
  private readonly networks = inject(NetworkService);

  /**
   * Loads the trips that leave within `duration` hours from `from`, one record for each direction. Null if they can't be loaded.
   */
  async getTrips(lineId: string, from: DateTime, duration: number): Promise<RouteSchedule[] | null> {
    const networkId = this.networks.getId();
    const date = from.toISO({ suppressMilliseconds: true }) ?? '';
    const asked = { networkId, lineId, date, duration, direction: DirectionType.ALL };
    const answer = await inTime(this.routes.getByLine(asked)).catch(() => null); // the page shows the failure
    return answer?.data?.network?.navitia?.routeSchedules.routeSchedules ?? null;
  }
}

/**
 * Finds the direction of a schedule in another answer. Its place may differ there: directions without a trip in those hours are
 * left out.
 */
export function findSameDirection(schedules: RouteSchedule[], { direction }: RouteSchedule, place: number) {
  const isSame = (other: RouteSchedule) => other.direction === direction;
  return schedules.at(place) && isSame(schedules[place]) ? schedules[place] : schedules.find(isSame);
}
