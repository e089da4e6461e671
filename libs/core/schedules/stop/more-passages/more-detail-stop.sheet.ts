/*
 * Declares the sheet for a line's later departures at a stop; its component is imported only when
 * the loader function runs, not with this module.
 */
import type { StopPlace } from '@core/foundation/addresses/convert-place';
import { sheet } from '@core/foundation/modals/sheet';
import type { LineAtStop } from '@core/schedules/stop/next-passages';

type Line = Pick<LineAtStop, 'id' | 'name' | 'textColor' | 'code' | 'color'>;

export const MORE_PASSAGES = sheet<{ line: Line; stop: StopPlace }>(
  async () => (await import('./more-detail-stop.component')).MoreDetailStopComponent,
  { cssClass: 'modal modal-later-passages' },
);
