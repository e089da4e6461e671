/*
 * Shows a tile that offers another card, in two forms: the second component wraps the first with
 * its own text and icon. Neither saves or pays anything; a click is only passed up as an output,
 * and the parent acts on it.
 */
import { Component, input, output } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { TranslatePipe } from '@ngx-translate/core';

/** Offers to save another card. */
@Component({
  selector: 'app-add-credit-card',
  imports: [IconComponent, TranslatePipe],
  template: `
    <button type="button" class="card" (click)="addCard.emit()">
      <img alt="" src="/libs/core/assets/images/payment/hands-card.svg" />
      <span>{{ text() | translate }}</span>
      <app-icon [icon]="icon()" />
    </button>
  `,
  styleUrl: './card-tile.scss',
})
export class AddCreditCardComponent {
  /** Translation key. */
  readonly text = input('payments.addNewCard');
  readonly icon = input<Icon>(IconEnum.FAR.faCreditCard);

  readonly addCard = output();
}

/** Offers to pay with a card that isn't saved. */
@Component({
  selector: 'app-use-new-credit-card',
  imports: [AddCreditCardComponent],
  template: `<app-add-credit-card text="payments.useNewCard" [icon]="icon" (addCard)="useCard.emit()" />`,
})
export class UseNewCreditCardComponent {
  readonly useCard = output();

  /**
   * A field, because the template can read members of the component but not the imported enum.
   */
  protected readonly icon = IconEnum.FAC.CARD_DEFAULT;
}
