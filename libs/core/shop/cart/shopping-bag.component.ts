/*
 * Draws a round button with a count and reports taps on it. It keeps no cart state: the number
 * comes in from the parent, which also decides what a tap does.
 */
import { Component, input, output } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { TranslatePipe } from '@ngx-translate/core';

/** The button for the cart, with the number of tickets in it. */
@Component({
  selector: 'app-shopping-bag',
  imports: [IconComponent, TranslatePipe],
  template: `
    <button type="button" [attr.aria-label]="'aria.cart.open' | translate: { quantity: quantity() }" (click)="bagClicked.emit()">
      <app-icon [icon]="bag" />
      @if (quantity() > 0) {
        <b>{{ quantity() }}</b>
      }
    </button>
  `,
  styles: `
    button {
      position: relative;
      display: grid;
      place-items: center;
      width: 50px;
      height: 50px;
      border-radius: 50%;
      background: var(--bag-ground, var(--yd-light-primary));
      color: var(--bag-color, var(--yd-primary));
      font-size: 24px;
    }
    b {
      position: absolute;
      top: -4px;
      right: -4px;
      display: grid;
      place-items: center;
      min-width: 22px;
      height: 22px;
      padding: 0 4px;
      border-radius: 11px;
      background: var(--sun);
      color: var(--yd-black);
      font-size: min(var(--t12), 15px);
      line-height: 1;
    }
  `,
})
export class ShoppingBagComponent {
  /**
   * No badge is drawn at 0, which is also the value when nothing is bound: 0 gives the bare icon,
   * 3 gives the icon with a 3. The label for screen readers receives the number in both cases.
   */
  readonly quantity = input(0);

  readonly bagClicked = output();

  /**
   * A template reaches only members of its class, so the imported icon is exposed as a field.
   */
  protected readonly bag = IconEnum.FAR.faShoppingBag;
}
