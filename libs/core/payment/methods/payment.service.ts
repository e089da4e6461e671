import { computed, inject, Service } from '@angular/core';
import { NetworksFetchService } from '@core/api/networks/networks-fetch.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { DevicePayService } from '@core/payment/device-pay/device-pay.service';
import { DebitPaymentService } from '@core/payment/direct-debit/debit-payment.service';
import { MobileMoneyService } from '@core/payment/mobile-money/mobile-money.service';
import { JackpotService } from '@core/payment/wallet/jackpot.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { findEnabledMethods } from './enabled-methods';
import type { PaymentMethodConfig, PaymentMethodKey } from './payment-method';

/** All ways to pay, and the one that the passenger has chosen. */
@Service()
export class PaymentService {
  private readonly networks = inject(NetworkService);
  private readonly networksFetch = inject(NetworksFetchService);
  private readonly device = inject(DeviceService);
  private readonly shops = inject(ShopsService);
  private readonly usual = inject(ConfigService).getConfig('payment.methods.default') as PaymentMethodKey;

  private readonly methods: Record<PaymentMethodKey, PaymentMethodConfig> = {
    CB: inject(CbPaymentService).CONFIG,
    wallet: inject(JackpotService).CONFIG,
    'bank-transfer': inject(DebitPaymentService).CONFIG,
    ...inject(MobileMoneyService).CONFIGS,
    ...inject(DevicePayService).CONFIGS,
  };

  /** What the network's shop takes. */
  readonly enabled = loaded(
    () => this.networks.current()?.id,
    async () => {
      const answer = await this.networksFetch.getPaymentMethodsAvailable({ shopId: this.shops.getShopId() });
      return answer.data?.shop && findEnabledMethods(answer.data.shop.paymentMethods.items, this.device.getPlatformDevice());
    },
  );
  private readonly chosen = perPassenger<PaymentMethodKey | undefined>(() => undefined);
  readonly selectedPaymentMethod = computed(() => {
    const enabled = this.enabled.value();
    return this.chosen() ?? (!enabled || enabled.includes(this.usual) ? this.usual : 'CB');
  });
  readonly current = computed(() => this.getMethod(this.selectedPaymentMethod()));

  selectPaymentMethod(key: PaymentMethodKey): void {
    this.chosen.set(key);
  }

  getMethod(key: PaymentMethodKey): PaymentMethodConfig {
    return this.methods[key];
  }

  /** Whoever is about to choose must see what there is now. */
  refresh(): void {
    this.enabled.refresh();
    for (const method of Object.values(this.methods)) method.refresh?.();
  }

  /** Those of the shop that the app knows. */
  readonly getAvailablePaymentMethods = computed(() => {
    const enabled = this.enabled.value() ?? [];
    return (Object.keys(this.methods) as PaymentMethodKey[]).filter((key) => enabled.includes(key));
  });
}
