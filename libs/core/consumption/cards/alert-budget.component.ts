/*
 * Draws a card with three faces: a placeholder while loading, the current budget with an edit
 * label, or an invitation to create one. It keeps no state; the inputs pick the face and a click
 * goes to the parent as an event. The flag for showing the card is checked first, so without it
 * nothing is rendered, not even the placeholder, and the host collapses through its :empty rule.
 */
import { Component, input, output } from '@angular/core';
import type { Budget } from '@core/consumption/history/consumption.service';
import { PricePipe } from '@core/design/display/price.pipe';
import { TranslatePipe } from '@ngx-translate/core';

/** The monthly sum from which the passenger is warned, or an invitation to set one. */
@Component({
  selector: 'app-ds-alert-budget',
  imports: [PricePipe, TranslatePipe],
  template: `
    @if (showAlertBudget()) {
      @if (loading()) {
        <div class="budget is-loading"></div>
      } @else {
        <button type="button" class="budget" (click)="clickElement.emit()">
          <img alt="" src="assets/images/account/alert-budget.svg" />
          <span class="texts">
            @if (alertBudget()?.maxAmount; as cents) {
              <span>{{ 'quenvo.core.account.consumption.alert.title' | translate }}</span>
              <span class="amount">
                <b>{{ cents / 100 | price }}</b>{{ 'quenvo.core.account.consumption.alert.month' | translate }}
              </span>
              <b class="act">{{ 'quenvo.core.account.consumption.alert.edit' | translate }}</b>
            } @else {
              <span class="description">{{ 'quenvo.core.account.consumption.alert.description' | translate }}</span>
              <b class="act">{{ 'quenvo.core.account.consumption.alert.create' | translate }}</b>
            }
          </span>
        </button>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }
    /* Without content, leaves no gap in a list of cards. */
    :host:empty {
      display: none;
    }
    .budget {
      display: flex;
      align-items: center;
      gap: var(--s12);
      width: 100%;
      min-height: 136px;
      padding: var(--s12) var(--s16);
      border-radius: var(--yd-radius);
    }
    button {
      background: var(--yd-secondary);
      color: var(--ink);
      text-align: left;
    }
    img {
      flex: none;
      align-self: flex-end;
      width: 120px;
      margin-bottom: calc(-1 * var(--s12));
    }
    .texts {
      display: grid;
      flex: 1;
      gap: var(--s4);
      min-width: 0;
      line-height: 1.2;
    }
    .description,
    .amount,
    .act {
      font-size: var(--t14);
    }
    .amount b {
      font-size: var(--t26);
      font-weight: 900;
      font-variant-numeric: tabular-nums;
    }
    .act {
      text-decoration: underline;
      text-underline-offset: 2px;
    }
  `,
})
export class DsAlertBudgetComponent {
  /**
   * Takes precedence over the budget: while it is true, the button is absent and no click can be
   * emitted.
   */
  readonly loading = input<boolean | null>(false);
  /** Whether the network offers the warning. */
  readonly showAlertBudget = input<boolean | null>(false);
  /**
   * The amount is in cents, so 8000 is passed to the price pipe as 80. A missing budget and a
   * maxAmount of 0 are both falsy in the template and lead to the invitation.
   */
  readonly alertBudget = input<Pick<Budget, 'maxAmount'> | null>();

  /**
   * Fires for creating and editing alike. A parent that must tell them apart has to look at the
   * budget it passed in.
   */
  readonly clickElement = output();
}
