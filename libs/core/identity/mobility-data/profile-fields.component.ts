/*
 * Draws one read-only input for each requested field that has an entry in `PROFILE_FIELD_DISPLAY`,
 * in the order the parent gives. The values come from the parent's form, whose controls are
 * addressed by the field names. `shown` joins the names with their display data, and the template
 * hands each entry to `app-form-input`.
 */
import { Component, computed, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { ProfileField } from '@core/identity/user/profile-field';
import { PROFILE_FIELD_DISPLAY } from './profile-field-display';

/** Shows personal data in fields that can't be changed. */
@Component({
  selector: 'app-profile-fields',
  imports: [FormInputComponent, TranslatePipe],
  template: `
    @for (field of shown(); track field.name) {
      <app-form-input
        [class.half]="field.position"
        [inputForm]="form()"
        [inputModel]="field.name"
        [inputType]="field.type"
        [inputLabel]="field.label | translate"
        [inputIcon]="field.icon"
        [inputPosition]="field.position"
        [isRequired]="true"
        [readonly]="true"
        [editable]="true"
        [checkIsCertif]="false"
        [isServiceForm]="true"
        [withoutVerif]="true"
      />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      row-gap: var(--s8);
    }
    app-form-input {
      flex: 0 0 100%;
    }
    .half {
      flex-basis: 50%;
    }
  `,
})
export class ProfileFieldsComponent {
  readonly form = input.required<FormGroup>();
  readonly fields = input.required<ProfileField[]>();

  protected readonly shown = computed(() => {
    // One name alone takes the full width; only the pair is split into halves.
    const haveBothNames = [ProfileField.LASTNAME, ProfileField.FIRSTNAME].every((name) => this.fields().includes(name));
    return this.fields().flatMap((name) => {
      const display = PROFILE_FIELD_DISPLAY[name];
      // A field without an entry, such as the picture, is dropped, since an empty array adds
      // nothing.
      return display ? [{ name, ...display, position: haveBothNames ? SIDES[name] : undefined }] : [];
    });
  });
}

/**
 * Read only when `shown` is computed, after the module has loaded, so it may stand below the
 * class.
 */
const SIDES: Partial<Record<ProfileField, 'left' | 'right'>> = {
  [ProfileField.LASTNAME]: 'left',
  [ProfileField.FIRSTNAME]: 'right',
};
