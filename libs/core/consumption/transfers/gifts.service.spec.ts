import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TransferState } from '@core/api/schema.generated';
import { TransfersFetchService } from '@core/api/transfers/transfers-fetch.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { TicketingLocalService } from '@core/tickets/offline/ticketing-local.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { GiftsService } from './gifts.service';

const refusal = Object.assign(new Error('No such passenger'), { name: 'CombinedGraphQLErrors' });
const lost = new Error('Failed to fetch');

/** What each call meets, and the tickets that the backend still lists afterwards. */
async function give(calls: Record<string, Error | null>, still: string[] | null, networkAvailable = true, hasMoved = false) {
  const network = signal(aNetwork());
  const removeGiven = vi.fn(() => Promise.resolve());
  const toaster = { enabled: vi.fn() };
  const transferById = vi.fn(async ({ ticketId }: { ticketId: string }) => {
    const error = calls[ticketId];
    if (error) throw error;
  });
  const getTickets = async () => {
    if (!still) throw lost;
    if (hasMoved) network.set(aNetwork({ id: 'another' }));
    return still.map((id) => ({ id, transfers: id === 'on-its-way' ? [{ state: TransferState.PENDING }] : [] }));
  };
  TestBed.configureTestingModule({
    providers: [
      provideNetwork(network),
      { provide: TransfersFetchService, useValue: { transferById } },
      { provide: TicketingService, useValue: { getTickets } },
      { provide: TicketingLocalService, useValue: { removeGiven } },
      { provide: InternetService, useValue: { current: () => ({ networkAvailable }) } },
      { provide: TokenStoreService, useValue: { followSession: () => () => true } },
      { provide: ToasterService, useValue: toaster },
    ],
  });
  vi.useFakeTimers();
  const start = Date.now();
  let took = 0;
  const sending = TestBed.inject(GiftsService)
    .send(Object.keys(calls), { userId: 'ana' })
    .then(() => (took = Date.now() - start));
  await vi.runAllTimersAsync();
  await sending;
  const told = toaster.enabled.mock.calls.map(([{ content }]) => (content as string).replace('tickets.transfer.toaster', ''));
  return { told, removed: removeGiven.mock.calls, took };
}

afterEach(() => vi.useRealTimers());

it('sends each ticket by itself, and takes what was given out of the phone at once', async () => {
  const { told, removed, took } = await give({ a: null, b: refusal, c: null }, ['b']);
  expect(told).toEqual(['Success', 'Error', 'Success']);
  expect(removed).toEqual([[['a', 'c']]]);
  expect(took).toBe(0); // after a no, there is nothing to wait for
});

it.each<[string, string[] | null, boolean, string, Error?]>([
  ['gone', [], true, 'Success'],
  ['gone although the answer complains', [], true, 'Success', refusal],
  ['on-its-way', ['on-its-way'], true, 'Success'],
  ['here', ['here'], true, 'Error'],
  ['anywhere', null, true, 'Unknown'],
  // The phone's own list would still have it.
  ['anywhere', ['anywhere'], false, 'Unknown'],
])(
  'of a lost answer the backend’s list decides: the ticket is %s among %j (online: %s)',
  async (id, still, isOnline, outcome, answer = lost) => {
    expect((await give({ [id]: answer }, still, isOnline)).told).toEqual([outcome]);
  },
);

it('takes no ticket for given because another network doesn’t list it', async () => {
  expect((await give({ here: lost }, [], true, true)).told).toEqual(['Unknown']);
});
