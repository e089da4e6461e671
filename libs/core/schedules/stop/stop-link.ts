/*
 * Defines the state that travels with the stop detail link: the whole StopPlace.
 */
import type { StopPlace } from '@core/foundation/addresses/convert-place';
import { pageLink } from '@core/foundation/navigation/page-link';

export interface DetailStopState {
  stop: StopPlace;
}

export const stopLink = pageLink<DetailStopState>('/schedules/detail-stop', '/schedules/StopArea');
