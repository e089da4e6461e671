/*
 * Checks how `PaymentService` picks the current payment method and when it reports the choice as
 * complete. `setUp` swaps the services behind each method for fakes, creates the service and
 * records what its completion stream emits. The tests then select a method directly, or let the
 * shop's codes and the configured default decide, and read the resulting signals.
 */
import { signal, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NetworksFetchService } from '@core/api/networks/networks-fetch.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { provideUser } from '@core/foundation/passenger/user-state.fixture';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { CbService } from '@core/payment/card/cb.service';
import { ApplePaymentService, GooglePaymentService } from '@core/payment/device-pay/device-payment.service';
import { DebitPaymentService } from '@core/payment/direct-debit/debit-payment.service';
import * as mobileMoney from '@core/payment/mobile-money/mobile-money-payment.service';
import { JackpotService } from '@core/payment/wallet/jackpot.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { Subject } from 'rxjs';
import { PaymentService } from './payment.service';

/** A payment method. Without a step, it is complete as soon as it is selected. */
const aMethod = (hasStep: boolean, isAccessible = true) => {
  const actionsCompleted = new Subject<true>();
  // With a step there is no notifier, so the optional call in `selectPaymentMethod` does nothing,
  // and a test must emit through `actionsCompleted` itself.
  const notifyActionCompleted = hasStep ? undefined : () => actionsCompleted.next(true);
  const CONFIG = { actionsCompleted, notifyActionCompleted, selectionSteps: hasStep ? [async () => class {}] : [] };
  return { CONFIG: { ...CONFIG, isAccessible: async () => isAccessible } };
};

function setUp(codes: string[], { usual = 'CB', cards = [] as unknown[], canUseNewCard = true } = {}) {
  const card = aMethod(true);
  // Only "stripe" is marked as a bank card; the other codes have a null type.
  const items = codes.map((code) => ({ id: code, code, enabled: true, customFields: { type: code === 'stripe' ? 'CB' : null } }));
  const fakes: [Type<unknown>, object][] = [
    [CbPaymentService, card],
    [JackpotService, aMethod(false)],
    [DebitPaymentService, aMethod(true)],
    [mobileMoney.WavePaymentService, aMethod(false)],
    [mobileMoney.OrangeMoneyPaymentService, aMethod(false)],
    [mobileMoney.MaxitPaymentService, aMethod(false)],
    [ApplePaymentService, aMethod(false, false)],
    [GooglePaymentService, aMethod(false)],
    [CbService, { cards: signal(cards), canUseNewCard: signal(canUseNewCard) }],
    [ConfigService, { getConfig: () => usual }],
    [ShopsService, { getShopId: () => 'vendure:ostrel' }],
    [NetworksFetchService, { getPaymentMethodsAvailable: async () => ({ data: { shop: { paymentMethods: { items } } } }) }],
  ];
  // Must come before the injection below, because `PaymentService` reads each `CONFIG` while it is
  // being constructed.
  TestBed.configureTestingModule({
    providers: [...provideUser(), provideNetwork(), ...fakes.map(([provide, useValue]) => ({ provide, useValue }))],
  });
  const service = TestBed.inject(PaymentService);
  const completed = vi.fn();
  // Subscribes before any selection: a `Subject` doesn't replay, and a method without steps emits
  // during `selectPaymentMethod` itself.
  service.$currentActionCompletionStatus.subscribe(completed);
  return { service, completed, card };
}

it('completes the choice of a payment method at once, or after its question is answered', () => {
  const { service, completed, card } = setUp([]);
  service.selectPaymentMethod('CB');
  expect([service.$currentStepComponent(), completed.mock.calls]).toEqual([expect.any(Function), []]);
  card.CONFIG.actionsCompleted.next(true);
  expect(completed).toHaveBeenCalledTimes(1);
  service.selectPaymentMethod('wave');
  expect([service.$currentStepComponent(), completed.mock.calls]).toEqual([undefined, [[true], [true]]]);
});

// In the second case the shop takes only "wave", so the default "wallet" gives way to "CB",
// although the shop doesn't list a card either.
it.each([
  [['stripe', 'wallet', 'post-payment'], 'wallet', 'wallet'],
  [['wave'], 'wallet', 'CB'],
])('selects the first payment method of a shop with %j and the default "%s": "%s"', async (codes, usual, key) => {
  // Until the shop's methods are loaded, the configured default stands. The second case would
  // therefore still read "wallet" if it didn't wait.
  const { service } = setUp(codes, { usual });
  TestBed.tick();
  await vi.waitFor(() => expect(service.available.state()).toBe('loaded'));
  expect(service.$currentPaymentMethod()).toBe(key);
});

// Both wallets are offered, but the fake Apple Pay isn't accessible, so only "google-pay" gets
// selected. Its fake does have a notifier; nothing is emitted because the selection passes
// `notify` as false.
it("selects the phone's own wallet if it is accessible, without reporting a choice", async () => {
  const { service, completed } = setUp(['stripe', 'apple-pay', 'google-pay']);
  await service.checkPaymentMethodsSelected();
  expect(service.$currentPaymentMethod()).toBe('google-pay');
  expect(completed).not.toHaveBeenCalled();
});

// The last column holds the card selector's flag, then the alternative flow's. One saved card
// turns only the second off, whereas another method or a ban on new cards turns off both.
it.each([
  [true, [], 'CB', [true, true]],
  [true, ['a card'], 'CB', [true, false]],
  [true, [], 'wallet', [false, false]],
  [false, [], 'CB', [false, false]],
] as const)('offers an unsaved card (allowed: %s, saved: %j, method: "%s"): $3', (canUseNewCard, cards, key, flows) => {
  // Copies the list because `as const` makes it readonly, which `setUp` doesn't accept.
  const { service } = setUp([], { cards: [...cards], canUseNewCard });
  service.selectPaymentMethod(key);
  expect([service.canUseNewCardPaymentFlowCbSelector$(), service.canUseAlternativePaymentFlow$()]).toEqual(flows);
});
