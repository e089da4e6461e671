/*
 * Holds the country whose dial code the button shows. After the first render it loads the list of
 * countries and picks one by the stored number or the configuration; later ones come from the
 * modal or from callers. All of them pass through `updateSelectedCountry`, which also tells the
 * parent.
 */
import { afterNextRender, Component, DestroyRef, inject, input, output, signal } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { TranslatePipe } from '@ngx-translate/core';
import { findCountryByDialCode, FRANCE, type PhoneCountry } from './phone-countries';
import { COUNTRIES } from './phone-country.sheet';

/** A button with flag and dial code, in front of a phone number. */
@Component({
  selector: 'app-input-countrycode',
  imports: [TranslatePipe],
  template: `
    @let country = selectedCountry();
    <button
      type="button"
      [class.disabled]="disabled()"
      [disabled]="disabled()"
      [attr.aria-label]="'aria.field.dialCode' | translate: { country: country.name, code: country.dialCode }"
      (click)="openCountryList()"
    >
      <img [src]="'flags/' + country.iso2.toUpperCase() + '.svg'" alt="" />
      +{{ country.dialCode }}
    </button>
  `,
  styleUrl: './input-countrycode.component.scss',
})
export class InputCountrycodeComponent {
  private readonly config = inject(ConfigService);
  private readonly i18n = inject(I18nService);
  private readonly modals = inject(ModalService);
  private readonly destroyRef = inject(DestroyRef);

  readonly disabled = input<boolean | null>();
  /** The stored phone number, with its dial code. */
  readonly phoneValue = input<string | null>();

  readonly onCountryChange = output<PhoneCountry>();

  /**
   * Stays France if no other country is found. This start value is not emitted.
   */
  protected readonly selectedCountry = signal(FRANCE);
  /**
   * Empty until `chooseFirstCountry` has loaded the list; until then no dial code is found.
   */
  private countries: PhoneCountry[] = [];

  constructor() {
    afterNextRender(() => void this.chooseFirstCountry());
  }

  findCountryByDialCode(fullNumber: string): PhoneCountry | undefined {
    return findCountryByDialCode(fullNumber, this.countries);
  }

  updateSelectedCountry(country?: PhoneCountry): void {
    // Without a country the selection stays. The callers in this class wait before they call, so
    // the component may be gone by now, and its output must no longer emit.
    if (!country || this.destroyRef.destroyed) return;
    this.selectedCountry.set(country);
    this.onCountryChange.emit(country);
  }

  protected async openCountryList(): Promise<void> {
    this.updateSelectedCountry(await this.modals.ask(COUNTRIES));
  }

  private async chooseFirstCountry(): Promise<void> {
    const { listPhoneCountries } = await import('./phone-library');
    this.countries = listPhoneCountries(this.i18n.returnKnownLanguage());
    // Read after the import, so a number that arrived meanwhile still counts.
    const stored = this.phoneValue();
    const configured = this.config.getConfig('global.default.phone_indicator');
    // A stored number of unknown country does not fall back to the configured one. The configured
    // code has to be in lower case, like `iso2`, to match.
    this.updateSelectedCountry(
      stored ? this.findCountryByDialCode(stored) : this.countries.find(({ iso2 }) => iso2 === configured),
    );
  }
}
