import { sheet } from '@core/foundation/modals/sheet';
import type { Ticket } from '@core/foundation/passenger/user-state';

interface Shown {
  tickets?: Ticket[];
  /** One more ticket, shown after the others. */
  ticket?: Ticket;
  /** Place in `tickets` of the one that shows first. */
  index?: number;
  /** Hides the buttons that go back and that validate a ticket again. Set when a ticket is opened from the home page. */
  clickFromHome?: boolean;
}

/**
 * Shows tickets in use to an inspector. Answers with the ticket that the passenger wants to validate again, for example after a
 * change of vehicles.
 */
export const VALID = sheet<Shown, Ticket>(async () => (await import('./status.component')).StatusComponent, {
  cssClass: 'modal modal-validation',
});
