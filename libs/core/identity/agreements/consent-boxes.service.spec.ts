/*
 * Checks how ConsentBoxesService reconciles taps, recorded answers and lists that arrive late.
 * UserService is replaced by a single createConsent mock, whose outcome and timing each test sets
 * for itself. Before each test, "news" is recorded as accepted and "sms" has no answer. The
 * passenger is a signal, so that a test can switch to another one halfway through a change.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { asUnsent } from '@core/api/is-answer';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import type { UserState } from '@core/foundation/passenger/user-state';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import type { Agreement } from './agreement';
import { ConsentBoxesService } from './consent-boxes.service';

const createConsent = vi.fn<UserService['createConsent']>();
const answer = (consent: boolean, createdAt = '2027-01-01T08:00:00Z') => ({ consent, createdAt }) as Consent;
const recorded = (consent: boolean) => answer(consent, new Date().toISOString());
/**
 * Without consent, lastConsent is null. fill then skips the agreement, and its id is missing from
 * values().
 */
const agreement = (id: string, consent?: boolean) =>
  ({ id, lastConsent: consent === undefined ? null : answer(consent) }) as Agreement;
const news = agreement('news', true);
const passenger = signal<UserState | null>(null);
type Consent = NonNullable<Agreement['lastConsent']>;
let boxes: ConsentBoxesService;

beforeEach(() => {
  // The mock is shared by all tests, so calls and results of the previous one have to go.
  createConsent.mockReset();
  passenger.set(aUser());
  TestBed.configureTestingModule({
    providers: [
      ConsentBoxesService,
      provideTranslateService(),
      provideNetwork(),
      provideUser(passenger),
      { provide: UserService, useValue: { createConsent } satisfies Partial<UserService> },
    ],
  });
  boxes = TestBed.inject(ConsentBoxesService);
  boxes.fill([news, agreement('sms')]);
});

it('ticks a consent at once, and resets it if it couldn’t be saved', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  createConsent.mockRejectedValue(asUnsent(new Error('offline')));
  boxes.turn(news);
  boxes.fill([news, agreement('sms')]); // the answer to a request from before the tap
  // The tap is laid over the recorded answer until the change has failed. Then it is removed, and
  // the recorded true shows again.
  expect(boxes.values()).toEqual({ news: false });
  await vi.waitFor(() => expect(boxes.values()).toEqual({ news: true }));
  const toast = await firstValueFrom(TestBed.inject(ToasterService).getState());
  expect(toast?.content).toBe('account.agreements.changeKO');
});

it('ignores a list of consents that is older than the last tap', async () => {
  createConsent.mockResolvedValue();
  boxes.turn(news);
  // The text must match the one that turn passes as "what".
  await vi.waitFor(() => expect(TestBed.inject(ChangesService).isUnderWay('answer to news')).toBe(false));
  // This list still has the answer of 2027-01-01T08:00:00Z. The tap's answer is dated at least 1
  // ms later, so it stays.
  boxes.fill([news]);
  expect(boxes.values()).toEqual({ news: false });
  boxes.fill([{ ...news, lastConsent: recorded(true) }]); // answered on another phone
  expect(boxes.values()).toEqual({ news: true });
});

it('saves the answers of several quick taps in their order', async () => {
  const answers: (() => void)[] = [];
  createConsent.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  // Each tap reverses the shown value, which starts as true: false, true, false.
  [news, news, news].forEach((one) => boxes.turn(one));
  for (const count of [1, 2, 3]) {
    // The next call appears only once the one before is resolved. The box stays false even after
    // the second answer, true, is recorded, since the last tap still covers it.
    await vi.waitFor(() => expect(answers).toHaveLength(count));
    expect(boxes.values()['news']).toBe(false);
    answers[count - 1]();
  }
  expect(createConsent.mock.calls).toEqual([
    ['news', false],
    ['news', true],
    ['news', false],
  ]);
});

it('neither saves nor shows a pending consent after a change of passenger', async () => {
  let finish!: () => void;
  createConsent.mockImplementation(() => new Promise((resolve) => (finish = resolve)));
  boxes.turn(news);
  // Waits its turn behind "news", whose request is still open.
  boxes.turn(agreement('sms'));
  await vi.waitFor(() => expect(createConsent).toHaveBeenCalledOnce());
  passenger.set(aUser({ id: 'watched' }));
  finish();
  // A timer fires after the promise callbacks that are already due, so a call for "sms" would show
  // up in the count.
  await new Promise((resolve) => setTimeout(resolve));
  expect([createConsent.mock.calls.length, boxes.values()]).toEqual([1, {}]);
});
