import type { Service } from '@core/foundation/network/network';
import { sheet } from '@core/foundation/modals/sheet';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';

interface Offered {
  service?: Service;
  /** Tickets of one kind. The passenger chooses how many to validate, beginning with the first. */
  stack: DecoratedTicket[];
  /** Validates the tickets. Resolves to true if the wallet has something to show afterwards. */
  validate: (tickets: DecoratedTicket[]) => Promise<boolean>;
}

/**
 * Asks the passenger to confirm a validation. A swipe carries it out. If a code has to be scanned, the sheet answers with the
 * number of tickets to validate by it.
 */
export const VALIDATION = sheet<Offered, number>(
  async () => (await import('./mticket-validation.component')).MticketValidationComponent,
  { cssClass: 'modal modal-supporting-document' },
);
