import { computed, inject, Service } from '@angular/core';
import { asUnsent } from '@core/api/is-answer';
import { JackpotsFetchService } from '@core/api/jackpots/jackpots-fetch.service';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { PaymentInputOriginEnum, PaymentServiceProvider, SortOrder, WalletTransferState } from '@core/api/schema.generated';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { providerIdOf } from '@core/payment/card/card-picture';
import { CardProviderService, readAttempt } from '@core/payment/card/card-provider.service';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { toPayment, type AddPaymentRequest, type PaidBy, type PaymentData } from '@core/payment/methods/payment-method';
import { HoldingsService } from '@core/payment/outcome/holdings.service';
import { PaymentNewsService } from '@core/payment/outcome/payment-news.service';
import { PaymentSendingService, type Attempt } from '@core/payment/sending/payment-sending.service';
import { KeptPaymentsService, type KeptPayment, type PaymentWish } from '@core/shop/order/kept-payments.service';
import type { Order } from '@core/shop/order/order';
import { ShopsService } from '@core/shop/order/shops.service';
import { toCents } from './amount';
import { JACKPOT_ACTIVATION } from './jackpot-activation.sheet';

/** The passenger's wallet in the network's shop: activates it, fills it, pays with it and sends money to other wallets. */
@Service()
export class JackpotPaymentService {
  private readonly jackpots = inject(JackpotsFetchService);
  private readonly orders = inject(OrdersFetchService);
  private readonly sending = inject(PaymentSendingService);
  private readonly holdings = inject(HoldingsService);
  private readonly news = inject(PaymentNewsService);
  private readonly kept = inject(KeptPaymentsService);
  private readonly shops = inject(ShopsService);
  private readonly networks = inject(NetworkService);
  private readonly record = inject(UserRecordService);
  private readonly provider = inject(CardProviderService);
  private readonly cardPayment = inject(CbPaymentService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  /** A top-up that the passenger still has to confirm with the bank. */
  readonly leftCredit = computed(() => this.kept.current().find(({ kind, state }) => kind === 'top-up' && state === 'waiting'));
  private readonly walletCard = perPassenger<(PaymentData & { isDefault: boolean }) | undefined>(() => undefined);

  /** Loads the cards that stand for the wallet: none before it is activated. Rejects if they can't be loaded. */
  async isJackpotActivated() {
    const isSameUser = this.record.followSession();
    const search = { psps: [PaymentServiceProvider.WALLET], shop: this.shops.getShopId() };
    const { data } = await this.jackpots.getWalletCard({ search });
    if (!data?.me) throw new Error('The answer holds no wallet');
    if (isSameUser()) this.walletCard.set(data.me.paymentCards[0]);
    return data.me.paymentCards;
  }

  async presentModalActivation(): Promise<void> {
    await this.modals.ask(JACKPOT_ACTIVATION);
  }

  /**
   * Activates the wallet; one that exists stays as it is. Calls `follow` once there is a wallet, even if the answer comes late.
   */
  async activation(follow: () => unknown): Promise<void> {
    const card = { label: 'Wallet card', shop: this.shops.getShopId() };
    await this.changes.make({
      what: 'wallet',
      send: async () => !!(await this.jackpots.createWalletPaymentCard({ card })).data?.createPaymentCardWallet,
      look: async () => (await this.isJackpotActivated()).length > 0,
      done: () => {
        this.toaster.enabled({ content: 'jackpot.activationSuccess' });
        return follow();
      },
      failed: { content: 'jackpot.notActivated' },
    });
  }

  /** Loads the balance and one page of operations, the latest first. Rejects if they can't be loaded. */
  async getJackpot(limit: number, offset: number) {
    const search = { shopAccount: this.shops.getShopId() };
    const { data } = await this.jackpots.getJackpot({ search, limit, offset, sort: { createdAt: SortOrder.DESC } });
    if (!data?.me) throw new Error('The answer holds no wallet');
    return data.me;
  }

  /** Kept for future editions; none uses it. */
  isJackpotDefaultPaymentMethod(): boolean {
    return !!this.walletCard()?.isDefault;
  }

  /** Kept for future editions; none uses it. */
  async setJackpotDefaultPaymentMethod(): Promise<void> {
    const card = this.walletCard();
    const id = card && providerIdOf(card);
    if (id) await this.cardPayment.makeDefault(id, async () => !!(await this.isJackpotActivated())[0]?.isDefault);
  }

  /** Returns the id of the product that is bought to fill the wallet. */
  async getJackpotProductId(): Promise<string> {
    const networkId = this.networks.getId();
    const options = { filter: { slug: { eq: this.getTopUpSlug() } } };
    const { data } = await this.jackpots.getNetworkJackpot({ networkId, options });
    const id = data?.network?.shops[0]?.products.items[0]?.variants[0]?.id;
    if (!id) throw new Error('The shop has no top-up');
    return id;
  }

  /**
   * Fills the wallet from a saved card, by an amount in major units. Returns false if the passenger can try again. Otherwise
   * calls `end` with whether the top-up is paid, or with undefined if that isn't known.
   */
  creditJackpot(sheet: Attempt['sheet'], end: Attempt['end'], amount: number, card: PaymentCard): Promise<boolean> {
    const confirm = async (paid: PaidBy) => readAttempt(await this.managePayment(paid, card), paid);
    return this.sending.pay({
      wish: { kind: 'top-up', amount: toCents(amount), subject: this.getTopUpSlug() },
      sheet,
      end,
      send: async () => {
        const productId = await this.getJackpotProductId().catch((error: unknown) => {
          throw asUnsent(error);
        });
        return confirm(await this.orderCredit(amount, card, productId));
      },
      confirm: async (id) => confirm(await this.holdings.findOrder(id)),
    });
  }

  /** Goes on with a top-up that the passenger still has to confirm with the bank. A message tells them whether it is paid. */
  async finishCredit({ kind, amount, subject }: KeptPayment, sheet: Attempt['sheet']): Promise<void> {
    const wish: PaymentWish = { kind, amount, subject };
    await this.sending.pay({
      wish,
      sheet,
      send: async () => false, // called if the shop has refused the top-up meanwhile: it isn't paid again
      confirm: async (id) => {
        const order = await this.holdings.findOrder(id);
        return readAttempt(await this.managePayment(order, undefined), order);
      },
      end: async (isPaid) => {
        if (isPaid !== undefined) this.news.tell(wish, isPaid ? 'paid' : 'refused');
      },
    });
  }

  /** Gives up a top-up that isn't confirmed yet. The shop can't cancel it, so the app only stops waiting. */
  async leaveCredit({ id }: KeptPayment): Promise<void> {
    await this.kept.forget(id);
    this.toaster.enabled({ content: 'jackpot.waiting.over', time: 8000 });
  }

  /**
   * Sends an amount in major units to another wallet. Returns false if the passenger can try again. Otherwise calls `end` with
   * the result, or with undefined if that isn't known.
   */
  transferCredit(
    sheet: Attempt['sheet'],
    end: (state: WalletTransferState | undefined) => Promise<unknown>,
    { amount, receiver, isByEmail }: { amount: number; receiver: string; isByEmail: boolean },
  ): Promise<boolean> {
    const to = isByEmail ? { receiverEmail: receiver } : { receiverId: receiver };
    const input = { amount: toCents(amount), shopAccount: this.shops.getShopId(), ...to };
    let state: WalletTransferState | undefined;
    return this.sending.pay({
      wish: { kind: 'transfer', amount: input.amount, subject: receiver },
      sheet,
      send: async () => {
        state = await this.jackpots.transferWallet({ input });
        return state && state === WalletTransferState.SUCCESS;
      },
      end: (isPaid) => end(isPaid ? WalletTransferState.SUCCESS : state),
    });
  }

  async addPaymentToOrder({ shopId, userId }: AddPaymentRequest) {
    return this.orders.addPaymentToOrder(toPayment(shopId, 'wallet', { userId, account: shopId, paymentId: 'paymentMeanId' }));
  }

  /** Confirms the last payment. Resolves to whether it is paid. */
  managePayment(order: PaidBy, data: PaymentData): Promise<boolean> {
    return this.provider.confirmOrder(order, data, true);
  }

  private async orderCredit(amount: number, card: PaymentCard, productVariantId: string): Promise<Order> {
    const paymentCardMetadata = { userId: this.record.getId(), paymentMethodId: providerIdOf(card), withPaymentIntent: true };
    const { data } = await this.orders.createOrderAndPay({
      items: [{ date: new Date().toISOString(), quantity: 1, customPrice: toCents(amount), productVariantId }],
      shopId: this.shops.getShopId(),
      paymentInput: {
        network: this.networks.getId(),
        paymentMethodCode: card.psp.toLowerCase(),
        paymentCardMetadata,
        origin: PaymentInputOriginEnum.USER,
      },
    });
    if (!data?.createOrderAndPay.order) throw new Error('The top-up has no answer');
    return data.createOrderAndPay.order;
  }

  private getTopUpSlug(): string {
    return `${this.networks.getId()}-cagnotte`;
  }
}
