import { AsyncPipe } from '@angular/common';
import { Component, computed, DestroyRef, inject, input, linkedSignal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { DynamicComponent } from '@core/design/frames/dynamic.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { loaded } from '@core/foundation/loading/loaded.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { PaymentMethodKey } from '@core/payment/methods/payment-method';
import { CbService } from '@core/payment/card/cb.service';
import { PaymentService } from '@core/payment/methods/payment.service';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * Shows the payment methods as a grid. If the selected one needs more, such as a card, only that method is shown, with the choice
 * below.
 */
@Component({
  selector: 'app-payment-selection',
  imports: [AsyncPipe, DynamicComponent, IconComponent, LoadedComponent, ModalComponent, TranslatePipe],
  templateUrl: './payment-selection.component.html',
  styleUrl: './payment-selection.component.scss',
})
export class PaymentSelectionComponent {
  private readonly toaster = inject(ToasterService);
  private readonly cards = inject(CbService);
  private readonly sheet = thisSheet();
  private readonly destroyRef = inject(DestroyRef);
  protected readonly methods = inject(PaymentService);

  readonly filteredPaymentMethod = input.required<PaymentMethodKey[]>();
  readonly authorizedPaymentMethod = input.required<string[]>();
  readonly canTryToPay = input.required<boolean>();

  protected readonly iconEnum = IconEnum;
  private readonly paymentsMethods = computed(() =>
    this.methods.filterMethods(this.methods.available.value() ?? new Map(), this.filteredPaymentMethod(), false),
  );
  protected readonly tiles = loaded(
    () => [...this.paymentsMethods().keys()].sort(),
    (keys) => Promise.all(keys.map(async (key) => ({ key, card: await this.paymentsMethods().get(key)?.card() }))),
  );
  /** Whether the passenger has no other method to choose. */
  protected readonly isOnly = computed(
    () => this.paymentsMethods().size === 1 && this.paymentsMethods().has(this.methods.$currentPaymentMethod()),
  );
  protected readonly step = computed(() => this.methods.$currentStepComponent()?.());
  protected readonly stepAttributes = computed(() => ({ canTryToPay: this.canTryToPay() }));

  /**
   * "compact" shows only the selected method and what it needs. The sheet begins with this if the passenger has made that choice
   * before.
   */
  protected readonly selectionMode = linkedSignal<'compact' | 'expanded'>(() => {
    const [isOnly, canPay] = [this.isOnly(), this.methods.$canPayChecker()];
    // If the saved cards aren't known yet, "compact" loads them, and says if that fails.
    const hasAnswer = isOnly || untracked(() => canPay(0)() || (this.isCard() && !this.cards.areCardsKnown()));
    return this.methods.hasCurrentSelectedMethodHasMultipleSteps() && hasAnswer ? 'compact' : 'expanded';
  });
  private readonly isCard = computed(() => this.methods.$currentPaymentMethod() === 'CB');
  private tapped?: PaymentMethodKey;

  constructor() {
    this.methods.available.refresh();
    this.methods.$currentActionCompletionStatus.pipe(takeUntilDestroyed()).subscribe(() => void this.sheet.close());
  }

  /** Selects the method that was tapped last, even if the answer for an earlier tap comes later. */
  protected async handleMethodClicked(key: PaymentMethodKey): Promise<void> {
    this.tapped = key;
    const isAccessible = await this.methods.isMethodAccessible(key);
    if (this.tapped !== key || this.destroyRef.destroyed) return;
    if (!isAccessible) return this.toaster.enabled({ content: 'payments.selection.noEnabled' });
    this.methods.selectPaymentMethod(key);
    if (this.methods.hasCurrentSelectedMethodHasMultipleSteps()) this.selectionMode.set('compact');
  }

  protected handleExpandSelection(): void {
    this.methods.resetStep();
    this.selectionMode.set('expanded');
  }
}
