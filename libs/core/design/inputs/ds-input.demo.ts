/*
 * Draws the text, date, date range and journey inputs on one page, each in several states, with
 * fixed sample data. The template hands `form` to the inputs along with the name of a control, so
 * what is typed lands in that group; the date range gets the separate group `range` instead. Two
 * signals hold whether the password and the code are readable, and the template derives the input
 * types from them. No service is injected, and nothing here reads the form back.
 */
import { Component, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IconEnum } from '@core/design/icons/icon-enum';
import { DsDaterangeComponent } from './date/ds-daterange.component';
import { DsInputDatepickerComponent } from './date/ds-input-datepicker.component';
import { DsInputFieldComponent } from './frame/ds-input-field.component';
import { DsInputTextComponent } from './text/ds-input-text.component';
import { InputItineraryComponent } from './text/input-itinerary.component';

@Component({
  selector: 'app-ds-input-demo',
  imports: [
    DsDaterangeComponent,
    DsInputDatepickerComponent,
    DsInputFieldComponent,
    DsInputTextComponent,
    InputItineraryComponent,
    ReactiveFormsModule,
  ],
  template: `
    <section>
      <h2>Text</h2>
      <app-ds-input-field label="Adresse e-mail" [icon]="icons.FAR.faAt">
        <app-ds-input-text [formGroup]="form" formName="email" type="email" [required]="true" />
      </app-ds-input-field>
      <app-ds-input-field
        label="Mot de passe"
        [icon]="icons.FAR.faLock"
        [caption]="isShown() ? 'Masquer' : 'Voir'"
        description="Au moins 8 caractères"
        (onCaptionClick)="isShown.set(!isShown())"
      >
        <app-ds-input-text [formGroup]="form" formName="password" [type]="isShown() ? 'text' : 'password'" />
      </app-ds-input-field>
      <app-ds-input-field [withVisibilityToggle]="true" (onInputContentVisibilityToggle)="isPinShown.set($event)">
        <app-ds-input-text [formGroup]="form" formName="pin" placeholder="Code" [type]="isPinShown() ? 'text' : 'password'" />
      </app-ds-input-field>
    </section>
    <section>
      <h2>Date</h2>
      <app-ds-input-field>
        <app-ds-input-datepicker
          [formGroup]="form"
          formName="birthdate"
          label="Date de naissance"
          [icon]="icons.FAL.faBirthdayCake"
          [options]="birthdate"
          [required]="true"
        />
      </app-ds-input-field>
      <app-ds-input-field label="Expiration" [icon]="icons.FAR.faCreditCard">
        <app-ds-input-datepicker [formGroup]="form" formName="expiration" [options]="expiration" />
      </app-ds-input-field>
      <app-ds-input-field label="Départ" [icon]="icons.FAR.faCalendarAlt">
        <app-ds-input-datepicker [formGroup]="form" formName="departure" [options]="departure" [isInit]="true" />
      </app-ds-input-field>
      <app-ds-input-field label="Date de naissance" [icon]="icons.FAL.faBirthdayCake" [isLocked]="true" [disabled]="true">
        <app-ds-input-datepicker [formGroup]="form" formName="certified" [isInit]="true" [isReadOnly]="true" />
      </app-ds-input-field>
    </section>
    <section>
      <h2>From when until when</h2>
      <app-ds-input-daterange [formGroup]="range" />
    </section>
    <section>
      <h2>Journey, without a frame</h2>
      <app-input-itinerary [inputForm]="form" inputModel="from" placeholder="Départ" hasShadow="light" />
      <br />
      <app-input-itinerary [inputForm]="form" inputModel="to" placeholder="Arrivée" hasShadow="dark" />
    </section>
  `,
})
export class DsInputDemo {
  protected readonly icons = IconEnum;
  /**
   * Drives both the caption and the input type of the password: a click on "Voir" sets it to true,
   * which gives the type `text` and the caption "Masquer".
   */
  protected readonly isShown = signal(false);
  /**
   * The event carries the new state, so it is stored as it comes rather than flipped like
   * `isShown`. Starting with true draws the code as plain text.
   */
  protected readonly isPinShown = signal(true);
  /**
   * `as const` keeps `presentation` as the literal `'date'` instead of widening it to `string`.
   * The `value` here belongs to the picker's options; the control `birthdate` itself starts as
   * null.
   */
  protected readonly birthdate = {
    max: '2026-01-01',
    value: '2008-01-01',
    presentation: 'date',
    header: 'account.formBirthday',
  } as const;
  protected readonly expiration = { min: '2026-01-01', presentation: 'month-year' } as const;
  protected readonly departure = { presentation: 'date-time', wheel: false } as const;
  /**
   * A group of its own, because the date range input is given a whole group and no control names.
   * The keys `start` and `end` are therefore fixed by that input, not chosen in the template.
   */
  protected readonly range = new FormGroup({ start: new FormControl(null), end: new FormControl(null) });
  /**
   * The keys must equal the `formName` and `inputModel` texts in the template, so rename both
   * together. The group starts out invalid: `email` is empty and `birthdate` is null, though both
   * are required.
   */
  protected readonly form = new FormGroup({
    email: new FormControl('', [Validators.required, Validators.email]),
    password: new FormControl('Trajet-2027!'),
    pin: new FormControl(''),
    birthdate: new FormControl(null, Validators.required),
    expiration: new FormControl(null),
    departure: new FormControl('2026-03-14T08:12'),
    certified: new FormControl('1988-07-14'),
    from: new FormControl('Gare Centrale'),
    to: new FormControl(''),
  });
}
