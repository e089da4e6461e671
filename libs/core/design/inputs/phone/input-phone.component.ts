import { afterNextRender, Component, DestroyRef, effect, inject, input, output, untracked } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { FormatErrorPipe } from '@core/design/display/format-error.pipe';
import { I18nService } from '@core/foundation/language/i18n.service';
import { IonInput } from '@ionic/angular/ion-input';
import { FieldControlDirective } from '@core/design/inputs/frame/field-control.directive';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { FieldInput } from '@core/design/inputs/frame/field-input.base';
import { findCountryByDialCode, FRANCE, toFullNumber, toNationalNumber, type PhoneCountry } from './phone-countries';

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
  /** Emits when a number begins with the dial code of another country. */
  readonly countryFound = output<PhoneCountry>();

  override readonly controlName = this.formControlName;
  protected readonly phoneNumberControl = new FormControl('', { nonNullable: true });
  private currentCountry = FRANCE;

  constructor() {
    super();
    effect(() => {
      const country = this.country() ?? FRANCE;
      untracked(() => this.changeCountry(country));
    });
    afterNextRender(() => {
      const stored = this.control()?.value as string | null;
      if (stored) void this.showStored(stored);
    });
  }

  /** Kept for future editions; none uses it. */
  async setFullPhoneNumber(fullNumber: string): Promise<void> {
    await this.findCountry(fullNumber);
    this.updateFinalPhoneValue(this.currentCountry.dialCode, fullNumber);
  }

  /** Kept for future editions; none uses it. */
  async setCountry(iso2: string): Promise<void> {
    const { listPhoneCountries } = await import('./phone-library');
    const country = listPhoneCountries(this.i18n.returnKnownLanguage()).find((known) => known.iso2 === iso2);
    if (country) this.changeCountry(country);
  }

  /** Shows a number and puts it into the form. Two empty texts only empty the field; the form keeps its number. */
  updateFinalPhoneValue(dialCode: string, number: string): void {
    const national = toNationalNumber(number, { ...this.currentCountry, dialCode });
    this.phoneNumberControl.setValue(national);
    if (dialCode && national) void this.report(`+${dialCode}${national}`);
  }

  protected takeTyped(text: string): void {
    this.control()?.markAsDirty();
    const fullNumber = toFullNumber(text);
    if (fullNumber) void this.takeFullNumber(fullNumber, text);
    else this.takeNationalNumber(text);
  }

  /** Shows the stored number. The form keeps it as it is until the passenger changes it. */
  private async showStored(stored: string): Promise<void> {
    const isOfKnownCountry = await this.findCountry(stored);
    if (this.control()?.value !== stored) return;
    this.phoneNumberControl.setValue(isOfKnownCountry ? toNationalNumber(stored, this.currentCountry) : stored);
    await this.report(stored);
  }

  private async takeFullNumber(fullNumber: string, text: string): Promise<void> {
    const isOfKnownCountry = await this.findCountry(fullNumber);
    if (this.phoneNumberControl.value !== text) return; // more was typed meanwhile
    if (isOfKnownCountry) this.takeNationalNumber(fullNumber);
    else await this.report(fullNumber); // the dial code is still being typed
  }

  private takeNationalNumber(text: string): void {
    if (toNationalNumber(text, this.currentCountry)) {
      this.updateFinalPhoneValue(this.currentCountry.dialCode, text);
    } else {
      this.phoneNumberControl.setValue('');
      this.control()?.setValue('');
      this.onChange.emit({ fullPhoneNumber: '', isValid: false });
    }
  }

  private changeCountry(country: PhoneCountry): void {
    if (country.iso2 === this.currentCountry.iso2) return;
    this.currentCountry = country;
    const number = this.phoneNumberControl.value;
    if (!number) return;
    this.control()?.markAsDirty();
    this.updateFinalPhoneValue(country.dialCode, number);
  }

  /**
   * Finds the country of a number and returns whether it is known. If several countries share the dial code, the current one
   * stays.
   */
  private async findCountry(fullNumber: string): Promise<boolean> {
    const { findCountryOfNumber, listPhoneCountries } = await import('./phone-library');
    const language = this.i18n.returnKnownLanguage();
    const country =
      findCountryByDialCode(fullNumber, [this.currentCountry, ...listPhoneCountries(language)]) ??
      findCountryOfNumber(fullNumber, language);
    if (country && country.iso2 !== this.currentCountry.iso2 && !this.destroyRef.destroyed) {
      this.currentCountry = country;
      this.countryFound.emit(country);
    }
    return !!country;
  }

  private async report(fullPhoneNumber: string): Promise<void> {
    if (this.control()?.value !== fullPhoneNumber) this.control()?.setValue(fullPhoneNumber);
    const { isValidPhoneNumber } = await import('./phone-library');
    if (this.destroyRef.destroyed || this.control()?.value !== fullPhoneNumber) return;
    const isValid = isValidPhoneNumber(fullPhoneNumber);
    // On a keyboard without "+", a passenger who means "+33 6…" types "33 6…", to which the dial code is added once more.
    const { dialCode } = this.currentCountry;
    const withoutSecondCode = fullPhoneNumber.replace(`+${dialCode}${dialCode}`, `+${dialCode}`);
    const isTypedTwice = !isValid && !!this.control()?.dirty && isValidPhoneNumber(withoutSecondCode);
    if (isTypedTwice) this.updateFinalPhoneValue(dialCode, withoutSecondCode);
    else this.onChange.emit({ fullPhoneNumber, isValid });
  }
}
