/*
 * Runs the ticket list against a fake phone storage, to check what survives a restart, a change of
 * passenger or network, and a late answer. `aPhone` holds the stored value, and the function it
 * returns builds a fresh service that reads and restores it, as at the start of the app. Tests
 * then change the list through `follow` and look at the ids or at the identity of the objects.
 */
import { TestBed } from '@angular/core/testing';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { MyTicketsService } from './my-tickets.service';
import type { StoredTicket } from './offline-validation';

/**
 * Has no `networkId`, so stored tickets made with it count as those of an older version.
 */
const aTicket = (id: string) => ({ id, service: { id: 'ostrel:plume' } }) as StoredTicket;

/** A phone whose storage outlives the app. Each call of the returned function starts the app again. */
function aPhone(kept: unknown = null) {
  // `set` writes to the parameter `kept` itself, which is how the next start finds the value.
  // Store and key are ignored.
  const localDb = { get: async () => kept, set: async (_store: string, _key: string, value: unknown) => (kept = value) };
  return async (owner?: string, networkId?: string) => {
    TestBed.resetTestingModule();
    const passenger = aPassenger(owner, networkId);
    TestBed.configureTestingModule({ providers: [...passenger.providers, { provide: LocalDbService, useValue: localDb }] });
    const mine = TestBed.inject(MyTicketsService);
    mine.restore(await mine.read());
    const ids = () => mine.list()?.map(({ id }) => id);
    return { ...passenger, mine, ids };
  };
}

it('restores the tickets of the last run for the same network only', async () => {
  const start = aPhone();
  const first = await start('camille');
  expect(first.ids()).toBeUndefined();
  first.mine.follow()(() => [aTicket('a')]);
  const elsewhere = await start('camille', 'aubrane');
  expect(elsewhere.ids()).toBeUndefined();
  // The restored tickets were only hidden, so returning to their network shows them without
  // another read.
  elsewhere.current.set({ id: 'ostrel' });
  expect(elsewhere.ids()).toEqual(['a']);
  expect((await start('camille')).ids()).toEqual(['a']);
});

it('assigns the stored tickets of an older version to the first network used', async () => {
  const start = aPhone([aTicket('a')]);
  expect((await start('camille')).ids()).toEqual(['a']);
  // The first start stored the tickets again with its network's id, so they no longer fit this
  // one.
  expect((await start('camille', 'aubrane')).ids()).toBeUndefined();
});

it.each<[string, (phone: ReturnType<typeof aPassenger>) => void]>([
  ['the next passenger', ({ owner }) => owner.set('idris')],
  ['a visitor', ({ owner }) => owner.set(undefined)],
  ['a passenger who has changed the network', ({ current }) => current.set({ id: 'aubrane' })],
])('shows no former tickets to %s, not even from a late answer', async (_, leave) => {
  const phone = await aPhone([aTicket('a')])('camille');
  // Taken before the passenger leaves, like a request that is still under way.
  const change = phone.mine.follow();
  leave(phone);
  expect([change(() => [aTicket('late')]), phone.ids()]).toEqual([[], undefined]);
});

it('keeps the same list object while the tickets are unchanged, and is undefined while they are unknown', async () => {
  const { mine } = await aPhone()('camille');
  // With no known list, the change returns undefined, and nothing is stored.
  mine.follow()((kept) => kept?.filter(() => false));
  expect(mine.list()).toBeUndefined();
  mine.follow()(() => [aTicket('a')]);
  const former = mine.list();
  mine.follow()(() => [aTicket('a')]);
  expect(mine.list()).toBe(former);
});

it('returns the latest version of an open ticket, and the last known one after it has left the list', async () => {
  const { mine } = await aPhone([aTicket('a'), aTicket('b')])('camille');
  const opened = mine.newestOf(() => [aTicket('a'), aTicket('b')]);
  const [first, other] = opened();
  mine.follow()(() => [{ ...aTicket('a'), nbValidations: 1 }, aTicket('b')]);
  // This read matters: the signal computes lazily, and only a version that was read can be kept
  // once the list is empty.
  const [used, same] = opened();
  expect([first.nbValidations, used.nbValidations, same === other]).toEqual([undefined, 1, true]);
  mine.follow()(() => []);
  expect(opened()).toEqual([used, other]);
});
