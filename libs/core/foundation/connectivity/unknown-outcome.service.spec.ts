/*
 * Checks which message a failed change gives, and how often the service then looks for that
 * change. `start` replaces the clock, the toaster and the session, and returns the handles with
 * which a test steers them.
 */
import { TestBed } from '@angular/core/testing';
import { asUnsent } from '@core/api/is-answer';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UnknownOutcomeService } from './unknown-outcome.service';

const start = () => {
  vi.useFakeTimers();
  // Rejects by default, so the tests also show that a failed look doesn't end the series.
  const [enabled, reload] = [vi.fn(), vi.fn().mockRejectedValue(new Error('No connection'))];
  let session = 1;
  // Keeps the session number of the moment it is called, so that a later `signOut` turns the check
  // false.
  const followSession = () =>
    (
      (own) => () =>
        own === session
    )(session);
  TestBed.configureTestingModule({
    providers: [
      { provide: ToasterService, useValue: { enabled } },
      { provide: TokenStoreService, useValue: { followSession } },
    ],
  });
  const tell = (error: Error) => TestBed.inject(UnknownOutcomeService).tell(error, { content: 'failed' }, reload);
  return { tell, enabled, reload, signOut: () => session++ };
};
afterEach(() => vi.useRealTimers());

it('calls a change failed only when that is certain', async () => {
  const { tell, enabled, reload } = start();
  const refused = Object.assign(new Error(), { name: 'CombinedGraphQLErrors' });
  for (const error of [refused, asUnsent(new Error()), new Error('lost')]) tell(error);
  // Even the first look waits for a timer, of 0 ms, so the fake clock must run once.
  await vi.advanceTimersByTimeAsync(0);
  expect(enabled.mock.calls.map(([{ content }]) => content)).toEqual(['failed', 'failed', 'errors.unknownOutcome']);
  expect(reload).toHaveBeenCalledOnce();
});

it('looks again for a lost change until it may show, but not for the next passenger', async () => {
  const { tell, reload, signOut } = start();
  tell(new Error('lost'));
  await vi.advanceTimersByTimeAsync(6000);
  // The looks at 0 and 5000 ms have run; the one at 20,000 ms is still to come.
  expect(reload).toHaveBeenCalledTimes(2);
  window.dispatchEvent(new Event('online'));
  await vi.advanceTimersByTimeAsync(0);
  expect(reload).toHaveBeenCalledTimes(3);
  signOut();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(reload).toHaveBeenCalledTimes(3);
});

it('looks no further once it has found the change', async () => {
  const { tell, reload } = start();
  // Misses the change at 0 ms and finds it at 5000 ms, which cancels the look at 20,000 ms.
  reload.mockResolvedValueOnce(false).mockResolvedValue(true);
  tell(new Error('lost'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(reload).toHaveBeenCalledTimes(2);
});
