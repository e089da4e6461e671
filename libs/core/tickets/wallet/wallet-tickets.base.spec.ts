import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { ClockService } from '@core/foundation/language/clock.service';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { sortTickets } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { EMPTY, of } from 'rxjs';
import { walletTickets } from './wallet-tickets.base';

const aTicket = (id: string) =>
  ({ id, enabled: true, ready: true, dateFrom: '2026-01-01T00:00:00Z', transfers: [] }) as unknown as StoredTicket;

function open(
  getTickets: () => Promise<StoredTicket[]>,
  kept: StoredTicket[],
  online = { networkAvailable: true },
  cleanTicketsQueue: () => Promise<void> = () => Promise.resolve(),
) {
  const toast = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideUser(aUser({ id: 'a' })),
      provideNetwork(aNetwork()),
      {
        provide: TicketingService,
        useValue: { cleanTicketsQueue, getTickets, getKeptTickets: async () => kept, orderTickets: sortTickets },
      },
      { provide: InternetService, useValue: { current: signal(online), getState: () => of(online) } },
      { provide: ClockService, useValue: { tick: EMPTY, returns: EMPTY } },
      { provide: ToasterService, useValue: { enabled: toast } },
    ],
  });
  const tickets = TestBed.runInInjectionContext(walletTickets);
  const after = async (ms: number) => {
    for (const part of [0, ms, 0, 0]) {
      TestBed.tick();
      await vi.advanceTimersByTimeAsync(part);
    }
    return [tickets.state(), tickets.value()?.map(({ id }) => id)];
  };
  return { tickets, toast, after };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it('shows after three seconds what the phone keeps, until the answer is there', async () => {
  const late = () => new Promise<StoredTicket[]>((resolve) => setTimeout(() => resolve([aTicket('new')]), 5000));
  const { tickets, after } = open(late, [aTicket('kept')]);
  expect(await after(2900)).toEqual(['loading', undefined]);
  expect(await after(200)).toEqual(['loaded', ['kept']]);
  expect(await after(2000)).toEqual(['loaded', ['new']]);
  const fetched = tickets.fetchTickets();
  await after(3100);
  expect((await fetched).managed.map(({ id }) => id)).toEqual(['kept']);
  expect(await after(2000)).toEqual(['loaded', ['new']]);
});

it.each([
  ['those that the phone keeps, and says so', [aTicket('kept')], 'loaded', 1],
  ['that there is nothing to show', [], 'failed', 0],
])('shows, when a load fails, %s', async (_, kept, state, toasts) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { toast, after } = open(() => Promise.reject(new Error('lost')), kept);
  expect((await after(10))[0]).toBe(state);
  await after(10);
  expect(toast).toHaveBeenCalledTimes(toasts);
});

it('lets the backend know of the trips made without a connection before it asks for the tickets', async () => {
  const backend = [aTicket('unused')];
  const send = async () => void backend.splice(0, 1, aTicket('used'));
  const { after } = open(async () => backend, [], { networkAvailable: true }, send);
  expect(await after(10)).toEqual(['loaded', ['used']]);
});

it('doesn’t say that there are no tickets while nobody can know', async () => {
  const { after } = open(async () => [], [], { networkAvailable: false });
  expect(await after(10)).toEqual(['failed', undefined]);
});
