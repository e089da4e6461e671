/*
 * Shows a text field with the currency's symbol and limits its content to a range while the
 * passenger types. The text itself, not a number, goes to the parent through `typed`.
 */
import { getCurrencySymbol } from '@angular/common';
import { Component, inject, input, model } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { TranslatePipe } from '@ngx-translate/core';
import { keepWithin, type AmountRange } from './amount';

/** A field for an amount of money, in major units. */
@Component({
  selector: 'app-amount',
  imports: [TranslatePipe],
  template: `
    <label>
      <span>{{ 'jackpot.amount' | translate }} :</span>
      <input
        #field
        type="text"
        inputmode="decimal"
        autocomplete="off"
        maxlength="10"
        [value]="typed()"
        (focus)="field.select()"
        (input)="take(field)"
      />
      <b>{{ currencySymbol }}</b>
    </label>
  `,
  styleUrl: './amount.component.scss',
})
export class AmountComponent {
  private readonly config = inject(ConfigService);

  /** The text in the field, which `readAmount` turns into a number. */
  readonly typed = model.required<string>();
  readonly range = input.required<AmountRange>();

  protected readonly currencySymbol = getCurrencySymbol(
    this.config.getConfig('global.currency'),
    'narrow',
    this.config.getConfig('global.locale'),
  );

  protected take(field: HTMLInputElement): void {
    // Written to the field directly, because the binding doesn't run if the signal keeps its
    // value: with a maximum of 1000, '1000' typed on to '10000' becomes '1000' again, and the
    // field would go on showing '10000'.
    field.value = keepWithin(field.value, this.range());
    this.typed.set(field.value);
  }
}
