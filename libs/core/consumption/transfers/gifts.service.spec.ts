import { TestBed } from '@angular/core/testing';
import { TransferState } from '@core/api/schema.generated';
import { TransfersFetchService } from '@core/api/transfers/transfers-fetch.service';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { TicketingLocalService } from '@core/tickets/offline/ticketing-local.service';
import { TimeoutError } from 'rxjs';
import { GiftsService, type Receiver } from './gifts.service';

const { OK, ERROR } = TransferState;
const ANA = { id: 'ana', email: 'ana@example.org' };
/**
 * The title in the history matters only if `toUser` is null, as the address is read from there
 * just for a receiver without an account.
 */
const sent = (ticket: string, toUser: object | null, state = OK, fromUser = 'me') => ({
  ticket: { id: ticket },
  fromUser: { id: fromUser },
  toUser,
  state,
  histories: { histories: [{ title: 'new@example.org' }] },
});

/**
 * Gives these tickets. The gateway gives up on ids that end with "!", and the answer for those with "?" gets lost; `latest` are the
 * transfers that it lists, the latest first.
 */
async function give(ids: string[], latest: object[] = [], receiver: Receiver = { userId: 'ana' }) {
  vi.spyOn(console, 'error').mockReturnValue();
  const [enabled, removeGiven] = [vi.fn(), vi.fn(async () => undefined)];
  const transfer = async ({ ticketId }: { ticketId: string }) => {
    if (ticketId.endsWith('?')) throw new TimeoutError();
    if (ticketId.endsWith('!')) throw Object.assign(new Error(), { name: 'CombinedGraphQLErrors' });
  };
  // Ignores limit, offset and sorting, so a test must list the latest transfer first itself. It
  // hands out the same array each time, so a transfer pushed later is found by the next look.
  const getAll = async () => ({ data: { me: { transfers: { transfers: latest } } } });
  TestBed.configureTestingModule({
    providers: [
      provideUser(aUser({ id: 'me' })),
      provideNetwork(),
      { provide: TransfersFetchService, useValue: { transferById: transfer, transferByEmail: transfer, getAll } },
      { provide: TicketingLocalService, useValue: { removeGiven } },
      { provide: ToasterService, useValue: { enabled } },
    ],
  });
  await TestBed.inject(GiftsService).send(ids, receiver);
  // Leaves just the end of the key: "tickets.transfer.toasterSuccess" becomes "Success".
  const told = enabled.mock.calls.map(([{ content }]) => (content as string).replace('tickets.transfer.toaster', ''));
  // The mock's own list of calls, not a copy: removals made after `give` has returned still show
  // up in it.
  return { told, removed: removeGiven.mock.calls };
}

it('transfers several tickets one by one, and removes those that succeeded from the phone', async () => {
  const { told, removed } = await give(['a', 'b!', 'c']);
  expect(told).toEqual(['Success', 'Error', 'Success']);
  // One call with one argument, the list of both ids.
  expect(removed).toEqual([[['a', 'c']]]);
});

it.each<[string, object[], string, Receiver?]>([
  ['to this receiver', [sent('a!', ANA)], 'Success'],
  ['to this address', [sent('a!', ANA)], 'Success', { email: 'Ana@Example.org' }],
  ['to an address without an account', [sent('a!', null)], 'Success', { email: 'new@example.org' }],
  ['to another receiver', [sent('a!', { id: 'bob' })], 'Error'],
  ['to this receiver and was given back', [sent('a!', { id: 'me' }, OK, 'ana'), sent('a!', ANA)], 'Error'],
  ['to no receiver', [sent('b', ANA), sent('a!', ANA, ERROR)], 'Error'],
])('looks after an error in the list of transfers whether a ticket went %s', async (_, latest, outcome, receiver) => {
  expect((await give(['a!'], latest, receiver)).told).toEqual([outcome]);
});

it('removes a ticket from the phone even if its transfer shows only later', async () => {
  vi.useFakeTimers();
  const latest: object[] = [];
  const { removed } = await give(['a?'], latest);
  // `send` has already called `removeGiven`, but with an empty list, which flattening drops.
  expect(removed.flat(2)).toEqual([]);
  latest.push(sent('a?', ANA));
  // The async variant also lets promises settle between timers, which the repeated look needs.
  await vi.advanceTimersByTimeAsync(5000);
  expect(removed.flat(2)).toEqual(['a?']);
});
