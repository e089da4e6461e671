import { inject, Service } from '@angular/core';
import type { StripePlugin } from '@capacitor-community/stripe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import { MethodState } from '@core/payment/methods/method-state.base';

/** Apple Pay or Google Pay as a payment method, for phones on which it is set up. */
abstract class DeviceWallet extends MethodState {
  private readonly device = inject(DeviceService);

  protected abstract readonly platform: PlatformEnum;

  /** Rejects if the phone has no such wallet, or no card in it. */
  protected abstract find(phone: StripePlugin): Promise<void>;

  override async isAccessible(): Promise<boolean> {
    if (!this.device.isNative || this.device.getPlatformDevice() !== this.platform) return false;
    try {
      const { Stripe } = await import('@capacitor-community/stripe');
      await this.find(Stripe);
      return true;
    } catch {
      return false; // also if the plugin's file couldn't be loaded: the next call tries again
    }
  }
}

@Service()
export class AppleService extends DeviceWallet {
  readonly PAYMENT_METHOD_NAME = 'payments.selection.apple.name';
  readonly PAYMENT_METHOD_ICON = IconEnum.FAB.faApplePay;
  override readonly getSelectedCardData = () => ({ id: 'apple-pay' });
  protected readonly platform = PlatformEnum.IOS;

  protected find(phone: StripePlugin): Promise<void> {
    return phone.isApplePayAvailable();
  }
}

@Service()
export class GoogleService extends DeviceWallet {
  readonly PAYMENT_METHOD_NAME = 'payments.selection.google.name';
  readonly PAYMENT_METHOD_ICON = '/libs/core/assets/images/payment/google-pay.svg';
  override readonly getSelectedCardData = () => ({ id: 'google-pay' });
  protected readonly platform = PlatformEnum.ANDROID;

  protected find(phone: StripePlugin): Promise<void> {
    return phone.isGooglePayAvailable();
  }
}
