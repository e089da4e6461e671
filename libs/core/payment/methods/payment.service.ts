import { computed, inject, linkedSignal, Service } from '@angular/core';
import { NetworksFetchService } from '@core/api/networks/networks-fetch.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { CbService } from '@core/payment/card/cb.service';
import { ApplePaymentService, GooglePaymentService } from '@core/payment/device-pay/device-payment.service';
import { DebitPaymentService } from '@core/payment/direct-debit/debit-payment.service';
import {
  MaxitPaymentService,
  OrangeMoneyPaymentService,
  WavePaymentService,
} from '@core/payment/mobile-money/mobile-money-payment.service';
import { JackpotService } from '@core/payment/wallet/jackpot.service';
import { ShopsService } from '@core/shop/order/shops.service';
import type { Order } from '@core/shop/order/order';
import { normalizePspCode } from '@core/shop/order/psp-code';
import { filter, merge } from 'rxjs';
import { findEnabledMethods } from './enabled-methods';
import type { PaymentData, PaymentMethodConfig, PaymentMethodKey } from './payment-method';

type PaymentMethods = ReadonlyMap<PaymentMethodKey, PaymentMethodConfig>;

/** All payment methods, and the one that the passenger has selected. */
@Service()
export class PaymentService {
  private readonly networks = inject(NetworkService);
  private readonly networksFetch = inject(NetworksFetchService);
  private readonly device = inject(DeviceService);
  private readonly shops = inject(ShopsService);
  private readonly cards = inject(CbService);
  private readonly usual = inject(ConfigService).getConfig('payment.methods.default') as PaymentMethodKey;

  private readonly _PAYMENT_METHOD: Record<PaymentMethodKey, PaymentMethodConfig> = {
    CB: inject(CbPaymentService).CONFIG,
    wallet: inject(JackpotService).CONFIG,
    'bank-transfer': inject(DebitPaymentService).CONFIG,
    wave: inject(WavePaymentService).CONFIG,
    'orange-money': inject(OrangeMoneyPaymentService).CONFIG,
    maxit: inject(MaxitPaymentService).CONFIG,
    'apple-pay': inject(ApplePaymentService).CONFIG,
    'google-pay': inject(GooglePaymentService).CONFIG,
  };
  readonly all: PaymentMethods = new Map(Object.entries(this._PAYMENT_METHOD) as [PaymentMethodKey, PaymentMethodConfig][]);
  readonly allButCards = [...this.filterMethods(this.all, ['CB'], false).keys()];

  /** The payment methods that the network's shop takes. */
  readonly available = loaded(
    () => this.networks.current()?.id,
    () => this.getAvailablePaiementMethods(),
  );
  /** The edition's default method, or "CB" if the shop doesn't take that one. */
  readonly getDefaultPaymentMethod = computed(() => (this.available.value()?.has(this.usual) === false ? 'CB' : this.usual));
  /** Undefined until the passenger selects a method. */
  private readonly selectedPaymentMethod = perPassenger<PaymentMethodKey | undefined>(() => undefined);
  readonly $currentPaymentMethod = computed(() => this.selectedPaymentMethod() ?? this.getDefaultPaymentMethod());
  private readonly currentSelectionStep = linkedSignal({ source: this.$currentPaymentMethod, computation: () => 0 });

  private readonly current = computed(() => this._PAYMENT_METHOD[this.$currentPaymentMethod()]);
  readonly $currentMethodLabel = computed(() => this.getMethodLabel(this.$currentPaymentMethod()));
  readonly $currentMethodName = computed(() => this.getMethodName(this.$currentPaymentMethod()));
  readonly $currentMethodIcon = computed(() => this.current().icon);
  readonly $currentMethodIconType = computed(() => this.current().typeIcon);
  /** Undefined after the last step. */
  readonly $currentStepComponent = computed(() => this.current().selectionSteps.at(this.currentSelectionStep()));
  readonly $canPayChecker = computed(() => this.current().canPay);
  readonly $selectionIsDone = computed(() => this.current().selectionIsDone());
  /**
   * Emits when the passenger has chosen all that the selected method needs. For a method without steps, that is when it is
   * selected.
   */
  readonly $currentActionCompletionStatus = merge(
    ...[...this.all].map(([key, { actionsCompleted }]) =>
      actionsCompleted.pipe(filter(() => key === this.$currentPaymentMethod())),
    ),
  );

  /** Whether bank cards are selected, and the passenger may also pay with one that isn't saved. */
  readonly canUseNewCardPaymentFlowCbSelector$ = computed(
    () => this.$currentPaymentMethod() === 'CB' && this.cards.canUseNewCard(),
  );
  /** Like `canUseNewCardPaymentFlowCbSelector$`, for a passenger without any saved card: they can only type one. */
  readonly canUseAlternativePaymentFlow$ = computed(
    () => this.canUseNewCardPaymentFlowCbSelector$() && !this.cards.cards().length,
  );

  selectPaymentMethod(key: PaymentMethodKey, notify = true): void {
    this.selectedPaymentMethod.set(key);
    if (notify) this.current().notifyActionCompleted?.();
  }

  /** Returns the codes of all payment methods of the shop, also of those that the app doesn't know. */
  async getEnabledPaymentMethod(): Promise<string[]> {
    const { data } = await this.networksFetch.getPaymentMethodsAvailable({ shopId: this.shops.getShopId() });
    if (!data?.shop) throw new Error('The answer holds no shop');
    return findEnabledMethods(data.shop.paymentMethods.items, this.device.getPlatformDevice());
  }

  async getAvailablePaiementMethods(): Promise<PaymentMethods> {
    return this.filterMethods(this.all, await this.getEnabledPaymentMethod());
  }

  /** Returns only the methods with these keys or, if `keep` is false, only the others. */
  filterMethods(methods: PaymentMethods, keys: string[] = [], keep = true): PaymentMethods {
    return new Map([...methods].filter(([key]) => keys.includes(key) === keep));
  }

  /** Selects Apple Pay or Google Pay if the phone has it. Kept for future editions; none uses it. */
  async checkPaymentMethodsSelected(): Promise<void> {
    const available = await this.getAvailablePaiementMethods();
    for (const key of ['apple-pay', 'google-pay'] as const) {
      if (await available.get(key)?.isAccessible()) this.selectPaymentMethod(key, false);
    }
  }

  getSelectedPaymentProvider(): PaymentMethodKey {
    return this.$currentPaymentMethod();
  }

  /** Returns the method of the order's last payment, or the selected one if the app doesn't know that method. */
  getPaymentProviderOf({ payments }: Pick<Order, 'payments'>): PaymentMethodKey {
    const key = normalizePspCode(payments.at(-1)?.method.replace('-pre-capture', '') ?? '') as PaymentMethodKey;
    return this.all.has(key) ? key : this.$currentPaymentMethod();
  }

  getSelectedPaymentMethodData(): Promise<PaymentData> {
    return this.current().getPaymentData();
  }

  getAddPaymentToOrderMethod(key: PaymentMethodKey): PaymentMethodConfig['addPaymentToOrder'] {
    return this._PAYMENT_METHOD[key].addPaymentToOrder;
  }

  getManagePayment(key: PaymentMethodKey): PaymentMethodConfig['managePayment'] {
    return this._PAYMENT_METHOD[key].managePayment;
  }

  isMethodAccessible(key: PaymentMethodKey): Promise<boolean> {
    return this._PAYMENT_METHOD[key].isAccessible();
  }

  getMethodLabel(key: PaymentMethodKey): string {
    return this._PAYMENT_METHOD[key].label();
  }

  getMethodName(key: PaymentMethodKey): string {
    return this._PAYMENT_METHOD[key].name;
  }

  hasCurrentSelectedMethodHasMultipleSteps(): boolean {
    return this.current().selectionSteps.length > 0;
  }

  /** Kept for future editions; none uses it. */
  nextStep(): void {
    this.currentSelectionStep.update((step) => step + 1);
  }

  resetStep(): void {
    this.currentSelectionStep.set(0);
  }
}
