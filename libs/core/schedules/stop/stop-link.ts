import type { StopPlace } from '@core/foundation/addresses/convert-place';
import { pageLink } from '@core/foundation/navigation/page-link';

export const stopLink = pageLink<{ stop: StopPlace }>('/schedules/detail-stop', '/schedules/StopArea');
