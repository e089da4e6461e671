import { computed, Service } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { MethodState } from '@core/payment/methods/method-state.base';

export interface DebitInfo {
  /** Without blanks. */
  iban: string;
  /** Day of the month. */
  withdrawalDate: number;
}

/** The direct debit as a payment method, with the account and the day that the passenger has entered. */
@Service()
export class DebitService extends MethodState {
  readonly PAYMENT_METHOD_NAME = 'payments.selection.debit.name';
  readonly PAYMENT_METHOD_ICON = IconEnum.FAR.faFileAlt;

  /** Lost when the app closes: an account number is never stored on the phone. */
  private readonly debitInfo = perPassenger<DebitInfo | undefined>(() => undefined);
  readonly getDebitInfo = this.debitInfo.asReadonly();

  override readonly $label = computed(() => {
    const iban = this.debitInfo()?.iban;
    return iban ? this.formatSecretIBANNumbers(iban.slice(-2)) : this.$name();
  });
  override readonly $selectionIsDone = computed(() => !!this.debitInfo());

  setDebitInfo(info: DebitInfo): void {
    this.debitInfo.set(info);
  }

  private formatSecretIBANNumbers(end: string): string {
    return '*'.repeat(25) + end;
  }
}
