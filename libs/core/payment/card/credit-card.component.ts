import { Component, computed, input, output } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { TranslatePipe } from '@ngx-translate/core';
import type { CardPicture } from './card-picture';

export type CardArea = 'number' | 'label' | 'expirationDate' | 'cvc';

/** The picture of a bank card: a saved one, or the one that is being typed. */
@Component({
  selector: 'app-credit-card',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './credit-card.component.html',
  styleUrl: './credit-card.component.scss',
})
export class CreditCardComponent {
  readonly card = input<CardPicture>({});
  /** The part that is being typed. For "cvc", the card shows its back. */
  readonly focusItem = input<CardArea>();
  /** "select" adds a button that chooses the card. Undefined while the card is being typed: a tap then leads to the fields. */
  readonly displayType = input<'select' | 'display'>();
  readonly isDefault = input<boolean | null>(false);

  readonly callbackCard = output();
  readonly setFocus = output<CardArea>();

  protected readonly iconEnum = IconEnum;
  protected readonly brand = computed(() => this.card().brand || 'cb');

  protected tap({ target }: Event): void {
    const area = (target as HTMLElement).closest<HTMLElement>('[data-area]')?.dataset['area'];
    if (area && !this.displayType()) this.setFocus.emit(area as CardArea);
  }
}
