/*
 * Builds a card request from the network's configured fields and sends it. The configuration
 * decides which controls the form gets and how they are placed around the address; the handlers
 * then fill in what the child components and modals report. Submitting first settles a missing
 * service, then checks the form, picks the delivery address and hands everything to the
 * submission. The errand taken up on entering the page decides, with the shop's link, where the
 * passenger goes afterwards.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { FormControl, type FormGroup } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { PROFILE_DOCUMENT } from '@core/account/documents/profile-document.sheet';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { PickedAddressComponent } from '@core/design/inputs/address/picked-address.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { followValidity } from '@core/design/inputs/frame/follow-validity.base';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { RequiredFieldsComponent } from '@core/identity/required-information/required-fields.component';
import { ProfileField } from '@core/identity/user/profile-field';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { CardDocumentsComponent } from './card-documents.component';
import { CardFormService } from './card-form.service';
import { addCardLink, type CardErrand } from './card-links';
import { CardSubmissionService } from './card-submission.service';
import { CardWaysService } from './card-ways.service';
import { CardsService } from './cards.service';

/** The form with which the passenger requests a card from the network. */
@Component({
  selector: 'app-add-card-page',
  imports: [
    CardDocumentsComponent,
    DsButtonComponent,
    FormInputComponent,
    HeaderPageClassicComponent,
    IonCheckbox,
    IonContent,
    LoadedComponent,
    PickedAddressComponent,
    RequiredFieldsComponent,
    TranslatePipe,
  ],
  templateUrl: './add-card.page.html',
  styleUrls: ['../page.scss', './card-form.scss'],
})
export class AddCardPage {
  private readonly forms = inject(CardFormService);
  private readonly submissions = inject(CardSubmissionService);
  private readonly ways = inject(CardWaysService);
  private readonly cards = inject(CardsService);
  private readonly config = inject(ConfigService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  private readonly toaster = inject(ToasterService);
  /**
   * Empty until the page is entered. It is read only when the form is left, so it holds the errand
   * of the latest entry.
   */
  private activatingServiceRoutingState: CardErrand = {};

  protected readonly iconEnum = IconEnum;
  protected readonly list = this.config.getConfig('account.cards.add.requiredInformations');
  /**
   * Additional fields that the network asks for. Those that are sent only with the request for a card are left out where the card
   * is bought: the shop doesn't receive them.
   */
  protected readonly specifics = computed(() =>
    this.list.requiredSpecific.filter(({ value, isMeta }) => value === 'shipping' || !isMeta || !this.cards.isPriced()),
  );
  /** Fields before and after the address, in the configured order. The address has a component of its own. */
  protected readonly blocks = splitAt('ADDRESS', this.list.requiredAttributes).map((names) =>
    names.map((name) => ProfileField[name as keyof typeof ProfileField] ?? name.toLowerCase()),
  );
  /**
   * Matches the same exact spelling as the split above, so the address component and the gap
   * between the blocks go together.
   */
  protected readonly hasAddress = this.list.requiredAttributes.includes('ADDRESS');
  /**
   * The form gets the filtered specific fields in place of the configured ones, so a field that
   * won't be sent can't hold up its validity.
   */
  protected readonly attributesForm = loaded(thisPassenger(), () =>
    this.forms.createForm({ ...this.list, requiredSpecific: this.specifics() }),
  );
  protected readonly isComplete = followValidity(() => this.attributesForm.value());
  /** Whether the card is sent to the home address. */
  protected readonly showDeliveryAddress = signal(false);

  ionViewWillEnter(): void {
    // Runs on each entry, also when Ionic brings back a page that it has kept.
    this.activatingServiceRoutingState = this.pages.enter(addCardLink);
  }

  /**
   * When both addresses are the same, the control gets a copy of the home address as it is now,
   * without validators of its own. Later edits of the address don't reach that copy, which is why
   * submitUpdate reads the address itself in this case. Otherwise a fresh delivery control
   * replaces it and an earlier entry is lost.
   */
  protected updateShowDeliveryAddress(form: FormGroup, isSame: boolean): void {
    this.showDeliveryAddress.set(isSame);
    form.setControl('deliveryAddress', isSame ? new FormControl(form.get('address')?.value) : this.forms.createDelivery());
  }

  protected keepPicture(form: FormGroup, hasPicture: boolean): void {
    // Stores null and not false when there is no picture: Angular's required validator accepts
    // false as a value but rejects null.
    form.get(ProfileField.PICTURE)?.setValue(hasPicture || null);
  }

  protected setFormControlHasValid(form: FormGroup, type: string): void {
    // The control records only that the document is there, not the document. A type without a
    // control is ignored.
    form.get(type)?.setValue(true);
  }

  /**
   * Closing the modal without an answer leaves the chosen profile as it was.
   */
  protected readonly openProfileModal = busy(async (form: FormGroup) => {
    const answer = await this.modals.ask(PROFILE_DOCUMENT);
    if (answer) form.get('profile')?.setValue(answer.profile);
  });

  /**
   * The missing service comes before the form's check, so a passenger who declines the activation
   * isn't shown form errors.
   */
  protected readonly submitUpdate = busy(async () => {
    const service = this.submissions.findMissingService();
    if (service && !(await this.submissions.showRequiredServiceActivationModal(service))) return;
    const form = this.attributesForm.value();
    if (!form?.valid) return this.toaster.enabled({ content: 'account.cards.add.formError' });
    this.toaster.disable(); // a document's toast would delay the one about the request
    // A shipping control wins where the network configures one. Otherwise the home address is used
    // if the passenger chose it, else the separate delivery address. For example, without a
    // shipping control and with showDeliveryAddress true, the value of address is sent.
    const where = form.get('shipping') ?? form.get(this.showDeliveryAddress() ? 'address' : 'deliveryAddress');
    const destination = where?.value as string | undefined;
    // Set only if a service was missing at the start; otherwise the configuration isn't read and
    // the form is left without a shop.
    const shop = service && this.config.getConfig('shop.buy.paid-mobility-card.service-redirection');
    const leave = () => this.ways.leaveForm(this.activatingServiceRoutingState, shop);
    // Leaving is also handed to the submission as a callback. It is called here only if the
    // request resolves to a truthy value, so the form otherwise stays open with its entries.
    if (await this.submissions.request(form, this.specifics(), destination, leave)) await leave();
  });
}

/**
 * Cuts the list at the first occurrence of the mark and drops the mark. ['A', 'ADDRESS', 'B']
 * gives [['A'], ['B']]. Without the mark there is a single part, a copy of the whole list; with
 * the mark at either end, one of the two parts is empty.
 */
function splitAt<T>(mark: T, list: readonly T[]): T[][] {
  const at = list.indexOf(mark);
  return at < 0 ? [[...list]] : [list.slice(0, at), list.slice(at + 1)];
}
