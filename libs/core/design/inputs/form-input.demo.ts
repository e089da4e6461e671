/*
 * Shows the form field in its various kinds and states: empty, filled, wrong, certified, as a
 * list, as a code, as half a row and as an address. The fields are all bound by name to the one
 * group `form`, so two fields with the same `inputModel` show and edit the same value. States that
 * normally come from the passenger's actions or account are forced in the constructor: one control
 * is marked as touched, and the fields tagged `#certified` are marked as certified after the first
 * drawing. No output is saved anywhere; a deletion just shows a toast.
 */
import { afterNextRender, Component, inject, signal, viewChildren } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { FormInputComponent } from './form-input.component';

@Component({
  selector: 'app-form-input-demo',
  imports: [FormInputComponent, IconComponent],
  template: `
    <section>
      <h2>Empty, filled, wrong</h2>
      <app-form-input
        [inputForm]="form"
        inputModel="empty"
        inputType="email"
        inputLabel="Adresse e-mail"
        [inputIcon]="icons.FAR.faAt"
      />
      <app-form-input
        [inputForm]="form"
        inputModel="firstName"
        inputType="text"
        inputLabel="Prénom"
        [inputIcon]="icons.FAS.faUser"
      />
      <app-form-input
        [inputForm]="form"
        inputModel="email"
        inputType="email"
        inputLabel="Adresse e-mail"
        [inputIcon]="icons.FAR.faAt"
      />
      <app-form-input
        [inputForm]="form"
        inputModel="coupon"
        inputType="text"
        inputLabel="Code promo"
        smallText="OK"
        error="Ce code n’est plus valable."
      />
    </section>
    <section>
      <h2>Certified: locked, to unlock, to delete</h2>
      <app-form-input
        #certified
        [inputForm]="form"
        inputModel="birthdate"
        inputType="text"
        inputLabel="Date de naissance"
        [inputIcon]="icons.FAL.faBirthdayCake"
        [editable]="false"
      />
      <app-form-input
        #certified
        [inputForm]="form"
        inputModel="lastName"
        inputType="text"
        inputLabel="Nom"
        [inputIcon]="icons.FAS.faUser"
        [readonly]="true"
      />
      <app-form-input
        #certified
        [inputForm]="form"
        inputModel="card"
        inputType="text"
        inputLabel="Numéro de carte"
        [deletable]="true"
        [editable]="false"
        (deleteClicked)="toaster.enabled({ content: 'deleteClicked' })"
      />
    </section>
    <section>
      <h2>Choices</h2>
      <app-form-input
        [inputForm]="form"
        inputModel="gender"
        inputType="select"
        inputLabel="Civilité"
        [inputIcon]="icons.FAS.faVenusMars"
      />
      <app-form-input
        [inputForm]="form"
        inputModel="stop"
        inputType="select"
        inputLabel="Départ"
        [values]="stops"
        [multiple]="true"
      />
      <app-form-input
        [inputForm]="form"
        inputModel="locked"
        inputType="select"
        inputLabel="Réseau"
        [values]="stops"
        [readonly]="true"
      />
    </section>
    <section>
      <h2>Other kinds</h2>
      <app-form-input
        [inputForm]="form"
        inputModel="password"
        inputType="password"
        inputLabel="Mot de passe"
        [inputIcon]="icons.FAR.faLock"
        [isPassword]="true"
        [smallText]="isShown() ? 'Masquer' : 'Voir'"
        (callbackSmallText)="isShown.set(!isShown())"
      />
      <app-form-input [inputForm]="form" inputModel="number" inputType="number" inputLabel="Numéro de permis" [maxSize]="12" />
      <app-form-input [inputForm]="form" inputModel="emailCode" inputType="emailCode" inputLabel="Code reçu par e-mail" />
      <app-form-input [inputForm]="form" inputModel="secretCode" inputType="secretCode" inputLabel="Code secret" />
      <app-form-input [inputForm]="form" inputModel="message" inputType="textarea" inputLabel="Ton message" [rows]="4" />
      <app-form-input [inputForm]="form" inputModel="profile" inputType="button" inputLabel="Profil" smallText="Ajouter" />
    </section>
    <section>
      <h2>Two halves, an icon before the text, a long text</h2>
      <div class="row">
        <app-form-input [inputForm]="form" inputModel="lastName" inputType="text" inputLabel="Nom" inputPosition="left" />
        <app-form-input [inputForm]="form" inputModel="firstName" inputType="text" inputLabel="Prénom" inputPosition="right" />
      </div>
      <app-form-input [inputForm]="form" inputModel="search" inputType="text" inputLabel="Où vas-tu ?" [withStartIcon]="true">
        <app-icon slot="ydStart" [icon]="icons.FAR.faSearch" />
      </app-form-input>
      <app-form-input
        [inputForm]="form"
        inputModel="long"
        inputType="text"
        inputLabel="Nom de l’établissement scolaire ou de l’employeur"
        [inputIcon]="icons.FAR.faBriefcase"
        smallText="Modifier"
      />
    </section>
    <section>
      <h2>Address</h2>
      <app-form-input
        [inputForm]="form"
        inputModel="address"
        inputType="address"
        inputLabel="Adresse"
        [inputIcon]="icons.FAR.faCity"
      />
    </section>
  `,
  styles: `
    .row {
      display: flex;
    }
    app-icon[slot] {
      font-size: 22px;
    }
  `,
})
export class FormInputDemo {
  /**
   * Used by the template alone, to make the press on the delete button of the card visible.
   */
  protected readonly toaster = inject(ToasterService);
  protected readonly icons = IconEnum;
  /**
   * Changes only the caption. The field switches its own type between `password` and `text` on the
   * same tap, because `isPassword` is set. Both start hidden and flip once per tap, so "Voir"
   * keeps going with a hidden password.
   */
  protected readonly isShown = signal(false);
  /**
   * The controls `stop` and `locked` hold the `id` of these entries, not the `name`: `['gare',
   * 'hopital']` selects the first and the third. The lists of `stop` and `locked` share this
   * array, while `gender` gets none since the field brings its own options.
   */
  protected readonly stops = [
    { id: 'gare', name: 'Gare Centrale' },
    { id: 'port', name: 'Port Fluvial' },
    { id: 'hopital', name: 'Saint-Aubin-les-Vannes Hôpital Nord' },
  ];
  /**
   * The keys must equal the `inputModel` texts of the template; the field looks its control up by
   * that name and gets undefined for an unknown one. `firstName` and `lastName` are each used by
   * two fields, so typing in the half-width "Nom" also changes the locked one above. `emailCode`
   * and `secretCode` are emptied whenever their field gets the focus. `stop` holds an array
   * because its list allows several choices, whereas `locked` holds a single id.
   */
  protected readonly form = new FormGroup({
    empty: new FormControl(''),
    firstName: new FormControl('Marie-Antoinette', Validators.required),
    lastName: new FormControl('Morvan', Validators.required),
    email: new FormControl('camille@', [Validators.required, Validators.email]),
    coupon: new FormControl('PRINTEMPS'),
    birthdate: new FormControl('14/07/1988'),
    card: new FormControl('0042 8816 3301'),
    gender: new FormControl(null),
    stop: new FormControl(['gare', 'hopital']),
    locked: new FormControl('port'),
    password: new FormControl('Trajet-2027!'),
    number: new FormControl(''),
    emailCode: new FormControl('', Validators.required),
    secretCode: new FormControl(''),
    message: new FormControl('Le bus de 8 h 12 ne passe plus par mon arrêt.'),
    profile: new FormControl('Étudiante'),
    search: new FormControl(''),
    long: new FormControl('Lycée professionnel agricole et horticole de la Franche-Vallée'),
    address: new FormControl(''),
  });
  /**
   * Collects the three fields that carry `#certified` in the template. The list is empty until the
   * view has been created.
   */
  private readonly certified = viewChildren<FormInputComponent>('certified');

  /**
   * Both steps stand in for something a passenger or an account would otherwise bring about.
   */
  constructor() {
    // Errors show only on touched controls. `camille@` satisfies `required` but not `email`, so
    // this field appears with its error right away, without anyone having to enter and leave it.
    this.form.controls.email.markAsTouched();
    // Has to wait for the first drawing, because in the constructor the query is still empty and
    // no field would be marked. By then each field has run its `ngOnInit`, which leaves `isCertif`
    // alone here since `checkIsCertif` isn't set. Writing the signal draws the fields again, now
    // with their certified look.
    afterNextRender(() => this.certified().forEach((field) => field.isCertif.set(true)));
  }
}
