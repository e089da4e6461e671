import { TestBed } from '@angular/core/testing';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { UserService } from '@core/identity/user/user.service';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { JackpotPaymentService } from '@core/payment/wallet/jackpot-payment.service';
import type { ProductVariant } from '@core/shop/catalogue/product';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { DirectPurchaseService } from './direct-purchase.service';

const ride = { id: 'ride', product: { customFields: { autoActivation: false } } } as ProductVariant;
const paid = (id: string) => ({ id, state: 'PaymentSettled' });

function setUp({ createOrderAndPay = vi.fn(), getOrders = vi.fn(), users = {} }) {
  const setState = vi.fn(async () => null);
  const fakes = [
    [OrdersFetchService, { createOrderAndPay }],
    [UserService, { getOrders, getReady: vi.fn(), ...users }],
    [UserRecordService, { getId: () => 'ana' }],
    [NetworkService, { current: () => ({ id: 'ostrel' }) }],
    [ShopsService, { getShopId: () => 'vendure:ostrel' }],
    [OrderService, { setState }],
    [CbPaymentService, { loadCards: async () => [{}] }],
    [JackpotPaymentService, { isJackpotActivated: async () => [{}] }],
  ].map(([provide, useValue]) => ({ provide, useValue }));
  TestBed.configureTestingModule({ providers: [DirectPurchaseService, ...fakes] });
  return { purchases: TestBed.inject(DirectPurchaseService), setState };
}

it.each([
  ['an order that is new and paid', [paid('old'), paid('new')], 'new'],
  ['no other order than before', [paid('old')], null],
  ['a new order that is not paid', [paid('old'), { id: 'cart', state: 'AddingItems' }], null],
  ['no answer either', undefined, undefined],
])('when the answer gets lost, the shop is asked: %s', async (_, orders, outcome) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const getOrders = vi.fn(async () => orders && { items: orders }).mockResolvedValueOnce({ items: [paid('old')] });
  const createOrderAndPay = vi.fn(async () => Promise.reject(new Error('lost')));
  const { purchases, setState } = setUp({ getOrders, createOrderAndPay });
  expect(await purchases.buy(ride, 2, 'wallet')).toBe(outcome);
  expect([createOrderAndPay.mock.calls.length, setState.mock.calls.length]).toEqual([1, 0]);
});

it('is paid once the shop has said so, whatever comes of the cart', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const createOrderAndPay = vi.fn(async () => ({ data: { createOrderAndPay: { order: paid('new') } } }));
  const { purchases, setState } = setUp({ createOrderAndPay });
  setState.mockRejectedValue(new Error('Not now'));
  expect(await purchases.buy(ride, 1, 'post-payment')).toBe('new');
});

it.each([
  ['is full', async () => ({ walletBalance: 500 }), { balance: 500, hasWallet: true }],
  ['holds too little', async () => ({ walletBalance: 100 }), { balance: 100, hasWallet: false }],
  ["can't be asked", () => Promise.reject(new Error('Not now')), { hasWallet: false }],
])('knows the cards when the wallet %s', async (_, getUserWalletBalance, wallet) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { purchases } = setUp({ users: { getUserWalletBalance } });
  expect(await purchases.loadMeans(160)).toEqual({ hasCard: true, ...wallet });
});
