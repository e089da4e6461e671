import { sheet } from '@core/foundation/modals/sheet';
import type { Ticket } from '@core/foundation/passenger/user-state';

interface Shown {
  tickets?: Ticket[];
  /** A ticket to be shown beside those. */
  ticket?: Ticket;
  /** Place in `tickets` of the one that shows first. */
  index?: number;
  /** Without a way to validate again. */
  clickFromHome?: boolean;
}

/** Tickets in use, as an inspector sees them. It answers with the one that is to be validated again, for a connection. */
export const VALID = sheet<Shown, Ticket>(async () => (await import('./status.component')).StatusComponent, {
  cssClass: 'modal modal-validation',
});
