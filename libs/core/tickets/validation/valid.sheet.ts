import { sheet } from '@core/foundation/modals/sheet';
import type { Ticket } from '@core/foundation/passenger/user-state';

/** A ticket, as an inspector sees it. */
export const VALID = sheet<{ ticket: Ticket }>(async () => (await import('./status.component')).StatusComponent, {
  cssClass: 'modal modal-validation',
});
