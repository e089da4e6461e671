import { computed, effect, inject, signal, type Signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { inTime } from '@core/foundation/connectivity/in-time';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { keepInStep } from '@core/foundation/device/app-returns.base';
import { ClockService } from '@core/foundation/language/clock.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { isOnItsWay } from '@core/tickets/rules/can-be-given';
import { type MyTickets, myTickets } from '@core/tickets/ticketing/my-tickets.base';
import { sortTickets, type TicketSections } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';

/** After this time the wallet goes on with the tickets that the phone keeps: an inspector may be waiting. */
const PATIENCE_MS = 3000;

export interface WalletTickets extends MyTickets {
  /** None until the tickets are there; by the clock, a ticket moves to another section by itself. */
  sections: Signal<TicketSections | undefined>;
  /**
   * Asks again, and resolves to what stands then, whatever comes of it. False when the backend has just been asked in vain: then
   * the phone alone tells.
   */
  fetchTickets(isReachable?: boolean): Promise<TicketSections>;
  /** Those made without a connection, before the tickets are asked for: then the backend knows how long they last. */
  sendTrips(): Promise<void>;
}

/** The passenger's tickets, sorted by what can be done with them. */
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
  const sections = signal<TicketSections | undefined>(undefined);

  const tellFailure = () => toaster.enabled({ content: 'quenvo.core.shop.wallet.notLoaded' });
  // Without any, the page itself tells.
  const isOutdated = computed(() => tickets.answer() === 'failed' && !!tickets.value());
  effect(() => {
    if (isOutdated()) untracked(tellFailure);
  });

  whenOutcomeKnown(() => tickets.refresh());
  // Nobody asked, and an inspector may be looking: it fails without a word.
  keepInStep(() => {
    if (tickets.answer() === 'loaded') ticketing.getTickets().catch((error: unknown) => console.warn(error));
  });
  let wasOnline = untracked(isOnline);
  effect(() => {
    if (wasOnline !== undefined && wasOnline !== isOnline()) untracked(() => tickets.refresh());
    wasOnline = isOnline();
  });

  let former: StoredTicket[] | undefined;
  effect((onCleanup) => {
    tick();
    const current = shown();
    const isNew = current !== former;
    former = current;
    if (!current) return sections.set(undefined);
    let isOld = false;
    onCleanup(() => (isOld = true));
    const sorting = untracked(() => (isNew ? ticketing.orderTickets(current) : sortTickets(current)));
    void sorting.then((sorted) => isOld || sections.set(sorted));
  });

  const fetchTickets = async (isReachable = true) => {
    if (isReachable && isOnline()) {
      const answer = tickets
        .change(() => ticketing.getTickets())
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
