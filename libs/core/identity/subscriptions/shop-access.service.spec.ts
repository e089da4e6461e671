/*
 * Tests the check before a purchase against fakes of the services around it. The variables
 * isConnected, state and autoSubscription describe the passenger and the network, and the fakes
 * read them at each call, so a test can change them in the middle of a purchase. Each test calls
 * buy, then looks at its answer and at the last toast. Timers are fake because the check waits for
 * services that subscribe passengers by themselves.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { aService } from '@core/foundation/network/network.fixture';
import { NetworkService } from '@core/foundation/network/network.service';
import { aUser } from '@core/foundation/passenger/user-state.fixture';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { ShopAccessService } from './shop-access.service';

const { ENABLED, DISABLED, IN_CHECK, IN_PROGRESS, BLOCKED, SUSPENDED } = ServiceSubscriptionState;
const service = { id: 'aubrane:covoit' };
/**
 * The service is injected at the time of the call, after beforeEach has configured the providers
 * of the test.
 */
const buy = () => TestBed.inject(ShopAccessService).ask({ id: 'ticket' }, service);

/**
 * Needs no content, as the test compares the class itself and never renders it.
 */
@Component({ template: '' })
class ActivationComponent {}

/**
 * Changed by the tests, and set back to a connected passenger without a subscription before each
 * one.
 */
let isConnected: boolean;
let state: ServiceSubscriptionState | undefined;
let autoSubscription: boolean;
const toast = vi.fn<(toast: Toast) => void>();
const openCredentials = vi.fn();
/**
 * Does nothing unless a test gives it an effect, so a reload by itself doesn't change the state.
 */
const getServiceSubscription = vi.fn();
const modals = { closeAll: vi.fn(), ask: vi.fn() };

beforeEach(() => {
  // Has to come before the purchase starts, so that its timeout is created on the fake clock.
  vi.useFakeTimers();
  [isConnected, state, autoSubscription] = [true, undefined, false];
  // The mocks are shared by all tests. A reset removes their calls and also the behaviour that a
  // former test gave them.
  for (const mock of [toast, openCredentials, getServiceSubscription, modals.closeAll, modals.ask]) mock.mockReset();
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      { provide: AnalyticsService, useValue: { sendEvent: async () => undefined } },
      { provide: ToasterService, useValue: { enabled: toast } },
      { provide: ModalService, useValue: modals },
      { provide: AuthService, useValue: { openCredentials } },
      {
        provide: NetworkService,
        useValue: { getService: (id) => aService(id, { autoSubscription }) } satisfies Partial<NetworkService>,
      },
      {
        provide: UserService,
        useValue: {
          // These are functions over the variables and not copied values, so the check sees a
          // change made while a sheet is open.
          isConnected: () => isConnected,
          getReady: async () => aUser(),
          getServiceSubscriptionState: () => state,
          getServiceSubscription,
        } satisfies Partial<UserService>,
      },
    ],
  });
});
// Gives the real clock back, so fake time doesn't leak out of a test.
afterEach(() => vi.useRealTimers());

// Covers each state and also its absence, which is refused like DISABLED. The last column is the
// end of the toast's key, or null if no toast is expected.
it.each([
  [ENABLED, true, null],
  [undefined, false, 'activationMandatory'],
  [DISABLED, false, 'activationMandatory'],
  [IN_CHECK, false, 'pendingVerif'],
  [IN_PROGRESS, false, 'pendingVerif'],
  [BLOCKED, false, 'bannedVerif'],
  [SUSPENDED, false, 'suspendedVerif'],
])('allows a purchase with the subscription %s: %s', async (subscribed, isAllowed, reason) => {
  state = subscribed;
  expect(await buy()).toBe(isAllowed);
  // With ENABLED there was no toast, so lastCall is undefined and so is the expected content.
  expect(toast.mock.lastCall?.[0].content).toBe(reason ? `quenvo.core.mobility.${reason}` : undefined);
});

it('asks a visitor to sign in before a purchase, and then allows it', async () => {
  isConnected = false;
  state = ENABLED;
  // The mocked sheet closes without a sign-in here, so the second check of the connection refuses
  // the purchase.
  expect(await buy()).toBe(false);
  expect(toast.mock.lastCall?.[0].content).toBe('quenvo.core.mobility.connectionMandatory');
  // Imitates a successful sign-in: the connection changes while openCredentials is awaited, and
  // the same call to ask goes on.
  openCredentials.mockImplementation(async () => void (isConnected = true));
  expect(await buy()).toBe(true);
});

it('waits two seconds for the subscription to a service that subscribes every passenger', async () => {
  autoSubscription = true;
  getServiceSubscription.mockImplementation(async () => void (state = ENABLED));
  // Not awaited yet, because the answer depends on a timer that moves only when the test advances
  // it.
  const answer = buy();
  // One millisecond before the end of the wait the subscriptions must not have been loaded; the
  // next millisecond triggers the load.
  await vi.advanceTimersByTimeAsync(1999);
  expect(getServiceSubscription).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(await answer).toBe(true);
  expect(toast).not.toHaveBeenCalled();
});

it('shows an error if the subscriptions can’t be loaded', async () => {
  // The service logs the failure, which would clutter the output of the tests.
  vi.spyOn(console, 'error').mockReturnValue();
  autoSubscription = true;
  getServiceSubscription.mockRejectedValue(new Error('offline'));
  const answer = buy();
  // The wait has to pass first, since the failing load starts only after it.
  await vi.advanceTimersByTimeAsync(2000);
  expect(await answer).toBe(false);
  expect(toast.mock.lastCall?.[0].content).toBe('errors.errorGraphQL');
});

it('opens the activation of the service’s module, and then allows the purchase only with an active subscription', async () => {
  const slot = { [SharedComponentSlot.SERVICE_ACTIVATION_MODAL_COMPONENT]: ActivationComponent };
  const modules = TestBed.inject(SharedComponentService);
  // The module is registered as covoit, while the purchase names aubrane:covoit. The lookup
  // therefore has to match the two.
  modules.addSharedComponentConfig({ serviceId: 'covoit', sourceId: null, availableComponents: slot });
  // The sheet reports success but the state stays undefined, so the purchase is refused: the state
  // counts, not the answer of the sheet.
  modals.ask.mockResolvedValue({ success: true });
  expect(await buy()).toBe(false);
  modals.ask.mockImplementation(async () => void (state = ENABLED));
  expect(await buy()).toBe(true);
  const [sheet, given] = modals.ask.mock.lastCall!;
  // The sheet loads its component on demand, and it must be the very class that the module
  // registered.
  expect(await sheet.load()).toBe(ActivationComponent);
  // The route is the router's current one, which is the root as the test never navigates.
  expect(given).toEqual({ service, withFooter: true, onSuccessRoute: '/' });
  // The subscription is active now, so this third purchase opens no sheet and the count stays at
  // two.
  await buy();
  expect(modals.ask).toHaveBeenCalledTimes(2);
});
