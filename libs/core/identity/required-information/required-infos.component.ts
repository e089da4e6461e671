/*
 * Builds two reactive forms from what one service requires, one for personal information and
 * agreements and one for documents, and publishes both as signals for the surrounding screen.
 * `requirements` runs `initForm`, and `isLoading` stays true until that has resolved. Control
 * events from either form raise a counter, which makes the list of missing names recompute. That
 * list stays empty until `showMissing` has been called once. The other methods write answers that
 * come from elsewhere into the forms, send agreements, or leave for another page.
 */
import { afterNextRender, Component, computed, effect, ElementRef, inject, Injector, input, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { Router } from '@angular/router';
import { merge } from 'rxjs';
import { CardState, DocumentType } from '@core/api/schema.generated';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { NetworkService } from '@core/foundation/network/network.service';
import type { AgreementText } from '@core/identity/agreements/agreement';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { ProfileField } from '@core/identity/user/profile-field';
import type { UserState } from '@core/foundation/passenger/user-state';
import { UserService } from '@core/identity/user/user.service';
import { findMissing } from './describe-missing';
import { RequiredAgreementsComponent } from './required-agreements.component';
import { RequiredDocumentsComponent } from './required-documents.component';
import { RequiredFieldsComponent } from './required-fields.component';
import { RequiredMobilityCardComponent } from './required-mobility-card.component';

/**
 * Either of these is enough, so they are checked together by a validator on the whole group and
 * reported together when neither is there.
 */
const IDENTITY = [DocumentType.ID_CARD, DocumentType.PASSPORT];
/**
 * A card that is still pending counts as held, so its owner is not told that a card is lacking.
 */
const USABLE: string[] = [CardState.ENABLED, CardState.PENDING];

/**
 * Asks for what a mobility service needs before the passenger can use it. Has no button: the screen around it reads `form` and
 * `documentsForm`.
 */
@Component({
  selector: 'app-required-infos',
  imports: [
    LoadedComponent,
    RequiredAgreementsComponent,
    RequiredDocumentsComponent,
    RequiredFieldsComponent,
    RequiredMobilityCardComponent,
  ],
  templateUrl: './required-infos.component.html',
  styleUrl: './required-infos.component.scss',
})
export class RequiredInfosComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly services = inject(ServicesMaasService);
  private readonly users = inject(UserService);
  private readonly networks = inject(NetworkService);
  private readonly sheet = thisSheet();
  private readonly browser = inject(BrowserService);
  private readonly router = inject(Router);
  private readonly selectTranslation = inject(SelectTranslationPipe);

  /** Id of the service. */
  readonly service = input.required<string>();
  readonly withSecretCode = input(false);
  readonly withMobilityCard = input(false);
  readonly user = input<UserState | null>();

  /**
   * An empty group is valid. Until `initForm` has finished, the validity of the two forms
   * therefore says nothing, and `isLoading` has to be read with it.
   */
  readonly form = signal<FormGroup>(new FormGroup({}));
  readonly documentsForm = signal<FormGroup>(new FormGroup({}));
  /** Makes the forms from the service's requirements. Until this is done, there is nothing to fill in. */
  protected readonly requirements = loaded(
    () => this.service(),
    () => this.initForm(),
  );
  /**
   * `initForm` resolves to true, so a falsy value means that the forms are not complete yet.
   */
  readonly isLoading = computed(() => !this.requirements.value());
  readonly agreements = computed(() => this.networks.getService(this.service())?.agreements ?? []);
  /**
   * Stays false while the cards are being fetched and is decided only at the end of
   * `manageMobilityCard`.
   */
  protected readonly lacksCard = signal(false);
  private readonly isTried = signal(false);
  /**
   * A form changes in place, which its signal does not notice. This counter turns control events
   * into a signal change.
   */
  private readonly changes = signal(0);
  /** Names of the controls that are still missing. Empty until the passenger has tried to continue. */
  protected readonly missing = computed(() => {
    // Read only to create the dependency. Without it the list would not follow what the passenger
    // fills in.
    this.changes();
    const documents = this.documentsForm();
    if (!this.isTried()) return [];
    // The `atLeastOne` error sits on the group and not on a control, so both identity types are
    // added by hand.
    return [...findMissing(this.form()), ...findMissing(documents), ...(documents.errors?.['atLeastOne'] ? IDENTITY : [])];
  });

  constructor() {
    // Runs again when `initForm` replaces either form. The cleanup drops the subscription to the
    // previous pair, which would otherwise keep counting.
    effect((onCleanup) => {
      const changes = merge(this.form().events, this.documentsForm().events);
      const subscription = changes.subscribe(() => this.changes.update((count) => count + 1));
      onCleanup(() => subscription.unsubscribe());
    });
  }

  /** Marks what is missing with an error, and scrolls to the first one. */
  showMissing(): void {
    // From here on `missing` is no longer empty, and it stays that way for the life of the
    // component.
    this.isTried.set(true);
    this.form().markAllAsTouched();
    this.documentsForm().markAllAsTouched();
    const showFirst = () => this.host.querySelector('app-field-error p')?.scrollIntoView({ block: 'center', behavior: 'smooth' });
    // The error paragraphs exist only once the touched state has been rendered, so the search
    // waits for the next render. The injector is passed because this runs outside an injection
    // context.
    afterNextRender(showFirst, { injector: this.injector });
  }

  async initForm(): Promise<true> {
    if (this.users.isConnected()) await this.users.getReady(); // the forms begin with the account's data
    const form = await this.services.manageRequirmentsService(this.service(), new FormGroup({}));
    // Published before the optional controls are added, because `manageMobilityCard` adds its
    // control to `this.form()` and would otherwise reach the old group.
    this.form.set(form);
    if (this.withSecretCode()) form.addControl(ProfileField.SECRETCODE, new FormControl('', Validators.required));
    // Not awaited, so slow card data does not hold back the forms. The method catches a failed
    // request itself.
    if (this.withMobilityCard()) void this.manageMobilityCard();

    const documents = await this.services.manageRequirmentsService(this.service(), new FormGroup({}), 'documents', true);
    // A driving licence also needs its date and number. They are typed in, so they go into the
    // information form and not among the documents.
    if (documents.contains(DocumentType.DRIVER_LICENSE)) {
      form.addControl(ProfileField.DATE, new FormControl('', Validators.required));
      form.addControl(ProfileField.NUMBER, new FormControl('', Validators.required));
    }
    if (IDENTITY.some((type) => documents.contains(type))) {
      documents.setValidators(this.services.validatorOnlyOneField(Validators.requiredTrue, IDENTITY));
    }
    // `setValidators` does not validate by itself. Without this call the group would keep its
    // earlier status until a value changed.
    documents.updateValueAndValidity();
    this.documentsForm.set(documents);
    return true;
  }

  /**
   * Stores the id of the first usable card in the form, or null if there is none. With an unusable
   * card followed by a pending one, the pending card's id is taken. The control has no validator,
   * so null does not make the form invalid. After a failed request it stays null, and `lacksCard`
   * becomes true.
   */
  async manageMobilityCard(): Promise<void> {
    const control = new FormControl<string | null>(null);
    this.form().addControl('mobilityCard', control);
    try {
      const cards = (await this.users.getMobilityCards(false, false))?.cards?.cards ?? [];
      control.setValue(cards.find(({ state }) => USABLE.includes(state))?.id ?? null);
    } catch (error) {
      console.error(error);
    }
    this.lacksCard.set(!control.value);
  }

  /**
   * Marks a document as provided, which also reruns the group's validator. Does nothing if the
   * form has no control for this type.
   */
  setFormControlHasValid(type: string): void {
    this.documentsForm().get(type)?.setValue(true);
  }

  /**
   * Writes null instead of false, because `Validators.required` accepts false as a value and would
   * let a missing picture pass.
   */
  updateProfilePictureStatus(hasPicture: boolean): void {
    this.form()
      .get(ProfileField.PICTURE)
      ?.setValue(hasPicture || null);
  }

  /** Kept for future editions; none uses it. */
  async manageClickInput(requirement: string): Promise<void> {
    this.form.set(await this.services.setInformationFormRequirment(requirement, this.form()));
  }

  /** Saves the answers that differ from the passenger's last ones. */
  manageAgreements(agreements: AgreementText[]): Promise<FormGroup>[] {
    const form = this.form();
    // Without a user nothing counts as recorded, so each agreement that has a control is sent. If
    // the last consent was true and the box is still ticked, the agreement is skipped; once
    // unticked, it is sent again.
    const isRecorded = (id: string) =>
      this.user()?.consents.some(({ agreement, consent }) => agreement.id === id && consent === form.get(id)?.value);
    // Gives one promise per agreement sent, and an empty list if nothing changed. The caller has
    // to wait for them and handle failures.
    return agreements
      .filter(({ id }) => form.contains(id) && !isRecorded(id))
      .map((agreement) => this.services.setInformationFormRequirment(agreement.category, form, { agreement }));
  }

  async redirectTo(path: string, external = false): Promise<void> {
    if (external) {
      this.browser.open(path);
      return;
    }
    // The sheet is closed before the route changes. An external page opens without closing it.
    await this.sheet.close();
    await this.router.navigateByUrl(path);
  }

  redirectToTranslatedUrl(agreement: AgreementText, external = false): void {
    const url = this.selectTranslation.transform(agreement, 'url');
    if (url) void this.redirectTo(url, external);
  }
}
