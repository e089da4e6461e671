/*
 * Collects a card number, holder name, expiry date and security code in one reactive form and
 * offers them in two shapes. Each change of the form flows through a signal into `picture`, which
 * a parent can draw while the passenger types. `read` takes the same form once, when the card is
 * to be sent, and yields null while a field is empty. Focus travels both ways: the text fields
 * report it through `focused`, and a parent moves it with `focus`.
 */
import { Component, computed, inject, output, viewChildren } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { DatePickerOptions } from '@core/design/inputs/date/date-options';
import { DsInputDatepickerComponent } from '@core/design/inputs/date/ds-input-datepicker.component';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { DsInputTextComponent } from '@core/design/inputs/text/ds-input-text.component';
import { localNow, toLocalTime } from '@core/foundation/language/local-time';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { fullName } from '@core/foundation/passenger/user-state';
import { TranslatePipe } from '@ngx-translate/core';
import { getCardType, type CardPicture } from './card-picture';
import type { CardArea } from './credit-card.component';

const NUMBER_LENGTH = 16;
/**
 * Drops all but the digits, then puts a blank after each group of four that has another digit
 * behind it. "123456789" becomes "1234 5678 9", while "12345678" becomes "1234 5678" without a
 * trailing blank.
 */
const formatValueForDisplay = (number: string) => number.replace(/\D/g, '').replace(/(\d{4})(?=\d)/g, '$1 ');

/** The app's own form for a card, for providers that have no fields of their own. */
@Component({
  selector: 'app-own-card-form',
  imports: [DsInputDatepickerComponent, DsInputFieldComponent, DsInputTextComponent, ReactiveFormsModule, TranslatePipe],
  template: `
    <app-ds-input-field [label]="'payments.cardNumber' | translate" [icon]="iconEnum.FAR.faCreditCard">
      <app-ds-input-text
        type="number"
        formName="number"
        [maxLength]="numberLength"
        [required]="true"
        [formGroup]="paymentForm"
        (onFocus)="focused.emit('number')"
        (onBlur)="focused.emit(undefined)"
      />
    </app-ds-input-field>
    <app-ds-input-field [label]="'payments.cardPerson' | translate" [icon]="iconEnum.FAS.faUser">
      <app-ds-input-text
        type="text"
        formName="label"
        [required]="true"
        [formGroup]="paymentForm"
        (onFocus)="focused.emit('label')"
        (onBlur)="focused.emit(undefined)"
      />
    </app-ds-input-field>
    <div class="row">
      <app-ds-input-field [label]="'payments.expirationDate' | translate" [icon]="iconEnum.FAR.faCalendarAlt">
        <app-ds-input-datepicker formName="expirationDate" [options]="expiry" [required]="true" [formGroup]="paymentForm" />
      </app-ds-input-field>
      <app-ds-input-field [label]="'payments.cvv' | translate">
        <app-ds-input-text
          type="number"
          formName="cvc"
          [maxLength]="3"
          [required]="true"
          [formGroup]="paymentForm"
          (onFocus)="focused.emit('cvc')"
          (onBlur)="focused.emit(undefined)"
        />
      </app-ds-input-field>
    </div>
  `,
  styles: `
    .row {
      display: grid;
      grid-template-columns: 2fr 1fr;
      gap: 12px;
    }
  `,
})
export class OwnCardFormComponent {
  private readonly inputs = viewChildren(DsInputTextComponent);

  /**
   * Emits undefined when a text field loses focus, so that the picture no longer points to a part.
   */
  readonly focused = output<CardArea | undefined>();

  protected readonly iconEnum = IconEnum;
  /** Leaves room for the three blanks that a phone's autofill adds. */
  protected readonly numberLength = NUMBER_LENGTH + 3;
  protected readonly expiry: DatePickerOptions = { presentation: 'month-year', min: localNow().toISODate() ?? undefined };
  protected readonly paymentForm = inject(NonNullableFormBuilder).group({
    number: ['', Validators.required],
    label: [fullName(inject(UserRecordService).current()), Validators.required],
    expirationDate: ['', Validators.required],
    cvc: ['', Validators.required],
  });
  /**
   * `valueChanges` emits only from the first change on. The initial value lets `picture` show the
   * prefilled name before that, and keeps this signal from being undefined.
   */
  private readonly typed = toSignal(this.paymentForm.valueChanges, { initialValue: this.paymentForm.getRawValue() });

  readonly picture = computed<CardPicture>(() => {
    const { number = '', label, expirationDate, cvc } = this.typed();
    const end = expirationDate ? toLocalTime(expirationDate).toFormat('MM/yy') : undefined;
    return { number: formatValueForDisplay(number), label, expirationDate: end, cvc, brand: getCardType(number) };
  });

  constructor() {
    const { number } = this.paymentForm.controls;
    // Cuts what was typed or filled in to 16 digits: "1234 5678 9012 3456" becomes
    // "1234567890123456". `setValue` makes this subscription run again, and the comparison ends it
    // there, because the second value is already clean. Without it, the call would repeat forever.
    number.valueChanges.pipe(takeUntilDestroyed()).subscribe((typed) => {
      const digits = typed.replace(/\D/g, '').slice(0, NUMBER_LENGTH);
      if (digits !== typed) number.setValue(digits);
    });
  }

  /** Does nothing for the date, which has a picker in place of a text field. */
  focus(area: CardArea): void {
    void this.inputs()
      .find(({ formName }) => formName() === area)
      ?.setFocus();
  }

  /** Returns the card, or null while something is missing. */
  read() {
    // The required date is what lets the next lines parse `expirationDate` without a check for an
    // empty string.
    if (this.paymentForm.invalid) return null;
    const { number, label, expirationDate, cvc } = this.paymentForm.getRawValue();
    const { month, year } = toLocalTime(expirationDate);
    // The year is sent with its last two digits, so 2031 becomes 31. The number keeps its blanks
    // between the groups.
    return { isDefault: false, cvc, expMonth: month, expYear: year % 100, number: formatValueForDisplay(number), label };
  }
}
