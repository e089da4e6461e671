import { Component, computed, inject, input, output } from '@angular/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { PaymentMethodKey } from '@core/payment/methods/payment-method';
import { PaymentService } from '@core/payment/methods/payment.service';
import { TranslatePipe } from '@ngx-translate/core';
import { PAYMENT_SELECTION } from './payment-selection.sheet';

/** Shows the selected payment method, with a button that opens the others. */
@Component({
  selector: 'app-payment-selector',
  imports: [DsButtonLightComponent, TranslatePipe],
  template: `
    @if (isCardComing()) {
      <span class="is-loading"></span>
    } @else if (methods.$selectionIsDone()) {
      @if (methods.$currentMethodIconType() === 'img') {
        <img alt="" [src]="methods.$currentMethodIcon()" />
      }
      <span
        >{{ label().start }}<b>{{ label().end }}</b></span
      >
    } @else {
      <span>{{ 'payments.title' | translate }}</span>
    }
    @if (isLocked()) {
      <small role="status">{{ 'payments.underWay' | translate }}</small>
    } @else {
      <app-ds-button-light
        color="var(--yd-primary)"
        [subText]="(methods.$selectionIsDone() ? 'tickets.cart.changeCard' : 'payments.select') | translate"
        [icon]="iconEnum.FAC.BTN_AFTER"
        (clickElement)="handleSelectMethod()"
      />
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--s12);
      align-items: center;
      justify-content: space-between;
      min-height: 44px;
      border-top: 1px solid var(--line);
    }
    .is-loading {
      width: 180px;
      height: 1em;
    }
    small {
      color: var(--soft);
      font-size: var(--t14);
    }
    img {
      height: 24px;

      + span {
        flex: 1;
      }
    }
  `,
})
export class PaymentSelectorComponent {
  private readonly modals = inject(ModalService);
  protected readonly methods = inject(PaymentService);

  /** Methods that aren't shown. */
  readonly filteredPaymentMethod = input<PaymentMethodKey[]>([]);
  /** Methods that can pay for everything in the cart. The others are disabled. */
  readonly authorizedPaymentMethod = input<string[]>([]);
  readonly canTryToPay = input(false);
  /** Whether the card that will pay is still being loaded. */
  readonly isCardComing = input(false);
  /** Whether a payment is under way, so that the method can't be changed. */
  readonly isLocked = input(false);

  /** Emits when the passenger chooses to pay with a card that isn't saved. */
  readonly cardToBeTyped = output();

  protected readonly iconEnum = IconEnum;
  /** Splits a masked card number, so that its last digits can be shown in bold. */
  protected readonly label = computed(() => {
    const [, start = '', end = ''] = /^([* ]*)(.*)$/.exec(this.methods.$currentMethodLabel()) ?? [];
    return { start, end };
  });

  protected async handleSelectMethod(): Promise<void> {
    const answer = await this.modals.ask(PAYMENT_SELECTION, {
      filteredPaymentMethod: this.filteredPaymentMethod(),
      authorizedPaymentMethod: this.authorizedPaymentMethod(),
      canTryToPay: this.canTryToPay(),
    });
    if (answer?.isCardToBeTyped) this.cardToBeTyped.emit();
  }
}
