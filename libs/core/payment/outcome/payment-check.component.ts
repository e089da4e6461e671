import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { PaymentKind } from './payment-outcome';
import { PaymentOutcomeService } from './payment-outcome.service';

/**
 * Tells the passenger that a payment is being checked, and that they needn't wait here. If none is, shows the parent's content.
 */
@Component({
  selector: 'app-payment-check',
  imports: [TranslatePipe],
  template: `
    @if (isChecking()) {
      {{ 'payments.outcome.checking' | translate: { what: what() | translate } }}
    } @else {
      <ng-content />
    }
  `,
})
export class PaymentCheckComponent {
  private readonly outcomes = inject(PaymentOutcomeService);

  readonly kind = input.required<PaymentKind>();

  protected readonly isChecking = computed(() => this.outcomes.isChecking(this.kind()));
  protected readonly what = computed(() => `payments.outcome.${this.kind() === 'transfer' ? 'transfer' : 'payment'}`);
}
