/*
 * Checks the purchase without a cart against fakes, so no request leaves the test. Each test has
 * setUp build the service around the answers it needs, then looks at the result: the arguments of
 * the final callback for a purchase, or the means of payment for a price. The failures played
 * through are a cart update after the payment and a wallet that doesn't load; neither may spoil
 * the rest of the result.
 */
import { TestBed } from '@angular/core/testing';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { UserService } from '@core/identity/user/user.service';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { JackpotPaymentService } from '@core/payment/wallet/jackpot-payment.service';
import { PaymentSendingService, type Attempt } from '@core/payment/sending/payment-sending.service';
import type { ProductVariant } from '@core/shop/catalogue/product';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { DirectPurchaseService } from './direct-purchase.service';

/**
 * With autoActivation false, the new order itself goes to setState. With true, the service would
 * ask for the active order instead.
 */
const ride = { id: 'ride', product: { customFields: { autoActivation: false } } } as ProductVariant;
const paid = (id: string) => ({ id, state: 'PaymentSettled' });

/** Stands in for `PaymentSendingService.pay`: reports the answer to the request as the outcome. */
const pay = async ({ send, end }: Attempt) => end(await send());

/**
 * What a test passes as users is laid over getReady, so it names just the calls that it needs.
 */
function setUp({ createOrderAndPay = vi.fn(), users = {} }) {
  const setState = vi.fn(async () => null);
  const fakes = [
    [OrdersFetchService, { createOrderAndPay }],
    [UserService, { getReady: vi.fn(), ...users }],
    [UserRecordService, { getId: () => 'ana' }],
    [NetworkService, { getId: () => 'ostrel' }],
    [ShopsService, { getShopId: () => 'vendure:ostrel' }],
    [OrderService, { setState }],
    [CbPaymentService, { loadCards: async () => [{}] }],
    [PaymentSendingService, { pay }],
    [JackpotPaymentService, { isJackpotActivated: async () => [{}] }],
  ].map(([provide, useValue]) => ({ provide, useValue }));
  TestBed.configureTestingModule({ providers: [DirectPurchaseService, ...fakes] });
  return { purchases: TestBed.inject(DirectPurchaseService), setState };
}

it('reports a paid purchase even if the cart can’t be updated afterwards', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const createOrderAndPay = vi.fn(async () => ({ data: { createOrderAndPay: { order: paid('new') } } }));
  const { purchases, setState } = setUp({ createOrderAndPay });
  // The cart update fails when the order already exists. Its error is caught apart from the
  // payment, so the callback still gets true and the id 'new'.
  setState.mockRejectedValue(new Error('Not now'));
  const end = vi.fn();
  const sheet = { hold: () => undefined, isOpen: () => true, closed: new Promise<void>(() => undefined) };
  await purchases.buy(sheet, end, { product: ride, quantity: 1, method: 'post-payment', service: { id: 'plume' } });
  expect(end.mock.calls).toEqual([[true, 'new']]);
});

// The price is 160 in each case: 500 covers it, 100 doesn't. In the last case balance is absent,
// since a failed request says nothing about the money.
it.each([
  ['has enough money', async () => ({ walletBalance: 500 }), { balance: 500, hasWallet: true }],
  ['holds too little', async () => ({ walletBalance: 100 }), { balance: 100, hasWallet: false }],
  ["can't be loaded", () => Promise.reject(new Error('Not now')), { hasWallet: false }],
])('finds the saved cards when the wallet %s', async (_, getUserWalletBalance, wallet) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { purchases } = setUp({ users: { getUserWalletBalance } });
  expect(await purchases.loadMeans(160)).toEqual({ hasCard: true, ...wallet });
});
