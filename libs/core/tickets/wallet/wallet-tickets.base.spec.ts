/*
 * Runs `walletTickets` on the injected `MyTicketsService`, with storage, ticketing, connection,
 * clock and toasts replaced by fakes. Each test passes `open` the backend's answer and the stored
 * list, then moves fake time with `after`, which returns the state and the listed ids. The timers
 * are faked before each test, so waits of seconds cost no real time.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { ClockService } from '@core/foundation/language/clock.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { MyTicketsService } from '@core/tickets/offline/my-tickets.service';
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { sortTickets } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { EMPTY, of, Subject } from 'rxjs';
import { walletTickets } from './wallet-tickets.base';

const aTicket = (id: string) =>
  ({ id, enabled: true, ready: true, dateFrom: '2026-01-01T00:00:00Z', transfers: [] }) as unknown as StoredTicket;

async function open(
  ask: () => Promise<StoredTicket[]>,
  kept: StoredTicket[] | null,
  online = { networkAvailable: true },
  cleanTicketsQueue: () => Promise<void> = () => Promise.resolve(),
) {
  const toast = vi.fn();
  const returns = new Subject<void>();
  // Calls `follow` before asking, so the change it returns spans the whole request. Offline the
  // answer is undefined and the former list stays. `mine` is assigned further down, before
  // `walletTickets` can start a request.
  const getTickets = async () => {
    const change = mine.follow();
    const answer = online.networkAvailable ? await ask() : undefined;
    return change((former) => answer ?? former);
  };
  TestBed.configureTestingModule({
    providers: [
      ...aPassenger('a').providers,
      { provide: LocalDbService, useValue: { get: async () => kept, set: async () => true } },
      { provide: TicketingService, useValue: { cleanTicketsQueue, getTickets, orderTickets: sortTickets } },
      { provide: InternetService, useValue: { current: signal(online), getState: () => of(online) } },
      { provide: ClockService, useValue: { tick: EMPTY, returns } },
      { provide: ToasterService, useValue: { enabled: toast } },
    ],
  });
  const mine = TestBed.inject(MyTicketsService);
  mine.restore(await mine.read());
  const tickets = TestBed.runInInjectionContext(walletTickets);
  const after = async (ms: number) => {
    // Only the second round moves the clock by `ms`. The rounds of zero let effects, promises and
    // dynamic imports that were set off by the previous round settle before the result is read.
    for (const part of [0, ms, 0, 0]) {
      TestBed.tick();
      await vi.advanceTimersByTimeAsync(part);
      await vi.dynamicImportSettled();
    }
    return [tickets.state(), tickets.value()?.map(({ id }) => id)];
  };
  return { tickets, mine, returns, toast, after };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it('shows the stored tickets at once, and waits at most three seconds for new ones', async () => {
  const late = () => new Promise<StoredTicket[]>((resolve) => setTimeout(() => resolve([aTicket('new')]), 5000));
  const { tickets, after } = await open(late, [aTicket('kept')]);
  expect(await after(10)).toEqual(['loaded', ['kept']]);
  // Starts at 10 ms and gives up waiting at 3010 ms, so it resolves to the stored list. The
  // request itself goes on, and its answer is in the list by 5110 ms.
  const fetched = tickets.fetchTickets();
  await after(3100);
  expect((await fetched).managed.map(({ id }) => id)).toEqual(['kept']);
  expect(await after(2000)).toEqual(['loaded', ['new']]);
});

it.each([
  ['the stored tickets and a message', [aTicket('kept')], 'loaded', 1],
  ['a failure if none are stored', [], 'failed', 0],
])('shows, if the tickets can’t be loaded, %s', async (_, kept, state, toasts) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { toast, after } = await open(() => Promise.reject(new Error('lost')), kept);
  expect((await after(10))[0]).toBe(state);
  // One more round, so that a toast repeated by a later effect would be counted too.
  await after(10);
  expect(toast).toHaveBeenCalledTimes(toasts);
});

it('keeps a change of the tickets that was made while a failed request was pending', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const ask = vi.fn(async () => [aTicket('used'), aTicket('given')]);
  const { mine, returns, toast, after } = await open(ask, null);
  // The first load has to succeed before the return to the app, which is ignored unless the last
  // answer is 'loaded'.
  await after(61_000);
  ask.mockImplementation(() => new Promise((_, reject) => setTimeout(() => reject(new Error('lost')), 5000)));
  returns.next();
  await after(1000);
  // Removes 'given' one second into a request that fails after five. The failure must neither
  // bring it back nor show a toast, since the passenger didn't ask for this load.
  mine.follow()((kept) => kept?.slice(0, 1));
  expect([await after(5000), ask.mock.calls.length, toast.mock.calls]).toEqual([['loaded', ['used']], 2, []]);
});

it('sends offline validations before it loads the tickets', async () => {
  const backend = [aTicket('unused')];
  // Changes the very array that the request returns, as if the backend had recorded the trip.
  const send = async () => void backend.splice(0, 1, aTicket('used'));
  const { after } = await open(async () => backend, [], { networkAvailable: true }, send);
  expect(await after(10)).toEqual(['loaded', ['used']]);
});

// An empty store proves nothing about the passenger's tickets, so the value has to stay undefined
// rather than become an empty list.
it('shows a failure instead of "no tickets" without a connection', async () => {
  const { after } = await open(async () => [], [], { networkAvailable: false });
  expect(await after(10)).toEqual(['failed', undefined]);
});
