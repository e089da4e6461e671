import type { Service } from '@core/foundation/network/network';
import { sheet } from '@core/foundation/modals/sheet';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';

interface Offered {
  service?: Service;
  /** Alike; the first ones are validated. */
  stack: DecoratedTicket[];
  /** Carries it out; true when there is something to show. */
  validate: (tickets: DecoratedTicket[]) => Promise<boolean>;
}

/** Confirms a validation: by a swipe, which carries it out; else it answers how many are to be validated by a scan. */
export const VALIDATION = sheet<Offered, number>(
  async () => (await import('./mticket-validation.component')).MticketValidationComponent,
  { cssClass: 'modal modal-supporting-document' },
);
