/*
 * Declares the sheet for a connection problem, whose component loads on demand and which a
 * backdrop tap can't dismiss.
 */
import { sheet } from '@core/foundation/modals/sheet';
import type { ReasonOfModalConnection } from './connectivity-state';

export const NETWORK_ALERT = sheet<{ type: ReasonOfModalConnection | '' }>(
  async () => (await import('./network-alert.component')).NetworkAlertComponent,
  { cssClass: 'modal modal-network-alert', backdropDismiss: false },
);
