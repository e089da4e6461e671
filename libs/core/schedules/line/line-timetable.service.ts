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

  /** Each direction with the trips that leave in those hours; null when they can't be had. */
  async getTrips(lineId: string, from: DateTime, duration: number): Promise<RouteSchedule[] | null> {
    const networkId = this.networks.getId();
    const date = from.toISO({ suppressMilliseconds: true }) ?? '';
    const asked = { networkId, lineId, date, duration, direction: DirectionType.ALL };
    const answer = await inTime(this.routes.getByLine(asked)).catch(() => null); // the page says so, and asks again
    return answer?.data?.network?.navitia.routeSchedules.routeSchedules ?? null;
  }
}

/** The same direction in another answer, which may lack one in which nothing runs then. */
export function findSameDirection(schedules: RouteSchedule[], { direction }: RouteSchedule, place: number) {
  const isSame = (other: RouteSchedule) => other.direction === direction;
  return schedules.at(place) && isSame(schedules[place]) ? schedules[place] : schedules.find(isSame);
}
