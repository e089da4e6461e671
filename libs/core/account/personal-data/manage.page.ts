/*
 * Shows the passenger's details in a form that is loaded for the current owner of the session, and
 * saves them or deletes the phone number through the data service. Whether the phone is certified
 * lives in three places, the page's signal, the form and the phone field, which emptyPhone brings
 * back in line after a deletion. Saving leads back to the account page, provided the passenger is
 * still on this one.
 */
import { Component, computed, inject, linkedSignal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { PROFILE_DOCUMENT } from '@core/account/documents/profile-document.sheet';
import { PictureProfileComponent } from '@core/account/pictures/picture-profile.component';
import { DsAccountCgvComponent } from '@core/design/account/account-cgv.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { birthdateOptions, type DatePickerOptions } from '@core/design/inputs/date/date-options';
import { DsInputDatepickerComponent } from '@core/design/inputs/date/ds-input-datepicker.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { UserService } from '@core/identity/user/user.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { PersonalDataService } from './personal-data.service';

/** The passenger's names, phone number and date of birth, to be changed here. */
@Component({
  selector: 'app-manage',
  imports: [
    DsAccountCgvComponent,
    DsButtonComponent,
    DsInputDatepickerComponent,
    DsInputFieldComponent,
    FormInputComponent,
    HeaderPageClassicComponent,
    IonContent,
    LoadedComponent,
    PictureProfileComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './manage.page.html',
  styleUrl: './manage.page.scss',
})
export class ManagePage {
  private readonly data = inject(PersonalDataService);
  private readonly users = inject(UserService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  private readonly nav = inject(NavController);
  private readonly browser = inject(BrowserService);
  private readonly i18n = inject(I18nService);
  /**
   * Source of both loads below, so it must be declared before them.
   */
  private readonly owner = inject(TokenStoreService).owner;

  protected readonly iconEnum = IconEnum;
  protected readonly hasProfileUpload = inject(ConfigService).getConfig('account.manage.profile');
  protected readonly user = this.users.current;
  protected readonly updateForm = loaded(this.owner, () => this.data.getForm());
  private readonly phoneDeletion = loaded(this.owner, () => this.data.fetchIsPhoneDeletable());
  /**
   * Stays false until the answer has arrived, so deletion isn't offered too early.
   */
  protected readonly isPhoneDeletable = computed(() => !!this.phoneDeletion.value());
  /**
   * Starts from the loaded form but can be overwritten, which lockPhone and emptyPhone do. A plain
   * computed would not notice their changes, because the value of an Angular form is not a signal.
   * A newly loaded form sets it afresh.
   */
  protected readonly isPhoneCertified = linkedSignal(() => !!this.updateForm.value()?.value.phone_certified);
  /** Makes the picker open on the known date of birth. */
  protected readonly datePickerOptions = computed((): DatePickerOptions => {
    // Follows the loading of the form, not later edits in it, for the same reason. Without a known
    // date nothing is spread, and the general options apply unchanged.
    const known = this.updateForm.value()?.value.birthdate;
    return { ...birthdateOptions(), ...(known && { value: known }) };
  });
  private readonly phoneField = viewChild<FormInputComponent>('phone');

  protected readonly submitUpdate = busy(async () => {
    // followPage is called before saving, so that a passenger who has moved on meanwhile is not
    // pulled back to the account.
    const [form, isHere] = [this.updateForm.value(), this.pages.followPage()];
    if (!form || !(await this.data.save(form))) return;
    // goBack is tried first; if it returns false, the page navigates to the account itself.
    if (isHere() && !this.pages.goBack('/account')) await this.nav.navigateBack('/account');
  });

  /**
   * Deletion takes two steps: this asks, and the callback starts deletePhone. The service calls
   * emptyPhone once the number is gone, even if the change of consent after it fails.
   */
  protected readonly askPhoneDeletion = busy(() => this.data.askPhoneDeletion(() => void this.deletePhone()));
  protected readonly deletePhone = busy(() => this.data.deletePhone(() => this.emptyPhone()));

  protected readonly changePassword = busy(() => this.users.resetPassword(this.user()?.email));

  /** Locks a phone number that has just been verified. */
  protected lockPhone(): void {
    // The form isn't touched here, so the signal has to be set by hand. The earlier answer on
    // deletability was fetched before the verification and is therefore asked for again.
    this.isPhoneCertified.set(true);
    this.phoneDeletion.refresh();
  }

  protected async openProfileModal(): Promise<void> {
    const answer = await this.modals.ask(PROFILE_DOCUMENT);
    // Closing the sheet without an answer keeps the present picture. An answer goes into the form,
    // not to the server.
    if (answer) this.updateForm.value()?.patchValue({ profile: answer.profile });
  }

  protected openPrivacyPolicy(): void {
    this.browser.open(this.i18n.returnLegalUrlAccordingToLanguage('rgpd'));
  }

  private emptyPhone(): void {
    // Either may be missing, the form while it loads and the field while it isn't rendered; the
    // calls below then skip it.
    const [form, field] = [this.updateForm.value(), this.phoneField()];
    this.isPhoneCertified.set(false);
    field?.isCertif.set(false);
    field?.readonly.set(false);
    field?.selectPhone()?.updateFinalPhoneValue('', '');
    // Comes after the field was emptied, so the form ends up with an empty, uncertified number
    // whatever the field wrote into it.
    form?.patchValue({ phone: '', phone_certified: false });
    // Patching a value leaves the mark of earlier typing in place, so it is cleared here for the
    // phone. Unsaved edits in other fields keep theirs.
    form?.controls.phone.markAsPristine();
  }
}
