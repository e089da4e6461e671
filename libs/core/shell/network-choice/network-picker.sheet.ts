/*
 * Describes the sheet of the network list, whose component is imported on demand.
 */
import { sheet } from '@core/foundation/modals/sheet';

export const NETWORK_PICKER = sheet<{ isSwitchingNetwork?: boolean }>(
  async () => (await import('./network-picker.component')).NetworkPickerComponent,
  { cssClass: 'modal modal-network-picker' },
);
