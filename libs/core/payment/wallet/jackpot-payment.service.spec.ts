import { TestBed } from '@angular/core/testing';
import { JackpotsFetchService } from '@core/api/jackpots/jackpots-fetch.service';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { WalletTransferState } from '@core/api/schema.generated';
import { ModalService } from '@core/foundation/modals/modal.service';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { provideUser } from '@core/foundation/passenger/user-state.fixture';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import { CardProviderService } from '@core/payment/card/card-provider.service';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { PendingPaymentService } from '@core/payment/checkout/pending-payment.service';
import { NewOrdersService } from '@core/shop/order/new-orders.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { JackpotPaymentService } from './jackpot-payment.service';

const card = { id: 'visa', psp: 'STRIPE', meta: { id: 'pm_visa' } } as unknown as PaymentCard;
const lost = () => Promise.reject(new Error('lost'));

interface Scene {
  jackpots?: object;
  createOrderAndPay?: () => Promise<unknown>;
  isConfirmed?: boolean;
  /** What the shop says of the order afterwards. */
  ask?: () => Promise<boolean | undefined>;
  findNew?: () => Promise<unknown>;
}

function setUp({ jackpots, createOrderAndPay, isConfirmed = false, ask, findNew }: Scene) {
  const product = { network: { shops: [{ products: { items: [{ variants: [{ id: 'top-up' }] }] } }] } };
  const fakes = [
    [JackpotsFetchService, { getNetworkJackpot: async () => ({ data: product }), ...jackpots }],
    [OrdersFetchService, { createOrderAndPay }],
    [NewOrdersService, { watch: async () => findNew }],
    [PendingPaymentService, { ask }],
    [ShopsService, { getShopId: () => 'vendure:ostrel' }],
    [CardProviderService, { confirmOrder: async () => isConfirmed }],
    [CbPaymentService, {}],
    [ModalService, {}],
  ].map(([provide, useValue]) => ({ provide, useValue }));
  TestBed.configureTestingModule({ providers: [...provideUser(), provideNetwork(), ...fakes] });
  vi.spyOn(console, 'error').mockReturnValue();
  vi.useFakeTimers();
  return TestBed.inject(JackpotPaymentService);
}

async function settle<T>(answer: Promise<T>): Promise<T> {
  await vi.runAllTimersAsync();
  return answer;
}

afterEach(() => vi.useRealTimers());

const createOrderAndPay = async () => ({ data: { createOrderAndPay: { order: { id: 'new', payments: [] } } } });
const isThere = async () => [{ id: 'new' }];

it.each<[string, Scene, boolean | undefined]>([
  ['is confirmed', { createOrderAndPay, isConfirmed: true }, true],
  ['is refused', { createOrderAndPay, ask: async () => false }, false],
  ['is paid, but the bank’s yes gets lost', { createOrderAndPay, ask: async () => true }, true],
  ['is paid, but the answer gets lost', { createOrderAndPay: lost, findNew: isThere, ask: async () => true }, true],
  ['never arrives', { createOrderAndPay: lost, findNew: async () => [] }, false],
  ['may be paid or not', { createOrderAndPay: lost, findNew: lost }, undefined],
])('a top-up that %s', async (_, scene, outcome) => {
  expect(await settle(setUp(scene).creditJackpot(19.99, card))).toBe(outcome);
});

const sent = (...ids: string[]) => ({
  data: { me: { walletOperations: { operations: ids.map((id) => ({ id, type: 'TRANSFER_DEBIT' })) } } },
});

it.each([
  ['is there although the answer got lost', async () => sent('old', 'new'), WalletTransferState.SUCCESS],
  ['never arrived', async () => sent('old'), null],
  ['may be there or not', lost, undefined],
])('a transfer that %s', async (_, getJackpotAfter, outcome) => {
  const getJackpot = vi.fn<() => Promise<unknown>>(getJackpotAfter).mockResolvedValueOnce(sent('old'));
  const wallet = setUp({ jackpots: { getJackpot, transferWallet: lost } });
  expect(await settle(wallet.transferCredit(5, 'noe@example.org', true))).toBe(outcome);
});
