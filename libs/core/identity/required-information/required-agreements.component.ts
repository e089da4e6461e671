/*
 * Lists the active agreements of a service as rows that can be ticked and read. The ticks live in
 * the parent's form: a row takes its state from the control with the agreement's id and writes
 * changes back there. Opening a text is left to the parent through `read`.
 */
import { Component, computed, input, output } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { AgreementText } from '@core/identity/agreements/agreement';
import { AgreementRowComponent } from '@core/design/account/agreement-row.component';

/** The agreements of one service. The form has a control for each, called by the agreement's id. */
@Component({
  selector: 'app-required-agreements',
  imports: [AgreementRowComponent],
  template: `
    @for (agreement of rows(); track agreement.id) {
      <app-agreement-row
        [agreement]="agreement"
        [isMissing]="missing().includes(agreement.id)"
        [checked]="!!form().get(agreement.id)?.value"
        (checkedChange)="form().get(agreement.id)?.setValue($event)"
        (read)="read.emit(agreement)"
      />
    }
  `,
  styles: `
    :host:not(:empty) {
      display: block;
      padding: var(--s4) var(--s16);
      border-radius: var(--yd-radius);
      background: var(--yd-white);
      box-shadow: var(--card-shadow);
    }
    app-agreement-row + app-agreement-row {
      border-top: 1px solid var(--line);
    }
  `,
})
export class RequiredAgreementsComponent {
  readonly form = input.required<FormGroup>();
  readonly agreements = input.required<AgreementText[]>();
  readonly missing = input<readonly string[]>([]);
  readonly read = output<AgreementText>();

  /**
   * Filtering and `toSorted` make new arrays, so the parent's input stays unchanged. An agreement
   * without an order counts as 0: orders 2, none, 1 become none, 1, 2.
   */
  protected readonly rows = computed(() =>
    this.agreements()
      .filter(({ active }) => active)
      .toSorted((a, b) => (a.displayOrder ?? 0) - (b.displayOrder ?? 0)),
  );
}
