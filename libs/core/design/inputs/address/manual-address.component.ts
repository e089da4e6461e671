import { Component, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators, type ValidatorFn } from '@angular/forms';
import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';
import { TranslatePipe } from '@ngx-translate/core';
import { distinctUntilChanged, map, skip, startWith } from 'rxjs';
import { InputFieldComponent } from '@core/design/inputs/frame/input-field.component';
import { InputTextComponent } from '@core/design/inputs/text/input-text.component';

const createPart = (rule: ValidatorFn) => new FormControl('', { nonNullable: true, validators: [Validators.required, rule] });

/** A form for an address that the geocoder doesn't know. */
@Component({
  selector: 'app-manual-address',
  imports: [InputFieldComponent, InputTextComponent, TranslatePipe],
  template: `
    <p>{{ 'account.adressCompleted.noFindAddress' | translate }}</p>
    @for (part of parts; track part) {
      <app-input-field [label]="'account.adressCompleted.' + part | translate">
        <app-input-text
          [formGroup]="manualAddressControlGroup"
          [formControlName]="part"
          [type]="part === 'zip' ? 'number' : 'text'"
          [required]="true"
          [showErrors]="true"
        />
      </app-input-field>
    }
  `,
  styles: `
    :host {
      display: block;
      margin: 12px 0 4px;
    }
    p {
      margin: 0 0 8px;
      font-weight: 700;
    }
  `,
})
export class ManualAddressComponent {
  /**
   * Emits the address on one line whenever it changes and all parts are valid. Emits an empty text once a part becomes invalid.
   */
  readonly composed = output<string>();

  protected readonly parts = ['number', 'street', 'city', 'zip', 'country'];
  protected readonly manualAddressControlGroup = new FormGroup({
    number: createPart(Validators.pattern(ValidationPatterns.STREET_NUMBER)),
    street: createPart(Validators.minLength(5)),
    city: createPart(Validators.minLength(3)),
    zip: createPart(Validators.minLength(5)),
    country: createPart(Validators.minLength(5)),
  });

  constructor() {
    const addresses = this.manualAddressControlGroup.valueChanges.pipe(
      map(() => (this.manualAddressControlGroup.valid ? this.stringifyAddress() : '')),
      startWith(''),
      distinctUntilChanged(),
      skip(1),
      takeUntilDestroyed(),
    );
    addresses.subscribe((address) => this.composed.emit(address));
  }

  /** Writes the address on one line. In that, commas part the town from the street and the country, so it has none of its own. */
  private stringifyAddress(): string {
    const { number, street, city, zip, country } = this.manualAddressControlGroup.getRawValue();
    return `${number} ${street},  ${zip} ${city.replaceAll(',', '')},  ${country}`.trim();
  }
}
