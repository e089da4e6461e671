import { computed, effect, inject, signal, type Signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { inTime } from '@core/foundation/connectivity/in-time';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { keepInStep } from '@core/foundation/device/app-returns.base';
import { ClockService } from '@core/foundation/language/clock.service';
import { loaded, type Loaded } from '@core/foundation/loading/loaded.base';
import { thisPassenger, type Passenger } from '@core/foundation/passenger/this-passenger.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { isOnItsWay } from '@core/tickets/rules/can-be-given';
import { sortTickets, type TicketSections } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { filter, firstValueFrom } from 'rxjs';

/** After this time the wallet shows the tickets that the phone keeps: an inspector may be waiting. */
const PATIENCE_MS = 3000;

export interface WalletTickets extends Loaded<StoredTicket[]> {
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

/** The passenger's tickets, sorted by what can be done with them. Without an answer in time, those that the phone keeps. */
export function walletTickets(): WalletTickets {
  const ticketing = inject(TicketingService);
  const toaster = inject(ToasterService);
  const passenger = thisPassenger();
  const tick = toSignal(inject(ClockService).tick);

  const internet = inject(InternetService);
  const isOnline = computed(() => internet.current().networkAvailable);

  const sendTrips = async () => {
    if (isOnline()) await inTime(ticketing.cleanTicketsQueue(), PATIENCE_MS).catch((error: unknown) => console.warn(error));
  };

  const answered = loaded<Passenger, StoredTicket[]>(passenger, async (_, standing) => {
    // Right after the start nothing is known of the connection, and what the phone keeps may be nothing.
    await firstValueFrom(internet.getState().pipe(filter(({ networkAvailable }) => networkAvailable !== undefined)));
    await sendTrips();
    const tickets = await ticketing.getTickets();
    // A phone without a connection that keeps none doesn't know whether there are any.
    return isOnline() || tickets.length ? tickets : standing;
  });
  const isLate = signal(false);
  const kept = loaded(
    () => (isLate() ? passenger() : undefined),
    () => ticketing.getKeptTickets(),
  );
  const value = computed(() => answered.value() ?? (kept.value()?.length ? kept.value() : undefined));
  const state = computed(() => (value() ? 'loaded' : answered.state()));
  const sections = signal<TicketSections | undefined>(undefined);

  effect((onCleanup) => {
    const current = answered.state();
    isLate.set(current === 'failed');
    if (current !== 'loading') return;
    const timer = setTimeout(() => isLate.set(true), PATIENCE_MS);
    onCleanup(() => clearTimeout(timer));
  });

  // Without any, the page itself tells.
  const isOutdated = computed(() => answered.state() === 'failed' && !!value());
  effect(() => {
    if (isOutdated()) untracked(() => toaster.enabled({ content: 'quenvo.core.shop.wallet.notLoaded' }));
  });

  whenOutcomeKnown(() => answered.refresh());
  // Nobody asked, and an inspector may be looking: when it fails, what stands remains without a word.
  keepInStep(() => {
    const standing = answered.value();
    if (standing) void answered.change(() => ticketing.getTickets().catch(() => standing));
  });
  let wasOnline = untracked(isOnline);
  effect(() => {
    if (wasOnline !== undefined && wasOnline !== isOnline()) untracked(() => answered.refresh());
    wasOnline = isOnline();
  });

  let former: StoredTicket[] | undefined;
  effect((onCleanup) => {
    tick();
    const tickets = value();
    const isNew = tickets !== former;
    former = tickets;
    if (!tickets) return sections.set(undefined);
    let isOld = false;
    onCleanup(() => (isOld = true));
    const shown = tickets.filter((ticket) => !isOnItsWay(ticket));
    const sorting = untracked(() => (isNew ? ticketing.orderTickets(shown) : sortTickets(shown)));
    void sorting.then((sorted) => isOld || sections.set(sorted));
  });

  const fetchTickets = async (isReachable = true) => {
    const loading = isReachable ? ticketing.getTickets() : ticketing.getKeptTickets();
    const answer = loading.catch((error: unknown) => {
      console.warn(error);
      toaster.enabled({ content: 'quenvo.core.shop.wallet.notLoaded' });
      return null;
    });
    const isLate = new Promise<'late'>((resolve) => setTimeout(() => resolve('late'), PATIENCE_MS));
    const first = await Promise.race([answer, isLate]);
    const tickets = first === 'late' || !first ? await ticketing.getKeptTickets() : first;
    // Without any, there may still be some that this phone hasn't seen yet.
    if (tickets === first || tickets.length) await answered.change(async () => tickets);
    if (first === 'late') void answer.then((late) => late && answered.change(async () => late));
    return sortTickets((value() ?? []).filter((ticket) => !isOnItsWay(ticket)));
  };
  return { ...answered, value, state, sections, fetchTickets, sendTrips };
}
