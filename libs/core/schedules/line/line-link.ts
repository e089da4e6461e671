/*
 * Declares a page link whose state must carry a line and may add details of a stop.
 */
import { pageLink } from '@core/foundation/navigation/page-link';
import type { Line } from '@core/schedules/timetable/line';
import type { StopInfos } from './shown-trip';

export interface DetailLineState {
  line: Line;
  stopInfos?: StopInfos;
}

export const lineLink = pageLink<DetailLineState>('/schedules/detail-line', '/schedules/Line');
