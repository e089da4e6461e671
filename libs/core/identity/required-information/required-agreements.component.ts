import { Component, computed, input, output } from '@angular/core';
import { ReactiveFormsModule, type FormGroup } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { TranslatePipe } from '@ngx-translate/core';
import { PlainTextPipe } from '@core/design/display/plain-text.pipe';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import type { AgreementText } from '@core/identity/agreements/agreement';

/** The agreements of one service, each bound to the control that bears its id. A tap on the words opens the text. */
@Component({
  selector: 'app-required-agreements',
  imports: [IonCheckbox, PlainTextPipe, ReactiveFormsModule, SelectTranslationPipe, TranslatePipe],
  template: `
    @for (agreement of rows(); track agreement.id) {
      @let label = (agreement | selectTranslation: 'label') ?? '' | translate;
      <div [formGroup]="form()">
        <ion-checkbox [formControlName]="agreement.id" [aria-label]="label | plainText" />
        <button type="button" (click)="labelTap.emit(agreement)">
          <span [innerHTML]="label"></span>{{ agreement.mandatory ? '*' : '' }}
        </button>
      </div>
    }
  `,
  styles: `
    div {
      display: flex;
      gap: var(--s12);
      align-items: center;
      min-height: 56px;
    }
    ion-checkbox {
      flex: none;
    }
    button {
      min-height: 44px;
      padding: 0;
      background: none;
      color: var(--yd-primary);
      font: inherit;
      text-align: left;
    }
  `,
})
export class RequiredAgreementsComponent {
  readonly form = input.required<FormGroup>();
  readonly agreements = input.required<AgreementText[]>();
  readonly labelTap = output<AgreementText>();

  protected readonly rows = computed(() =>
    this.agreements()
      .filter(({ active }) => active)
      .toSorted((a, b) => (a.displayOrder ?? 0) - (b.displayOrder ?? 0)),
  );
}
