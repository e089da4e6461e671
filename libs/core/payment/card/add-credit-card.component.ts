import { Component, input, output } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { TranslatePipe } from '@ngx-translate/core';

/** Offers to take another card. */
@Component({
  selector: 'app-add-credit-card',
  imports: [IconComponent, TranslatePipe],
  template: `
    <button type="button" class="card" (click)="addCard.emit()">
      <img alt="" src="/libs/core/assets/images/payment/hands-card.svg" />
      <span>{{ text() | translate }}</span>
      <app-icon [icon]="iconEnum.FAR.faCreditCard" />
    </button>
  `,
  styleUrl: './card-tile.scss',
})
export class AddCreditCardComponent {
  /** Translation key. */
  readonly text = input('payments.addNewCard');

  readonly addCard = output();
  protected readonly iconEnum = IconEnum;
}
