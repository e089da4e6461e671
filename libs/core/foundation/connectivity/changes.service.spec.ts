/*
 * Plays changes through `ChangesService` against a backend reduced to two things: how it answers
 * the request, and from which second it shows the change. `start` installs a fake clock and a
 * toaster that writes down each toast with its second, so a test can compare one list of texts
 * such as 'done at 15'. It has to run first in a test, because the service's timers and the
 * counted seconds must share that clock. From then on, time passes only when the test advances it.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { asUnsent } from '@core/api/is-answer';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { ChangesService, type Change } from './changes.service';

/**
 * The cases below expect this error to count as a refusal and `silence` as a lost answer: one
 * fails at once, the other leaves the outcome open.
 */
const no = Object.assign(new Error('No'), { name: 'CombinedGraphQLErrors' });
const silence = new Error('Failed to fetch');

/** What the backend does with a change: how it answers the request, and after how many seconds it shows the change. */
interface Course {
  /**
   * An error is thrown by `send`, false is returned as a refusal, and a missing answer counts as
   * success.
   */
  answer?: Error | false;
  /**
   * Counted from `start`, not from the sending, so a second change in the same test shares the
   * time scale.
   */
  showsAfter?: number;
  /** Number of seconds for which the backend doesn't answer `look`. */
  isDeafFor?: number;
}

function start() {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.useFakeTimers();
  const [user, network] = [signal(aUser()), signal(aNetwork())];
  const told: string[] = [];
  const begun = Date.now();
  const seconds = () => Math.floor((Date.now() - begun) / 1000);
  const enabled = ({ content }: { content: string }) => void told.push(`${content} at ${seconds()}`);
  TestBed.configureTestingModule({
    providers: [provideUser(user), provideNetwork(network), { provide: ToasterService, useValue: { enabled } }],
  });
  const service = TestBed.inject(ChangesService);
  // Every change is about 'a card' unless `own` says otherwise, so calling this twice makes a
  // second try of the same thing. `own` is spread last and can also remove a default, as `done:
  // undefined` does.
  const make = <Former = void>({ answer, showsAfter = Infinity, isDeafFor = 0 }: Course, own: Partial<Change<Former>> = {}) =>
    service.make<Former>({
      what: 'a card',
      send: async () => {
        if (answer instanceof Error) throw answer;
        return answer;
      },
      // Throwing differs from answering false: the service learns nothing from it, and so repeats
      // its last call instead of telling a failure.
      look: async () => {
        if (seconds() < isDeafFor) throw silence;
        return seconds() >= showsAfter;
      },
      done: { content: 'done' },
      failed: { content: 'failed' },
      ...own,
    });
  return { service, make, told, user, network };
}

afterEach(() => vi.useRealTimers());

const unknown = 'errors.unknownOutcome at 0';

// The expected seconds follow from the calls of `look` at 0, 5, 15 and 30. A change that shows
// after 8 seconds is missed at 5 and found at 15; one that shows after 25 is found at 30. With a
// backend that is deaf for 40 seconds, the call at 30 fails and is repeated at 60, which gets the
// answer no. A change that was never sent isn't looked for, so it fails even with `showsAfter: 0`.
it.each<[string, Course, string[]]>([
  ['succeeds', {}, ['done at 0']],
  ['was never sent', { answer: asUnsent(new Error()), showsAfter: 0 }, ['failed at 0']],
  ['is refused', { answer: no }, ['failed at 0']],
  ['is refused without errors', { answer: false }, ['failed at 0']],
  ['is refused, but shows in the backend', { answer: no, showsAfter: 0 }, ['done at 0']],
  ['is refused, but shows in the backend later', { answer: no, showsAfter: 8 }, ['failed at 0', 'done at 15']],
  ['has no answer, but shows in the backend', { answer: silence, showsAfter: 0 }, ['done at 0']],
  ['has no answer, and shows after 5 seconds', { answer: silence, showsAfter: 5 }, [unknown, 'done at 5']],
  ['has no answer, and shows after 25 seconds', { answer: silence, showsAfter: 25 }, [unknown, 'done at 30']],
  ['has no answer, and never shows', { answer: silence }, [unknown, 'failed at 30']],
  ['has no answer, while the backend is silent for 40 seconds', { answer: silence, isDeafFor: 40 }, [unknown, 'failed at 60']],
])('tells the passenger the outcome of a change that %s: $2', async (_, course, expected) => {
  const { service, make, told } = start();
  const isDone = make(course);
  // Holds before anything is awaited, since the try is recorded synchronously.
  expect(service.isPending('a card')).toBe(true);
  await vi.advanceTimersByTimeAsync(0);
  // Only a lost answer leaves the change pending. After a refusal it may still be under way, but
  // the row is no longer held back.
  expect(service.isPending('a card')).toBe(expected[0] === unknown);
  await vi.advanceTimersByTimeAsync(100_000);
  expect(told).toEqual(expected);
  // The promise tells only what was known after the first `look`. A change found at 15 seconds has
  // already resolved to false.
  expect(await isDone).toBe(expected[0] === 'done at 0');
  expect(service.isUnderWay('a card')).toBe(false);
});

it('tells that a refused change was made after all, if it has no message of its own for success', async () => {
  const { make, told } = start();
  await make({}, { done: undefined });
  // Refused at 0 and found at 5: the failure message has to be corrected, so a default text stands
  // in for the missing `done`. The first change has contradicted nothing and stays silent.
  await make({ answer: no, showsAfter: 5 }, { done: undefined });
  await vi.advanceTimersByTimeAsync(5000);
  expect(told).toEqual(['failed at 0', 'errors.doneAfterAll at 5']);
});

it('compares with the state before the first try, and sends nothing if that can’t be loaded', async () => {
  const { make, told } = start();
  const cards = ['old'];
  // Returns a copy; with the array itself, a card that is pushed later would also appear in the
  // former state.
  const note = vi.fn(async () => [...cards]);
  const look = async (former: string[]) => cards.some((card) => !former.includes(card));
  await make({ answer: silence }, { note, look });
  cards.push('new');
  // The second try reuses the first one's `['old']`, so 'new' counts as added and the refusal
  // turns into 'done'. A fresh `note` would already contain 'new', and `look` would find nothing.
  await make({ answer: no }, { note, look });
  const send = vi.fn();
  await make({}, { what: 'another card', note: async () => Promise.reject(new Error('No answer')), look, send });
  expect([told, send.mock.calls.length]).toEqual([[unknown, 'done at 0', 'failed at 0'], 0]);
});

it('sends a second try, whose success replaces the first one’s failure message', async () => {
  const { make } = start();
  const toasts = vi.spyOn(TestBed.inject(ToasterService), 'enabled');
  const note = vi.fn(async () => 1).mockRejectedValueOnce(new Error('No answer'));
  const failed = { content: 'failed', priority: 2 };
  // Both begin before the first `note` has failed. The second try then calls `note` itself, gets 1
  // and is sent. As a repeated try, it takes over priority 2 from `failed`, so that its toast
  // replaces the failure.
  await Promise.all([make({}, { note, failed }), make({}, { note, failed })]);
  expect(toasts.mock.calls).toEqual([[failed], [{ content: 'done', priority: 2 }]]);
});

it.each([true, false])('logs the error of a change unless it is secret (secret: %s)', async (isSecret) => {
  const { make } = start();
  await make({ answer: no }, { isSecret });
  expect(vi.mocked(console.error).mock.calls).toEqual(isSecret ? [] : [[no]]);
});

it('looks for the outcome of a change as soon as the connection returns', async () => {
  const { make, told } = start();
  await make({ answer: silence, showsAfter: 2 });
  await vi.advanceTimersByTimeAsync(2000);
  // The next call by timer would come at 5 seconds; the event brings it forward to 2.
  window.dispatchEvent(new Event('online'));
  await vi.advanceTimersByTimeAsync(0);
  expect(told).toEqual([unknown, 'done at 2']);
});

it('keeps following an earlier try if the latest one was never sent', async () => {
  const { make, told } = start();
  await make({ answer: silence, showsAfter: 8 });
  // The unsent try is now the latest one, so it takes over the looking: nothing at 0 and 5, found
  // at 15. Without an earlier try, it would have ended at 'failed at 0'.
  await make({ answer: asUnsent(new Error()), showsAfter: 8 });
  await vi.advanceTimersByTimeAsync(100_000);
  expect(told).toEqual([unknown, 'failed at 0', 'done at 15']);
});

it.each<[string, (given: ReturnType<typeof start>) => void]>([
  ['the next passenger on the phone', ({ user }) => user.set(aUser({ id: 'next' }))],
  ['a passenger who has changed the network', ({ network }) => network.set(aNetwork({ id: 'another' }))],
])('doesn’t tell the outcome of a change to %s', async (_, leave) => {
  const given = start();
  await given.make({ answer: silence, showsAfter: 5 });
  // The passenger or network changes during `send`, so even a successful change returns false and
  // shows no toast. It concerns another card, which leaves the first change as the latest of its
  // kind; that one falls silent because it is no longer its owner's.
  expect(await given.make({}, { what: 'another card', send: async () => leave(given) })).toBe(false);
  await vi.advanceTimersByTimeAsync(100_000);
  expect(given.told).toEqual([unknown]);
});
