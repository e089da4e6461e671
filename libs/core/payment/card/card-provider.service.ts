import { DOCUMENT, inject, Service } from '@angular/core';
import type { Stripe } from '@stripe/stripe-js';
import { inTime } from '@core/foundation/connectivity/in-time';
import { EnvService } from '@core/foundation/environment/env.service';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { isSettled, type PaidBy, type PaymentData } from '@core/payment/methods/payment-method';
import { isEncrypted } from '@core/foundation/browser/outside-link';
import { BANK_QUESTION } from './authenticate-payment.sheet';
import { providerIdOf } from './card-picture';
import { readConfirmation } from './read-confirmation';

/** What a payment tells the phone. */
interface PublicMetadata {
  public?: { clientSecret?: string; nextAction?: { redirect_to_url?: { url?: string } } };
}

/** The address of the page on which a card's bank asks its owner. */
export const findBankPage = (metadata: unknown): string =>
  (metadata as PublicMetadata)?.public?.nextAction?.redirect_to_url?.url ?? '';

/** With which the payment that was added last is confirmed. */
export const findClientSecret = ({ payments }: PaidBy): string | undefined =>
  (payments.at(-1)?.metadata as PublicMetadata | undefined)?.public?.clientSecret;

/** The card provider's script, and all that is confirmed with it or with a card's bank. */
@Service()
export class CardProviderService {
  private readonly document = inject(DOCUMENT);
  private readonly env = inject(EnvService);
  private readonly networks = inject(NetworkService);
  private readonly modals = inject(ModalService);
  private readonly standIn = inject(SETTINGS).cardScript;
  private loading?: { key: string; script: Promise<Stripe> };

  /** The publishable key; one network has its own. */
  getStripeToken(): string {
    const { stripe_token, stripe_token_dunmere } = this.env.getEnv();
    const isDunmere = this.networks.current()?.id === 'ydv2-dunmere';
    return (isDunmere && stripe_token_dunmere) || stripe_token;
  }

  /** Once for each key; after a failure, anew. */
  load(): Promise<Stripe> {
    const key = this.getStripeToken();
    if (this.loading?.key !== key) {
      const script = inTime(this.fetch(key));
      this.loading = { key, script };
      script.catch(() => (this.loading = undefined));
    }
    return this.loading.script;
  }

  /**
   * Whether the payment that was added last is paid, once its bank has had its answer. `isByScript`: the provider's script
   * confirms what waits for that.
   */
  async confirmOrder(order: PaidBy, card: PaymentData, isByScript: boolean): Promise<boolean> {
    const payment = order.payments.at(-1);
    const secret = findClientSecret(order);
    if (secret && isByScript) return this.confirmCardPaymentStripe(secret, card);
    if (isSettled(order)) return true;
    return (
      ['Pending', 'Authorized', 'PaymentAuthorized'].includes(payment?.state ?? '') &&
      this.manage3DSecure(findBankPage(payment?.metadata))
    );
  }

  /** Whether the payment that was added last waits for a card, and not for its bank. */
  async lacksCard(order: PaidBy): Promise<boolean> {
    const secret = findClientSecret(order);
    const answer = secret ? await (await this.load()).retrievePaymentIntent(secret) : undefined;
    return answer?.paymentIntent?.status === 'requires_payment_method';
  }

  /** Shows the bank's page until it reports what its owner said. */
  async manage3DSecure(url: string): Promise<boolean> {
    if (isEncrypted(url)) return !!(await this.modals.ask(BANK_QUESTION, { url }))?.success;
    console.error(new Error('The page of the bank has no safe address'));
    return false;
  }

  /** Without a card, the provider goes on with the one that it has been given before. */
  private async confirmCardPaymentStripe(secret: string, card: PaymentData): Promise<boolean> {
    const provider = await this.load();
    const method = card && providerIdOf(card);
    if (card && !method) return false;
    return readConfirmation(await provider.confirmCardPayment(secret, method ? { payment_method: method } : undefined));
  }

  private async fetch(key: string): Promise<Stripe> {
    if (this.standIn) await this.addScript(this.standIn);
    const { loadStripe } = await import('@stripe/stripe-js/pure');
    if (!this.standIn) loadStripe.setLoadParameters({ advancedFraudSignals: false });
    const provider = await loadStripe(key);
    if (!provider) throw new Error('The card provider has no script here');
    return provider;
  }

  private addScript(src: string): Promise<unknown> {
    const script = Object.assign(this.document.createElement('script'), { src });
    return new Promise((resolve, reject) => {
      script.addEventListener('load', resolve);
      script.addEventListener('error', () => reject(new Error(`${src} could not be loaded`)));
      this.document.head.append(script);
    });
  }
}
