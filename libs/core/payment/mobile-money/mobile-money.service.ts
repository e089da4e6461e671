import { Service } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { MethodState } from '@core/payment/methods/method-state.base';

const { WAVE, ORANGE_MONEY } = IconEnum.FAC;

@Service()
export class WaveService extends MethodState {
  readonly PAYMENT_METHOD_NAME = 'payments.selection.wave.name';
  readonly PAYMENT_METHOD_ICON = WAVE;
}

@Service()
export class OrangeMoneyService extends MethodState {
  readonly PAYMENT_METHOD_NAME = 'payments.selection.orange-money.name';
  readonly PAYMENT_METHOD_ICON = ORANGE_MONEY;
}

@Service()
export class MaxitService extends MethodState {
  readonly PAYMENT_METHOD_NAME = 'payments.selection.maxit.name';
  /** Maxit belongs to Orange, so its icon is that of Orange Money. Only the tile shows its own logo. */
  readonly PAYMENT_METHOD_ICON = ORANGE_MONEY;
}
