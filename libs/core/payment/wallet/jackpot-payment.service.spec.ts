/*
 * Checks what a top-up and a transfer report through `end`, with the shop, the card provider and
 * the sending of payments replaced by fakes. `setUp` builds the service on them, and each test
 * passes in the answers its case depends on. A top-up's outcome comes from the real `readAttempt`,
 * or from `fateOf` if sending throws. The top-up cases also count the orders created, which tells
 * a failure before the order from one after it.
 */
import { TestBed } from '@angular/core/testing';
import { fateOf } from '@core/api/is-answer';
import { JackpotsFetchService } from '@core/api/jackpots/jackpots-fetch.service';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { provideUser } from '@core/foundation/passenger/user-state.fixture';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import { CardProviderService } from '@core/payment/card/card-provider.service';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { HoldingsService } from '@core/payment/outcome/holdings.service';
import { PaymentNewsService } from '@core/payment/outcome/payment-news.service';
import { PaymentSendingService, type Attempt } from '@core/payment/sending/payment-sending.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { JackpotPaymentService } from './jackpot-payment.service';

const card = { id: 'visa', psp: 'STRIPE', meta: { id: 'pm_visa' } } as unknown as PaymentCard;
const sheet = { hold: () => undefined, isOpen: () => true, closed: new Promise<void>(() => undefined) };

/** Replaces the sending of payments: `end` is called with what `send` returns, and nobody asks the shop. */
function setUp(jackpots: object, isConfirmed = false, payments: object[] = []) {
  const created = vi.fn(async () => ({ data: { createOrderAndPay: { order: { id: 'new', payments } } } }));
  // A rejected `send` becomes what `fateOf` makes of its error, so a top-up without a product ends
  // as 'unsent'. The wish, the sheet and `confirm` are left aside.
  const pay = async ({ send, end }: Attempt) => end(await send().catch((error: unknown) => fateOf(error) as never));
  const fakes = [
    [JackpotsFetchService, jackpots],
    [OrdersFetchService, { createOrderAndPay: created }],
    [PaymentSendingService, { pay }],
    [HoldingsService, {}],
    [PaymentNewsService, {}],
    [ShopsService, { getShopId: () => 'vendure:ostrel' }],
    [CardProviderService, { confirmOrder: async () => isConfirmed }],
    [CbPaymentService, {}],
    [ModalService, {}],
  ].map(([provide, useValue]) => ({ provide, useValue }));
  TestBed.configureTestingModule({ providers: [...provideUser(), provideNetwork(), ...fakes] });
  return { wallet: TestBed.inject(JackpotPaymentService), created };
}

/**
 * Has the nesting that `getJackpotProductId` walks: first shop, first item, first variant. With
 * `{}` instead, it throws before an order is created.
 */
const product = { network: { shops: [{ products: { items: [{ variants: [{ id: 'top-up' }] }] } }] } };

// Columns: name, answer to the product query, result of `confirmOrder`, expected outcome, expected
// number of orders, and the payment in the created order.
it.each<[string, object, boolean, boolean | string | undefined, number, object?]>([
  ['is confirmed', { data: product }, true, true, 1],
  ['the bank hasn’t confirmed', { data: product }, false, undefined, 1, { state: 'Authorized' }],
  ['the card provider refuses', { data: product }, false, false, 1, { metadata: { public: { clientSecret: 'secret' } } }],
  ['the shop has declined', { data: product }, false, false, 1, { state: 'Declined' }],
  ['the shop doesn’t offer', {}, true, 'unsent', 0],
])('reports the outcome of a top-up that %s', async (_, answer, isConfirmed, outcome, count, payment = {}) => {
  const { wallet, created } = setUp({ getNetworkJackpot: async () => answer }, isConfirmed, [payment]);
  const end = vi.fn();
  await wallet.creditJackpot(sheet, end, 19.99, card);
  // The nested arrays also prove that `end` is called exactly once.
  expect([end.mock.calls, created.mock.calls.length]).toEqual([[[outcome]], count]);
});

// Without an answer, `send` resolves to undefined and so does the outcome: unknown, not refused.
it.each(['SUCCESS', 'INSUFFICIENT_BALANCE', undefined])('reports the shop’s answer to a transfer: %s', async (state) => {
  const { wallet } = setUp({ transferWallet: async () => state });
  const end = vi.fn();
  await wallet.transferCredit(sheet, end, { amount: 5, receiver: 'noe@example.org', isByEmail: true });
  expect(end.mock.calls).toEqual([[state]]);
});
