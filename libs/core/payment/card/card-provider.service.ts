import { DOCUMENT, inject, Service } from '@angular/core';
import type { PaymentIntent, Stripe } from '@stripe/stripe-js';
import { inTime } from '@core/foundation/connectivity/in-time';
import { EnvService } from '@core/foundation/environment/env.service';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { isSettled, type PaidBy, type PaymentData } from '@core/payment/methods/payment-method';
import { isEncrypted } from '@core/foundation/browser/outside-link';
import { tookNothing } from '@core/shop/order/order';
import { BANK_QUESTION } from './authenticate-payment.sheet';
import { providerIdOf } from './card-picture';
import { readConfirmation } from './read-confirmation';

/** The part of a payment's metadata that is meant for the app. */
interface PublicMetadata {
  public?: { clientSecret?: string; nextAction?: { redirect_to_url?: { url?: string } } };
}

/**
 * Returns the address of the page on which the passenger confirms a payment: that of the card's bank, or of a mobile-money
 * provider. Empty if there is none.
 */
export const findBankPage = (metadata: unknown): string =>
  (metadata as PublicMetadata)?.public?.nextAction?.redirect_to_url?.url ?? '';

/** Returns the secret that the provider's script needs to confirm the order's last payment. */
export const findClientSecret = ({ payments }: PaidBy): string | undefined =>
  (payments.at(-1)?.metadata as PublicMetadata | undefined)?.public?.clientSecret;

/**
 * Returns whether a payment is paid after an attempt to confirm it, or undefined if only the shop can tell. With a secret, nobody
 * but the app can confirm a payment, so the provider's refusal counts: shops may never hear of it.
 */
export function readAttempt(isConfirmed: boolean, order: PaidBy): boolean | undefined {
  const isRefused = order.payments.slice(-1).some(tookNothing) || !!findClientSecret(order);
  return isConfirmed || (isRefused ? false : undefined);
}

/** Loads the card provider's script, and confirms payments with it or on the bank's page. */
@Service()
export class CardProviderService {
  private readonly document = inject(DOCUMENT);
  private readonly env = inject(EnvService);
  private readonly networks = inject(NetworkService);
  private readonly modals = inject(ModalService);
  private readonly standIn = inject(SETTINGS).cardScript;
  private loading?: { key: string; script: Promise<Stripe> };

  /** Returns the provider's publishable key. One network has its own. */
  getStripeToken(): string {
    const { stripe_token, stripe_token_dunmere } = this.env.getEnv();
    const isDunmere = this.networks.current()?.id === 'ydv2-dunmere';
    return (isDunmere && stripe_token_dunmere) || stripe_token;
  }

  /** Loads the script once for each key. After a failure, the next call tries again. */
  load(): Promise<Stripe> {
    const key = this.getStripeToken();
    if (this.loading?.key !== key) {
      const script = inTime(this.fetch(key));
      this.loading = { key, script };
      script.catch(() => {
        this.loading = undefined;
        // Otherwise `loadStripe` would wait for the same script at every call.
        this.document.querySelector('script[src^="https://js.stripe.com/"]')?.remove();
      });
    }
    return this.loading.script;
  }

  /**
   * Confirms the last payment, and resolves to whether it is paid. With `isByScript`, the provider's script confirms it if it has
   * a secret. All others are confirmed on the bank's page.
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

  /** Returns how the provider's script describes the order's last payment. Undefined if that payment has no secret. */
  async findStatus(order: PaidBy): Promise<PaymentIntent.Status | undefined> {
    const secret = findClientSecret(order);
    const answer = secret ? await (await this.load()).retrievePaymentIntent(secret) : undefined;
    return answer?.paymentIntent?.status;
  }

  /** Opens the bank's page. Resolves to whether the card's owner has confirmed. */
  async manage3DSecure(url: string): Promise<boolean> {
    if (isEncrypted(url)) return !!(await this.modals.ask(BANK_QUESTION, { url }))?.success;
    console.error(new Error('The page of the bank has no safe address'));
    return false;
  }

  /** Confirms with this card or, if there is none, with the one that the payment already has. */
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
