import { Component, computed, inject, input, linkedSignal, untracked } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { CbSelectorComponent } from '@core/payment/card/cb-selector.component';
import { DebitSelectorComponent } from '@core/payment/direct-debit/debit-selector.component';
import type { PaymentMethodKey } from '@core/payment/methods/payment-method';
import { PaymentService } from '@core/payment/methods/payment.service';
import { TranslatePipe } from '@ngx-translate/core';
import type { PAYMENT_SELECTION } from './payment-selection.sheet';

/** A grid of methods. One that still has something to be chosen takes its place, with that below. */
@Component({
  selector: 'app-payment-selection',
  imports: [CbSelectorComponent, DebitSelectorComponent, IconComponent, LoadedComponent, ModalComponent, TranslatePipe],
  templateUrl: './payment-selection.component.html',
  styleUrl: './payment-selection.component.scss',
})
export class PaymentSelectionComponent {
  private readonly toaster = inject(ToasterService);
  protected readonly sheet = thisSheet<typeof PAYMENT_SELECTION>();
  protected readonly methods = inject(PaymentService);

  /** Those that pay all that is bought. */
  readonly authorized = input.required<string[]>();
  readonly onlyCards = input<boolean>();
  readonly canTryToPay = input<boolean>();

  protected readonly iconEnum = IconEnum;
  protected readonly tiles = computed(() =>
    this.methods
      .getAvailablePaymentMethods()
      .filter((key) => key === 'CB' || !this.onlyCards())
      .sort((a, b) => (a < b ? -1 : 1))
      .map((key) => ({ key, ...this.methods.getMethod(key) })),
  );
  /** What was chosen before shows with its answer. */
  protected readonly isCompact = linkedSignal(
    () => this.onlyCards() || (!!this.methods.current().selectionStep && untracked(() => this.methods.current().canPay(0))),
  );

  constructor() {
    this.methods.refresh();
  }

  protected choose(key: PaymentMethodKey): void {
    const method = this.methods.getMethod(key);
    if (!method.isAccessible()) return this.toaster.enabled({ content: 'payments.selection.noEnabled' });
    this.methods.selectPaymentMethod(key);
    if (method.selectionStep) this.isCompact.set(true);
    else this.close();
  }

  protected close(): void {
    void this.sheet.close();
  }
}
