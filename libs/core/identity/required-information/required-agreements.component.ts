import { Component, computed, input, output } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { AgreementText } from '@core/identity/agreements/agreement';
import { AgreementRowComponent } from '@core/identity/agreements/agreement-row.component';

/** The agreements of one service, each bound to the control that bears its id. */
@Component({
  selector: 'app-required-agreements',
  imports: [AgreementRowComponent],
  template: `
    @for (agreement of rows(); track agreement.id) {
      <app-agreement-row
        [agreement]="agreement"
        [checked]="!!form().get(agreement.id)?.value"
        (checkedChange)="form().get(agreement.id)?.setValue($event)"
        (read)="read.emit(agreement)"
      />
    }
  `,
})
export class RequiredAgreementsComponent {
  readonly form = input.required<FormGroup>();
  readonly agreements = input.required<AgreementText[]>();
  readonly read = output<AgreementText>();

  protected readonly rows = computed(() =>
    this.agreements()
      .filter(({ active }) => active)
      .toSorted((a, b) => (a.displayOrder ?? 0) - (b.displayOrder ?? 0)),
  );
}
