/*
 * Changes the signed-in passenger while records are being stored, and checks that entries stay
 * with the account that was signed in when each change was requested.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { AccountRecordsService } from './account-records.service';
import type { UserState } from './user-state';
import { aUser, provideUser } from './user-state.fixture';

const QUEUE = 'TICKET_QUEUE_VALIDATIONS';

it('keeps stored records apart for each passenger, until their account is deleted', async () => {
  const passenger = signal<UserState | null>(aUser({ id: 'a' }));
  TestBed.configureTestingModule({ providers: [provideUser(passenger)] });
  await TestBed.inject(LocalDbService).initializeDbLocal('default');
  const records = TestBed.inject(AccountRecordsService);
  const add = (ticketId: string) => records.change<{ ticketId: string }>(QUEUE, (own) => [...own, { ticketId }]);
  const read = async (passenger?: string) =>
    (await records.read<{ ticketId: string }>(QUEUE, passenger)).map(({ ticketId }) => ticketId);

  // Not awaited on purpose: `change` takes the passenger's id at the call, so both entries belong
  // to "a" although they are stored after the switch to "b".
  const changes = [add('a1'), add('a2')];
  passenger.set(aUser({ id: 'b' })); // before anything of the former passenger was stored
  await Promise.all([...changes, add('b1')]);
  expect(await read()).toEqual(['b1']);
  passenger.set(null);
  expect(await read()).toEqual([]);
  // Without an owner the change rejects, so no entry is stored without a passenger.
  await expect(add('nobody’s')).rejects.toThrow();
  passenger.set(aUser({ id: 'a' }));
  expect(await read()).toEqual(['a1', 'a2']);
  // "a" is still signed in, so the entries of "b" are read by an explicit id.
  await records.forget('a');
  expect([await read(), await read('b')]).toEqual([[], ['b1']]);
});
