import { computed, inject, injectAsync, type Signal } from '@angular/core';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { type Changeable, loaded, type Loaded, type LoadingState } from '@core/foundation/loading/loaded.base';
import { type Passenger, thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { MyTicketsService } from '@core/tickets/offline/my-tickets.service';
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { filter, firstValueFrom } from 'rxjs';

export interface MyTickets extends Loaded<StoredTicket[]>, Changeable<true> {
  /** State of the last request. It may be "failed" while `state` is "loaded", because the phone has a list. */
  answer: Signal<LoadingState>;
}

/**
 * The passenger's tickets for a screen. Shows those that are stored on the phone at once, and loads them again as soon as
 * `isWanted` returns true. If that fails, they stay. An empty list counts as loaded only once the gateway has answered: the phone
 * alone can't tell that there are no tickets. `prepare` runs before each request.
 */
export function myTickets(isWanted: () => unknown = () => true, prepare?: () => Promise<void>): MyTickets {
  const { list } = inject(MyTicketsService);
  const internet = inject(InternetService);
  const passenger = thisPassenger();
  const ticketing = injectAsync(() => import('./ticketing.service').then((m) => m.TicketingService));
  const answered = loaded<Passenger, true>(
    () => (isWanted() ? passenger() : undefined),
    async (_, standing) => {
      // Right after the start it isn't known yet whether there is a connection.
      await firstValueFrom(internet.getState().pipe(filter(({ networkAvailable }) => networkAvailable !== undefined)));
      await prepare?.();
      const tickets = await (await ticketing()).getTickets(false);
      return internet.current().networkAvailable || tickets.length ? true : standing;
    },
  );
  const value = computed(() => (answered.value() || list()?.length ? list() : undefined));
  const state = computed(() => (value() ? 'loaded' : answered.state()));
  return { ...answered, value, state, answer: answered.state };
}
