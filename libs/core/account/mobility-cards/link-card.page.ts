/*
 * Takes a card number and the further details the configuration asks for, and passes them on once
 * both forms are valid. addCard first finds out whether the new card would replace another: if
 * not, it links at once, otherwise a toast asks and its yes button starts the linking. When link
 * succeeds, the page is left by way of the errand picked up on entering. The session is followed
 * across the waits, so that an answer meant for one passenger is not used for the next.
 */
import { Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { PickedAddressComponent } from '@core/design/inputs/address/picked-address.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { followValidity } from '@core/design/inputs/frame/follow-validity.base';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { CardConfigState } from '@core/foundation/patterns/constants';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { CardFormService } from './card-form.service';
import { linkCardLink, type CardErrand } from './card-links';
import { CardPictureComponent } from './card-picture.component';
import { CardSubmissionService } from './card-submission.service';
import { CardWaysService } from './card-ways.service';
import { CardsService } from './cards.service';

/** The form that adds a card in the passenger's hands to their account, by its number. */
@Component({
  selector: 'app-link-card-page',
  imports: [
    CardPictureComponent,
    DsButtonComponent,
    FormInputComponent,
    HeaderPageClassicComponent,
    IconComponent,
    IonContent,
    LoadedComponent,
    PickedAddressComponent,
    TranslatePipe,
  ],
  templateUrl: './link-card.page.html',
  styleUrls: ['../page.scss', './card-form.scss'],
})
export class LinkCardPage {
  private readonly cards = inject(CardsService);
  private readonly forms = inject(CardFormService);
  private readonly submissions = inject(CardSubmissionService);
  private readonly ways = inject(CardWaysService);
  private readonly config = inject(ConfigService);
  private readonly pages = inject(PagesService);
  private readonly record = inject(UserRecordService);
  private readonly toaster = inject(ToasterService);
  private errand: CardErrand = {};
  /**
   * Field initialisers run from top to bottom, so this has to stay below the config field it
   * reads.
   */
  private readonly required = this.config.getConfig('account.cards.link.requiredInformations');

  protected readonly iconEnum = IconEnum;
  protected readonly maxSize = this.config.getConfig('card.number.maxSize');
  protected readonly canRequest = this.config.getConfig('account.cards') === CardConfigState.ALL;
  /**
   * A group of its own, so the number can be typed while the form with the other details is still
   * loading. Being non-nullable, it yields a string even after a reset, which the trimming in
   * addCard relies on.
   */
  protected readonly cardForm = new FormGroup({
    number: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });
  protected readonly attributesForm = loaded(thisPassenger(), () => this.forms.createForm(this.required, false));
  private readonly hasNumber = followValidity(() => this.cardForm);
  /**
   * Passed as a function because the form doesn't exist until it has loaded.
   */
  private readonly hasAttributes = followValidity(() => this.attributesForm.value());
  protected readonly isComplete = computed(() => this.hasNumber() && this.hasAttributes());

  ionViewWillEnter(): void {
    // Ionic keeps pages alive in its stack, so a return here may not construct the page again.
    // Reading the errand in this hook renews it on every entry.
    this.errand = this.pages.enter(linkCardLink);
  }

  protected readonly addCard = busy(async () => {
    // Both values are read before the first wait, so edits made during the check or while the
    // toast is open don't change what gets linked.
    const { number } = this.cardForm.getRawValue();
    // Undefined while the form is loading and also when it has no address field.
    const address = this.attributesForm.value()?.get('address')?.value as string | undefined;
    if (!this.isComplete()) return this.toaster.enabled({ content: 'account.cards.add.formError' });
    const isSameUser = this.record.followSession();
    // Trimmed here and again for linking, so " 123 " is checked and linked as the same "123".
    const wouldReplace = await this.cards.wouldReplace(number.trim());
    if (!isSameUser()) return;
    if (!wouldReplace) return void (await this.link(number.trim(), address));
    // addCard ends once the question is shown; linking starts later, from the button. The
    // passenger may have changed by then, so the callback checks the session once more. "No" has
    // no callback and leaves everything as it is.
    this.toaster.enabled({
      id: 'replace-card',
      type: ToastType.CONFIRM,
      content: 'account.cards.modal.text',
      time: 7000,
      image: this.config.getConfig('global.image.zibo').ZIBO_ASK,
      actions: [
        { text: 'other.yes', callback: () => isSameUser() && void this.link(number.trim(), address) },
        { text: 'other.no' },
      ],
    });
  });

  protected readonly link = busy(async (serial: string, address?: string) => {
    // Reads the errand when it runs, not when linking starts. It is handed to the submission
    // service as well as called below on a true result.
    const leave = () => this.ways.leaveForm(this.errand);
    if (await this.submissions.link(serial, address, leave)) await leave();
  });

  /**
   * Starts with an empty errand, so the one this page was entered with is not carried along.
   */
  protected readonly openRequest = busy(() => this.ways.openRequest({}));
}
