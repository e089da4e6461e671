import { inject, Service } from '@angular/core';
import { DeviceService } from '@core/foundation/device/device.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { NetworkService } from '@core/foundation/network/network.service';

/** The card-payment provider. */
@Service()
export class CbPaymentService {
  private readonly env = inject(EnvService);
  private readonly networks = inject(NetworkService);
  private readonly device = inject(DeviceService);

  /** The publishable key; one network has its own. */
  getStripeToken(): string {
    const { stripe_token, stripe_token_dunmere } = this.env.getEnv();
    const isDunmere = this.networks.current()?.id === 'ydv2-dunmere';
    return (isDunmere && stripe_token_dunmere) || stripe_token;
  }

  /** Phones only: a browser loads the provider's fields with the page that shows them. */
  async initialize(): Promise<void> {
    if (!this.device.isNative) return;
    const { Stripe } = await import('@capacitor-community/stripe');
    await Stripe.initialize({ publishableKey: this.getStripeToken() });
  }
}
