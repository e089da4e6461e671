/*
 * Shows a number in a read-only field between a minus and a plus button, and tells the parent
 * which button was pressed. The inputs flow from the parent into the template and a press goes
 * back through `changeQuantity`. No count is stored here, so the number on screen changes only
 * when the parent binds a new `value`.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { QuantityEnum } from './quantity-enum';

/** A number between two buttons. Only emits the step that is asked for: the parent changes the number and keeps it in bounds. */
@Component({
  selector: 'app-ds-quantity',
  imports: [IconComponent, TranslatePipe],
  template: `
    <button
      type="button"
      [class.faded]="value() === min()"
      [attr.aria-label]="'aria.shop.ticket.remove' | translate"
      (click)="changeQuantity.emit(steps.LESS)"
    >
      <app-icon [icon]="iconEnum.FAS.faMinus" />
    </button>
    <input
      type="number"
      id="quantity"
      name="quantity"
      inputmode="numeric"
      pattern="[0-9]"
      readonly
      [attr.aria-label]="'aria.shop.ticket.quantity' | translate"
      [min]="min()"
      [max]="max()"
      [value]="value()"
    />
    <button
      type="button"
      [class.faded]="value() === max()"
      [attr.aria-label]="'aria.shop.ticket.add' | translate"
      (click)="changeQuantity.emit(steps.MORE)"
    >
      <app-icon [icon]="iconEnum.FAS.faPlus" />
    </button>
    <span class="spoken-only" role="status">{{ value() }}</span>
  `,
  styleUrl: './quantity.component.scss',
  host: { '[style.--backgroundColor]': 'background()', '[style.--textColor]': 'color()' },
})
export class DsQuantityComponent {
  /**
   * The bounds only fade a button, and only when `value` equals them exactly. The button stays
   * enabled: with `max` 5 and `value` 5, a press on plus still emits MORE.
   */
  readonly max = input<number | null>();
  readonly min = input<number | null>();
  readonly value = input<number | null>();
  readonly background = input('var(--yd-extra-dark-primary)');
  readonly color = input('var(--yd-white)');

  readonly changeQuantity = output<QuantityEnum>();

  /**
   * Templates reach only members of the class, so the imported enums are exposed through fields.
   */
  protected readonly steps = QuantityEnum;
  protected readonly iconEnum = IconEnum;
}
