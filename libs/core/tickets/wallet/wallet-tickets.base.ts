import { computed, effect, inject, type Signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { inTime } from '@core/foundation/connectivity/in-time';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { keepInStep } from '@core/foundation/device/app-returns.base';
import { ClockService } from '@core/foundation/language/clock.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { isOnItsWay } from '@core/tickets/rules/can-be-given';
import { type MyTickets, myTickets } from '@core/tickets/ticketing/my-tickets.base';
import { sortTickets, type TicketSections } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';

/** After this time the wallet goes on with the tickets that are stored on the phone: an inspector may be waiting. */
const PATIENCE_MS = 3000;

export interface WalletTickets extends MyTickets {
  /** Undefined until the tickets are there. Follows the clock, so that a ticket changes its section in time. */
  sections: Signal<TicketSections | undefined>;
  /**
   * Loads the tickets again and resolves to the sections, even if loading fails. If `isReachable` is false, only uses what is
   * stored on the phone, because the backend has just failed to answer.
   */
  fetchTickets(isReachable?: boolean): Promise<TicketSections>;
  /**
   * Sends the validations that were made without a connection. To be called before the tickets are loaded, which then show how
   * long each is in use.
   */
  sendTrips(): Promise<void>;
}

/** The passenger's tickets for the wallet, sorted by their present state. */
export function walletTickets(): WalletTickets {
  const ticketing = inject(TicketingService);
  const toaster = inject(ToasterService);
  const tick = toSignal(inject(ClockService).tick);
  const { current } = inject(InternetService);
  const isOnline = computed(() => current().networkAvailable);

  const sendTrips = async () => {
    if (isOnline()) await inTime(ticketing.cleanTicketsQueue(), PATIENCE_MS).catch((error: unknown) => console.warn(error));
  };
  const tickets = myTickets(undefined, sendTrips);
  const shown = computed(() => tickets.value()?.filter((ticket) => !isOnItsWay(ticket)));
  const sections = computed(() => {
    tick();
    const current = shown();
    return current && sortTickets(current);
  });
  // Only for a new list, and not each time that the clock ticks: this may ask for the passenger's documents.
  effect(() => {
    const current = shown();
    if (current) untracked(() => ticketing.orderTickets(current));
  });

  const tellFailure = () => toaster.enabled({ content: 'quenvo.core.shop.wallet.notLoaded' });
  // If there are no tickets to show, the page shows the failure itself.
  const isOutdated = computed(() => tickets.answer() === 'failed' && !!tickets.value());
  effect(() => {
    if (isOutdated()) untracked(tellFailure);
  });

  whenOutcomeKnown(() => tickets.refresh());
  // A failure isn't told, since the passenger hasn't asked for this, and an inspector may be looking at the screen.
  keepInStep(() => {
    if (tickets.answer() === 'loaded') ticketing.getTickets().catch((error: unknown) => console.warn(error));
  });
  let wasOnline = untracked(isOnline);
  effect(() => {
    if (wasOnline !== undefined && wasOnline !== isOnline()) untracked(() => tickets.refresh());
    wasOnline = isOnline();
  });

  const fetchTickets = async (isReachable = true) => {
    if (isReachable && isOnline()) {
      const answer = tickets
        .change(async () => {
          await ticketing.getTickets();
          return true;
        })
        .catch((error: unknown) => {
          console.warn(error);
          tellFailure();
        });
      await Promise.race([answer, new Promise((resolve) => setTimeout(resolve, PATIENCE_MS))]);
    }
    return sortTickets(shown() ?? []);
  };
  return { ...tickets, sections, fetchTickets, sendTrips };
}
