import { inject, Service } from '@angular/core';
import { asUnsent } from '@core/api/is-answer';
import { CardsFetchService } from '@core/api/cards/cards-fetch.service';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { PaymentsFetchService } from '@core/api/payments/payments-fetch.service';
import {
  PaymentCardAuthenticationStatus,
  PaymentInputOriginEnum,
  PaymentServiceProvider,
  type PaymentCardWordlineInput,
} from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import { type Toast, ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserLoaderService } from '@core/identity/user/user-loader.service';
import { UserPartsService } from '@core/identity/user/user-parts.service';
import { describeMethod } from '@core/payment/methods/method-state.base';
import { getNetworkCardPsp } from '@core/payment/methods/network-card-psp';
import { toPayment, type AddPaymentRequest, type PaidBy, type PaymentData } from '@core/payment/methods/payment-method';
import { ShopsService } from '@core/shop/order/shops.service';
import type { StripeCardNumberElement } from '@stripe/stripe-js';
import { isGoodNextMonth, isOver } from './card-end';
import { CardProviderService, findBankPage, findClientSecret } from './card-provider.service';
import { providerIdOf } from './card-picture';
import { CbService } from './cb.service';
import { isLost, readConfirmation } from './read-confirmation';

/**
 * How often, and at which intervals, the list of cards is loaded again until it has a new one: the network hears of that from the
 * provider a moment later.
 */
export const LISTED_AFTER = { tries: 6, delayMs: 500 };

const isEnabled = (card: { status: string } | { state: string }) =>
  ['ENABLED', 'SUCCEEDED'].includes('status' in card ? card.status : card.state);

/** Pays with bank cards, and saves them. */
@Service()
export class CbPaymentService {
  private readonly networks = inject(NetworkService);
  private readonly device = inject(DeviceService);
  private readonly orders = inject(OrdersFetchService);
  private readonly payments = inject(PaymentsFetchService);
  private readonly cardsFetch = inject(CardsFetchService);
  private readonly shops = inject(ShopsService);
  private readonly record = inject(UserRecordService);
  private readonly loader = inject(UserLoaderService);
  private readonly parts = inject(UserPartsService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly provider = inject(CardProviderService);
  private readonly cards = inject(CbService);
  private readonly zibo = inject(ConfigService).getConfig('global.image.zibo');

  readonly CONFIG = describeMethod(this.cards, this, 'CbCardComponent', {
    selectionSteps: [async () => (await import('./cb-selector.component')).CbSelectorComponent],
  });

  /** Gives the provider's key to the phone's payment plugin. A browser has no such plugin. */
  async initialize(): Promise<void> {
    if (!this.device.isNative) return;
    const { Stripe } = await import('@capacitor-community/stripe');
    await Stripe.initialize({ publishableKey: this.provider.getStripeToken() });
  }

  /** Loads the passenger's saved cards again. */
  async loadCards(): Promise<PaymentCard[]> {
    await this.loader.getReady();
    return (await this.parts.getPaymentCardsRemote())?.paymentCards ?? [];
  }

  /** Whether the default card has expired; false without one. */
  async isCardExpired(): Promise<boolean> {
    return isOver({ expirationDate: await this.getDefaultCardExpirationDate() });
  }

  /** Whether the default card is still valid next month, when what is bought now will be charged. */
  async checkIfCardCanPurchase(): Promise<boolean> {
    return isGoodNextMonth({ expirationDate: await this.getDefaultCardExpirationDate() });
  }

  /** Returns the card provider's name in lower case, which is the code of its payments. */
  getPaymentMethodCode(): string {
    return (getNetworkCardPsp(this.networks.current()) ?? PaymentServiceProvider.STRIPE).toLowerCase();
  }

  async addPaymentToOrder({ shopId, userId, paymentData, isDeposit }: AddPaymentRequest) {
    const paymentMethodId = paymentData && providerIdOf(paymentData);
    const code = this.getPaymentMethodCode() + (isDeposit ? '-pre-capture' : '');
    return this.orders.addPaymentToOrder(toPayment(shopId, code, { paymentMethodId, withPaymentIntent: true, userId }));
  }

  /** Confirms the last payment, if needed on the page of the card's bank. Resolves to whether it is paid. */
  managePayment(order: PaidBy, card: PaymentData): Promise<boolean> {
    const isByScript = getNetworkCardPsp(this.networks.current()) === PaymentServiceProvider.STRIPE;
    return this.provider.confirmOrder(order, card, isByScript);
  }

  /** Returns a payment method that pays once, with the card that is typed into the provider's own fields. */
  payOnce(card: StripeCardNumberElement, billing_details: { name: string; email: string }, isSaved: boolean, isDefault: boolean) {
    let stripeCardId: string | undefined;
    return {
      getPaymentData: async () => undefined,
      addPaymentToOrder: ({ shopId }: AddPaymentRequest) => {
        const payment = toPayment(shopId, 'stripe', { savePaymentCard: isSaved, defaultPaymentCard: isDefault });
        const paymentInput = { ...payment.paymentInput, origin: PaymentInputOriginEnum.USER };
        return this.orders.addPaymentToOrder({ shopId, paymentInput });
      },
      managePayment: async (order: PaidBy) => {
        const secret = findClientSecret(order);
        if (!secret) return false;
        const provider = await this.provider.load();
        const answer = await provider.confirmCardPayment(secret, { payment_method: { card, billing_details } });
        const method = answer.paymentIntent?.payment_method;
        stripeCardId = typeof method === 'string' ? method : method?.id;
        return readConfirmation(answer);
      },
      /** Returns the card's id at the provider, which is known once the payment is confirmed. */
      getStripeCardId: () => stripeCardId,
    };
  }

  /**
   * Saves the card that is typed into the provider's own fields. Resolves to its id at the provider, or to undefined if it is
   * refused. Rejects if a request fails or its answer is lost.
   */
  async createNewStripeCard(card: StripeCardNumberElement, name: string, email: string, isDefault: boolean) {
    // If this request fails, nothing is saved, even if the answer was lost: the provider gets the card only afterwards.
    const answer = await this.payments
      .stripeSetupIntentCreate({ shopId: this.shops.getShopId(), isDefault })
      .catch((error: unknown) => {
        throw asUnsent(error);
      });
    const secret = answer.data?.stripeSetupIntentCreate.clientSecret;
    if (!secret) return this.errorAddCard();
    const provider = await this.provider.load();
    const billing_details = { email, name };
    const { error, setupIntent } = await provider.confirmCardSetup(secret, { payment_method: { card, billing_details } });
    if (isLost(error)) throw new Error('The provider may have the card');
    if (error || setupIntent.status !== 'succeeded') return this.errorAddCard();
    this.toaster.enabled({ content: 'account.cards.add.success' });
    const method = setupIntent.payment_method;
    return typeof method === 'string' ? method : method?.id;
  }

  /**
   * Saves a card with a provider that has no fields of its own. Resolves to the card's id once the bank has agreed, or to
   * undefined if the bank refuses. Rejects if the card isn't accepted.
   */
  async addPaymentCard(psp: PaymentServiceProvider, card: Omit<PaymentCardWordlineInput, 'shop'>): Promise<string | undefined> {
    const variables = { psp, card: { ...card, shop: this.shops.getShopId() }, reusable: true };
    const created = (await this.cardsFetch.createWordlineCard(variables)).data?.createPaymentCardWordline;
    if (!created) throw new Error('The answer holds no card');
    const isEnabled = created.state === 'ENABLED' || (await this.manage3DSecureCard(findBankPage(created.metadata)));
    return isEnabled ? created.id : undefined;
  }

  /**
   * Saves a card that the provider already knows. Resolves to true once it is saved, to false if the bank refuses, and to
   * undefined if the answer tells neither. Kept for future editions; none uses it.
   */
  async createSecuredPaymentCardStripe(isDefault: boolean, label: string, paymentMethodId: string, shop: string) {
    const variables = { card: { isDefault, label, paymentMethodId, shop }, reusable: true };
    const card = (await this.payments.createSecuredPaymentCardStripe(variables)).data?.createSecuredPaymentCardStripe;
    if (!card) return undefined;
    const isAsked = 'status' in card && card.status === PaymentCardAuthenticationStatus.REQUIRES_ACTION;
    const isSaved = isAsked ? await this.manage3DSecureCard(card.redirectUrl ?? '') : isEnabled(card) || undefined;
    if (isSaved) await this.successAddCard(paymentMethodId);
    return isSaved;
  }

  /** Opens the bank's page for a new card. Resolves to whether the bank agrees. */
  private async manage3DSecureCard(url: string): Promise<boolean> {
    return (await this.provider.manage3DSecure(url)) || !!this.errorAddCard();
  }

  /**
   * Waits until the new card is listed. If it is the only one, it becomes the default card. Otherwise a toast asks the passenger.
   */
  async successAddCard(id: string): Promise<PaymentCard | undefined> {
    const card = await this.cards.fetchCardsOrRetry(id, LISTED_AFTER.tries, LISTED_AFTER.delayMs);
    if (card && this.cards.cards().length > 1) this.setDefaultCardWithToaster(card.id);
    else if (card) await this.setDefaultPaymentCard(card.id).catch((error: unknown) => console.error(error));
    return card;
  }

  /** Resolves to the id of the new default card, or to undefined if the answer doesn't confirm the change. */
  async setDefaultPaymentCard(id: string): Promise<string | undefined> {
    const isSameUser = this.record.followSession();
    const { data } = await this.payments.setDefaultMethod({ setDefaultPaymentCardPaymentCardId2: id });
    const confirmed = data?.setDefaultPaymentCard?.id;
    const cards = this.record.current()?.paymentCards;
    if (confirmed && cards && isSameUser()) {
      this.record.merge(
        'paymentCards',
        cards.map((card) => ({ ...card, isDefault: card.id === confirmed })),
      );
      this.cards.setSelectedCardId(id);
    }
    return confirmed;
  }

  /**
   * Makes a card the default one, and tells the passenger the result. After a lost answer, `look` finds out whether the change
   * took place. The wallet's card needs its own `look`, since it is in another list.
   */
  async makeDefault(id: string, look = () => this.isListedAsDefault(id)): Promise<void> {
    const toast = { id: 'cardDefault', priority: 3, image: this.zibo.ZIBO_CHAT } satisfies Partial<Toast>;
    await this.changes.make({
      what: 'default card',
      send: async () => !!(await this.setDefaultPaymentCard(id)),
      look,
      done: { ...toast, content: 'payments.cardDefault' },
      failed: { ...toast, content: 'payments.cardDefaultError' },
    });
  }

  /** Removes a saved card. If it was the default one, the next card takes its place. */
  removePaymentCard({ id }: Pick<PaymentCard, 'id'>): Promise<boolean> {
    const toast = { id: 'cardRemoved', priority: 3 } satisfies Partial<Toast>;
    const isGone = (cards?: PaymentCard[] | null) => !!cards && cards.every((card) => card.id !== id);
    return this.changes.make({
      what: `saved card ${id}`,
      send: async () => !!(await this.cardsFetch.removePaymentCard({ paymentCardId: id })).data?.deletePaymentCard,
      look: async () => isGone((await this.parts.getPaymentCardsRemote())?.paymentCards),
      done: async () => {
        const left = this.cards.cards().filter((card) => card.id !== id);
        this.record.merge('paymentCards', left);
        this.toaster.enabled({ ...toast, content: 'payments.cardRemoved' });
        if (left.length && !left.some(({ isDefault }) => isDefault))
          await this.setDefaultPaymentCard(left[0].id).catch((error: unknown) => console.error(error));
      },
      failed: { ...toast, content: 'payments.cardNotRemoved' },
    });
  }

  private async isListedAsDefault(id: string): Promise<boolean> {
    return (await this.loadCards()).some((card) => card.id === id && card.isDefault);
  }

  private setDefaultCardWithToaster(id: string): void {
    this.toaster.enabled({
      id: 'default-card',
      type: ToastType.CONFIRM,
      content: 'payments.askDefault',
      image: this.zibo.ZIBO_ASK,
      time: 7000,
      actions: [{ text: 'other.no' }, { text: 'other.yes', callback: () => void this.makeDefault(id) }],
    });
  }

  errorAddCard(): undefined {
    this.toaster.enabled({ content: 'payments.errorAddCard' });
  }

  private async getDefaultCardExpirationDate(): Promise<PaymentCard['expirationDate']> {
    return (await this.loadCards()).find(({ isDefault }) => isDefault)?.expirationDate ?? null;
  }
}
