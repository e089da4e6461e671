import { afterNextRender, Component, DestroyRef, effect, inject, input, linkedSignal, untracked } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { FormatErrorPipe } from '@core/design/display/format-error.pipe';
import { I18nService } from '@core/foundation/language/i18n.service';
import { IonInput } from '@ionic/angular/ion-input';
import { FieldControlDirective } from '@core/design/inputs/frame/field-control.directive';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { FieldInput } from '@core/design/inputs/frame/field-input.base';
import { findCountryByDialCode, FRANCE, toNationalNumber, type PhoneCountry } from './phone-countries';

export interface PhoneChange {
  /** "+", the dial code and the national number; empty when the passenger has emptied the field. */
  fullPhoneNumber: string;
  isValid: boolean;
}

/** Shows the national number and keeps the full one in the caller's control. */
@Component({
  selector: 'app-input-phone',
  imports: [FieldControlDirective, FieldErrorComponent, FormatErrorPipe, IonInput, ReactiveFormsModule],
  template: `
    <ion-input
      [appFieldControl]="this"
      [formControl]="phoneNumberControl"
      [name]="formControlName() ?? ''"
      [readonly]="!!isReadOnly()"
      [required]="!!required()"
      type="tel"
      inputmode="numeric"
      autocomplete="tel-national"
      enterkeyhint="enter"
      (ionInput)="takeTyped($event.detail.value ?? '')"
      (ionFocus)="onFocus.emit($event)"
      (ionBlur)="control()?.markAsTouched(); onBlur.emit($event)"
    />
    <app-field-error [id]="errorId" [message]="shownErrors() | formatError" />
  `,
})
export class InputPhoneComponent extends FieldInput<PhoneChange> {
  private readonly i18n = inject(I18nService);
  private readonly destroyRef = inject(DestroyRef);

  readonly formControlName = input<string | null>();
  readonly country = input<PhoneCountry | null>(FRANCE);

  override readonly controlName = this.formControlName;
  protected readonly phoneNumberControl = new FormControl('', { nonNullable: true });
  private readonly currentCountry = linkedSignal(() => this.country() ?? FRANCE);

  constructor() {
    super();
    effect(() => {
      const { dialCode } = this.country() ?? FRANCE;
      untracked(() => this.changeDialCode(dialCode));
    });
    afterNextRender(() => {
      const stored = this.control()?.value as string | null;
      if (stored) void this.setFullPhoneNumber(stored);
    });
  }

  async setFullPhoneNumber(fullNumber: string): Promise<void> {
    const country = findCountryByDialCode(fullNumber, await this.listCountries());
    if (country) this.currentCountry.set(country);
    this.updateFinalPhoneValue(this.currentCountry().dialCode, fullNumber);
  }

  async setCountry(iso2: string): Promise<void> {
    const country = (await this.listCountries()).find((known) => known.iso2 === iso2);
    if (!country) return;
    this.currentCountry.set(country);
    this.changeDialCode(country.dialCode);
  }

  /** Two empty texts empty the field and leave the form as it is. */
  updateFinalPhoneValue(dialCode: string, number: string): void {
    const national = toNationalNumber(number, { ...this.currentCountry(), dialCode });
    this.phoneNumberControl.setValue(national);
    if (dialCode && national) void this.report(`+${dialCode}${national}`);
  }

  protected takeTyped(text: string): void {
    this.control()?.markAsDirty();
    const country = this.currentCountry();
    if (toNationalNumber(text, country)) {
      this.updateFinalPhoneValue(country.dialCode, text);
    } else {
      this.phoneNumberControl.setValue('');
      this.control()?.setValue('');
      this.onChange.emit({ fullPhoneNumber: '', isValid: false });
    }
  }

  private changeDialCode(dialCode: string): void {
    const number = this.phoneNumberControl.value;
    if (number) this.updateFinalPhoneValue(dialCode, number);
  }

  private async report(fullPhoneNumber: string): Promise<void> {
    this.control()?.setValue(fullPhoneNumber);
    const { isValidPhoneNumber } = await import('./phone-library');
    if (this.destroyRef.destroyed || this.control()?.value !== fullPhoneNumber) return;
    const isValid = isValidPhoneNumber(fullPhoneNumber);
    // "+33 6…" loses its "+" when it is typed key by key: the dial code then stands there twice.
    const { dialCode } = this.currentCountry();
    const withoutSecondCode = fullPhoneNumber.replace(`+${dialCode}${dialCode}`, `+${dialCode}`);
    if (!isValid && isValidPhoneNumber(withoutSecondCode)) this.updateFinalPhoneValue(dialCode, withoutSecondCode);
    else this.onChange.emit({ fullPhoneNumber, isValid });
  }

  private async listCountries(): Promise<PhoneCountry[]> {
    const { listPhoneCountries } = await import('./phone-library');
    return listPhoneCountries(this.i18n.returnKnownLanguage());
  }
}
