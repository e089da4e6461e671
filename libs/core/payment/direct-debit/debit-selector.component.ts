/*
 * Form in which the passenger enters an IBAN and picks a day. The IBAN is regrouped while it is
 * typed, checked without its blanks, and handed to the state service on submission, which also
 * announces that the step is complete.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type AbstractControl, NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { formatIban } from '@core/design/display/iban-formatter.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { DsInputTextComponent } from '@core/design/inputs/text/ds-input-text.component';
import { TranslatePipe } from '@ngx-translate/core';
import { isValidIBAN } from 'ibantools';
import { DebitService } from './debit.service';

const withoutBlanks = (iban: string) => iban.replace(/\s/g, '');
/**
 * An empty field passes here, so that only the "required" rule reports it.
 */
const checkIban = ({ value }: AbstractControl<string>) => (!value || isValidIBAN(withoutBlanks(value)) ? null : { iban: true });

/** Asks for the bank account of a direct debit, and for the day of the month. */
@Component({
  selector: 'app-debit-selector',
  imports: [DsButtonComponent, DsInputFieldComponent, DsInputTextComponent, ReactiveFormsModule, TranslatePipe],
  templateUrl: './debit-selector.component.html',
  styleUrl: './debit-selector.component.scss',
})
export class DebitSelectorComponent {
  private readonly service = inject(DebitService);

  protected readonly iconEnum = IconEnum;
  /**
   * Both days exist in every month, so the date computed from them never runs over into the next
   * one.
   */
  protected readonly AVAILABLE_WITHDRAWAL_VALUES = [5, 15];
  /**
   * Starts with the IBAN entered earlier, if there is one.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    iban: [formatIban(this.service.getDebitInfo()?.iban), [Validators.required, checkIban]],
    withdrawalDate: [this.AVAILABLE_WITHDRAWAL_VALUES[0], Validators.required],
  });

  constructor() {
    const { iban } = this.form.controls;
    iban.valueChanges.pipe(takeUntilDestroyed()).subscribe((typed) => {
      const text = formatIban(typed);
      // Without emitEvent: false, writing the formatted text would trigger this subscription
      // again. Text that is already formatted is left alone.
      if (text !== typed) iban.setValue(text, { emitEvent: false });
    });
  }

  protected submit(): void {
    if (this.form.invalid) return;
    const { iban, withdrawalDate } = this.form.getRawValue();
    // Stored before the notification, so that whoever reacts to it finds the new account.
    this.service.setDebitInfo({ iban: withoutBlanks(iban), withdrawalDate });
    this.service.notifyActionComplete();
  }
}
