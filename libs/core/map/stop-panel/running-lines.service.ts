import { inject, Service } from '@angular/core';
import type { NavitiaOf } from '@core/api/navitia-of';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import type { StopLinesQuery } from '@core/api/stops/stops.generated';
import { localNow } from '@core/foundation/language/local-time';
import { NetworkService } from '@core/foundation/network/network.service';
import { LineTimetableService } from '@core/schedules/line/line-timetable.service';
import type { RouteSchedule } from '@core/schedules/timetable/route-schedule';

type StopArea = NonNullable<NavitiaOf<StopLinesQuery>['stopArea']>;

/** A line, with the directions in which it is running. */
export type RunningLine = StopArea['lines'][number] & { tripToDisplay: RouteSchedule[] };

/**
 * The timetable is asked for one hour, which began this many minutes ago. Vehicles that left in this hour, or are just leaving,
 * count as running.
 */
const SINCE_MINUTES = 58;
const HOURS = 1;

@Service()
export class RunningLinesService {
  private readonly stops = inject(StopsFetchService);
  private readonly timetable = inject(LineTimetableService);
  private readonly networks = inject(NetworkService);

  /** Returns the lines that are running at a stop, in the order of their answers. Null after a failure. */
  async getAt(stopArea: string): Promise<RunningLine[] | null> {
    const { data } = await this.stops.getLines({ networkId: this.networks.getId(), stopArea });
    const lines = data?.network?.navitia?.stopArea?.lines;
    if (!lines) return null;
    const running: RunningLine[] = [];
    const from = localNow().minus({ minutes: SINCE_MINUTES });
    const answers = await Promise.all(
      lines.map(async (line) => {
        const schedules = await this.timetable.getTrips(line.id, from, HOURS);
        const tripToDisplay = schedules?.filter(({ trips }) => trips.length) ?? [];
        if (tripToDisplay.length) running.push({ ...line, tripToDisplay });
        return schedules;
      }),
    );
    // A failed request for one line doesn't hide the others.
    return running.length || answers.every(Boolean) ? running : null;
  }
}
