import { computed, inject, injectAsync, type Signal } from '@angular/core';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { type Changeable, loaded, type Loaded, type LoadingState } from '@core/foundation/loading/loaded.base';
import { type Passenger, thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { MyTicketsService } from '@core/tickets/offline/my-tickets.service';
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { filter, firstValueFrom } from 'rxjs';

export interface MyTickets extends Loaded<StoredTicket[]>, Changeable<StoredTicket[]> {
  /** How the last question went, whatever the list shows. */
  answer: Signal<LoadingState>;
}

/**
 * The passenger's list of tickets for a screen, which brings it up to date as soon as it `isWanted`. What the phone keeps shows at
 * once, and a question that fails takes nothing away. Only the gateway tells that there are no tickets: until then an empty list
 * counts as none. `prepare` runs before each question.
 */
export function myTickets(isWanted: () => unknown = () => true, prepare?: () => Promise<void>): MyTickets {
  const { list } = inject(MyTicketsService);
  const internet = inject(InternetService);
  const passenger = thisPassenger();
  const ticketing = injectAsync(() => import('./ticketing.service').then((m) => m.TicketingService));
  const answered = loaded<Passenger, StoredTicket[]>(
    () => (isWanted() ? passenger() : undefined),
    async (_, standing) => {
      // Right after the start nothing is known of the connection.
      await firstValueFrom(internet.getState().pipe(filter(({ networkAvailable }) => networkAvailable !== undefined)));
      await prepare?.();
      const tickets = await (await ticketing()).getTickets(false);
      return internet.current().networkAvailable || tickets.length ? tickets : standing;
    },
  );
  const value = computed(() => (answered.value() || list()?.length ? list() : undefined));
  const state = computed(() => (value() ? 'loaded' : answered.state()));
  return { ...answered, value, state, answer: answered.state };
}
