/*
 * Turns the languages and dial codes of the phone library into rows of flag, name and code, and
 * hands the tapped country back as the result of the sheet. The list is built once, when the
 * component is created.
 */
import { Component, inject } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { I18nService } from '@core/foundation/language/i18n.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { TranslatePipe } from '@ngx-translate/core';
import type { PhoneCountry } from './phone-countries';
import type { COUNTRIES } from './phone-country.sheet';
import { listPhoneCountries } from './phone-library';

/**
 * The sheet in which the passenger picks the country of a phone number. The list's library is loaded with this component, so the
 * sheet never opens without countries.
 */
@Component({
  selector: 'app-phone-country',
  imports: [ModalComponent, TranslatePipe],
  template: `
    <app-modal>
      <h2>{{ 'account.countryPhone' | translate }}</h2>
      <ul class="card parted">
        @for (country of countries; track country.iso2) {
          <li>
            <button type="button" (click)="selectCountry(country)">
              <img [src]="'flags/' + country.iso2.toUpperCase() + '.svg'" alt="" loading="lazy" />
              <span>{{ country.name }}</span>
              <b>+{{ country.dialCode }}</b>
            </button>
          </li>
        }
      </ul>
    </app-modal>
  `,
  styleUrls: ['../frame/option-list.scss', './phone-country.component.scss'],
})
export class PhoneCountryComponent {
  /**
   * COUNTRIES is imported as a type only. It types the result that `close` accepts, and as the
   * import vanishes at run time, this component and the sheet that loads it don't import each
   * other in a circle.
   */
  private readonly sheet = thisSheet<typeof COUNTRIES>();

  /**
   * Sorting by name gives up the order in which the main countries come first. `sort` works in
   * place, but on an array made by this very call, so no other user of the list is affected.
   */
  protected readonly countries = listPhoneCountries(inject(I18nService).returnKnownLanguage()).sort((a, b) =>
    a.name.localeCompare(b.name),
  );

  protected selectCountry(country: PhoneCountry): Promise<void> {
    return this.sheet.close(country);
  }
}
