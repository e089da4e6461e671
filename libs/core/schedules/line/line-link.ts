import { pageLink } from '@core/foundation/navigation/page-link';
import type { Line } from '@core/schedules/timetable/line';
import type { StopInfos } from './shown-trip';

export const lineLink = pageLink<{ line: Line; stopInfos?: StopInfos }>('/schedules/detail-line', '/schedules/Line');
