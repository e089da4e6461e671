/*
 * Draws a full-width button with an icon, a title and a chevron, and tells the caller when it is
 * tapped. While `isBusy` is true, a spinner takes the chevron's place and the button is announced
 * as busy.
 */
import { Component, input, output } from '@angular/core';
import { DsSpinnerComponent } from '@core/design/buttons/ds-spinner.component';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';

/** A wide row that opens something when tapped. The caller translates its text. */
@Component({
  selector: 'app-ds-account-card',
  imports: [DsSpinnerComponent, IconComponent],
  template: `
    <button
      type="button"
      [style.background]="backgroundColor()"
      [attr.aria-busy]="isBusy() || null"
      (click)="clickElement.emit()"
    >
      <app-icon [icon]="icon()" />
      <span>{{ title() }}</span>
      @if (isBusy()) {
        <app-ds-spinner size="20px" />
      } @else {
        <app-icon [icon]="iconEnum.FAR.faChevronRight" />
      }
    </button>
  `,
  styles: `
    :host {
      display: block;
    }
    button {
      display: flex;
      gap: var(--s16);
      align-items: center;
      width: 100%;
      min-height: 50px;
      padding: var(--s8) var(--s20, 20px);
      border-radius: inherit;
      color: var(--yd-account-qr_code, inherit);
      font-size: var(--t14);
      font-weight: 700;
      text-align: left;
    }
    button:focus-visible {
      outline-color: var(--yd-primary);
    }
    span {
      flex: 1;
    }
    app-icon {
      color: var(--yd-primary);
      font-size: 20px;
    }
  `,
  host: { '[attr.title]': 'null' },
})
export class DsAccountCardComponent {
  /**
   * Shares its name with the HTML attribute that shows a tooltip, so the host binding removes that
   * attribute.
   */
  readonly title = input<string | null>();
  readonly icon = input<Icon | null>();
  /**
   * The default holds only if the caller leaves this input out. Binding null replaces it, and the
   * button then gets no inline background.
   */
  readonly backgroundColor = input<string | null>('var(--yd-account-qr_code-carding-background)');
  /** Whether the action that a tap has started is under way. Shows a spinner. */
  readonly isBusy = input(false);

  /**
   * Also emits while `isBusy` is true, since the button isn't disabled: a caller that must not
   * start twice has to guard against it.
   */
  readonly clickElement = output();

  protected readonly iconEnum = IconEnum;
}
