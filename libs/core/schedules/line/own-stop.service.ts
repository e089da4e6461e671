import { inject, Service } from '@angular/core';
import { GeoUtilsService } from '@core/foundation/position/geo-utils.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import type { StopSchedule } from '@core/schedules/timetable/route-schedule';

/** Finds the passenger's own stop on a line. */
@Service({ autoProvided: false })
export class OwnStopService {
  private readonly geolocation = inject(GeolocationService);
  private readonly geoUtils = inject(GeoUtilsService);

  /** Id of the stop area whose page opened the line. */
  comesFrom?: string;

  /** Returns the stop that the passenger comes from, or the one nearest to the last known position. */
  find(stops: StopSchedule[]): StopSchedule | null {
    const former = stops.find(({ stopPoint }) => stopPoint.stopArea.id === this.comesFrom);
    const coords = this.geolocation.currentPosition.value?.coords;
    if (former || !coords || !stops.length) return former ?? null;
    try {
      return this.geoUtils.findNearest([coords.latitude, coords.longitude], stops).stop;
    } catch {
      return null; // a stop without coordinates: the line is shown without a stop of the passenger's own
    }
  }
}
