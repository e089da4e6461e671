/*
 * Runs the sheet that adds a bank card and closes it with a `CardModalResult`. The network's
 * payment provider decides the path: with Stripe, the card goes to the provider from its own
 * fields, otherwise the app's form is read and sent through `addPaymentCard`. Both paths end in a
 * result whose `coming` promise may still be pending when the sheet closes, so the opener has to
 * wait for it itself. `addCard` wraps them in one tracked change, which can also recognise a new
 * card by comparing the list with the ids noted earlier.
 */
import { Component, computed, inject, input, linkedSignal, signal, viewChild } from '@angular/core';
import { PaymentServiceProvider } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { fullName, type PaymentCard } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserLoaderService } from '@core/identity/user/user-loader.service';
import { getNetworkCardPsp } from '@core/payment/methods/network-card-psp';
import { ContactService } from '@core/shell/help/contact.service';
import { TranslatePipe } from '@ngx-translate/core';
import { CardChoiceComponent } from './card-choice.component';
import { CardFieldsComponent } from './card-fields.component';
import { CbPaymentService, LISTED_AFTER } from './cb-payment.service';
import { CbService } from './cb.service';
import { CreditCardComponent, type CardArea } from './credit-card.component';
import { OwnCardFormComponent } from './own-card-form.component';
import type { CARD_MODAL, CardModalResult, CardModalStep } from './payment-method.sheet';

/** Explains what a card is saved for, then takes and saves it. Can also offer the cards that are saved already. */
@Component({
  selector: 'app-payment-method',
  imports: [
    CardChoiceComponent,
    CardFieldsComponent,
    CreditCardComponent,
    DsButtonComponent,
    IconComponent,
    ModalComponent,
    OwnCardFormComponent,
    TranslatePipe,
  ],
  templateUrl: './payment-method.component.html',
  styleUrls: ['../../shop/product/sheet-parts.scss', './payment-method.component.scss'],
})
export class PaymentMethodComponent {
  private readonly browser = inject(BrowserService);
  private readonly contact = inject(ContactService);
  private readonly i18n = inject(I18nService);
  private readonly changes = inject(ChangesService);
  private readonly pages = inject(PagesService);
  private readonly toaster = inject(ToasterService);
  private readonly users = inject(UserLoaderService);
  private readonly cards = inject(CbService);
  private readonly cardPayment = inject(CbPaymentService);
  private readonly sheet = thisSheet<typeof CARD_MODAL>();
  /**
   * Read once, when the sheet is created. A later change of network doesn't alter the path that
   * this sheet takes.
   */
  private readonly pspUsed = getNetworkCardPsp(inject(NetworkService).current());

  readonly step = input.required<CardModalStep>();
  readonly isOptionnal = input<boolean>();
  readonly isDeposit = input<boolean>();
  readonly hasSpecificCGVText = input<string>();
  readonly redirectAddCard = input<string>();
  readonly cardSelected = input<Pick<PaymentCard, 'id'>>();

  protected readonly iconEnum = IconEnum;
  /**
   * Starts at the step that the opener asked for and can be moved on from there. A new value of
   * the input sets it back.
   */
  protected readonly currentStep = linkedSignal(this.step);
  protected readonly isStripe = this.pspUsed === PaymentServiceProvider.STRIPE;
  protected readonly focusItem = signal<CardArea | undefined>(undefined);
  protected readonly help = {
    display: true,
    text: 'payments.help',
    icon: IconEnum.FAC.FAQ,
    callback: () => void this.openHelp(),
  };
  protected readonly fields = viewChild(CardFieldsComponent);
  protected readonly ownForm = viewChild(OwnCardFormComponent);
  /**
   * Stays an empty picture while the app's own form isn't rendered, as `ownForm` is undefined
   * then.
   */
  protected readonly picture = computed(() => this.ownForm()?.picture() ?? {});

  protected readonly addCard = busy(async () => {
    let result: CardModalResult | undefined;
    let added: PaymentCard | undefined;
    await this.changes.make({
      what: 'new saved card',
      // The ids listed before the new card is sent, which `look` needs for its comparison. Known
      // cards are used as they are; otherwise they are loaded, since an empty list would make each
      // old card look new.
      note: async () =>
        (this.cards.areCardsKnown() ? this.cards.cards() : await this.cardPayment.loadCards()).map(({ id }) => id),
      send: async () => {
        result = await (this.isStripe ? this.addToProvider() : this.addToNetwork());
      },
      // Finds a card whose id wasn't noted before. With "a" and "b" noted and "a", "b", "c" listed
      // now, "c" is the added one.
      look: async (former) => {
        added = (await this.cardPayment.loadCards()).find(({ id }) => !former.includes(id));
        return !!added;
      },
      // A card found by `look` replaces the result of `send`, which may be undefined if its answer
      // got lost. With neither, the sheet stays open.
      done: (isLate) => {
        if (isLate) this.toaster.enabled({ content: 'account.cards.add.success' });
        if (added) result = { coming: this.cardPayment.successAddCard(added.id) };
        return result && this.sheet.close(result);
      },
      failed: { content: 'payments.errorAddCard' },
      isSecret: true,
    });
  });

  protected skip(): void {
    void this.sheet.close({ skip: true });
  }

  protected choose(chosen?: CardModalResult): void {
    void this.sheet.close(chosen);
  }

  /**
   * Hands back the card that was chosen before. Without one, the sheet closes with no answer,
   * which `CbSelectorComponent` takes as no change.
   */
  protected goBack(): void {
    const card = this.cardSelected()?.id;
    this.choose(card ? { card } : undefined);
  }

  protected openPolicy(): void {
    this.browser.open(this.i18n.returnLegalUrlAccordingToLanguage('rgpd'));
    void this.sheet.close();
  }

  /**
   * The sheet closes only after the help call has resolved. If that call fails, the sheet stays
   * open.
   */
  private async openHelp(): Promise<void> {
    await this.contact.openHelp();
    await this.sheet.close();
  }

  private async addToProvider(): Promise<CardModalResult | undefined> {
    const user = await this.users.getReady();
    const field = this.fields()?.isValid() && this.fields()?.cardNumber();
    // The provider gets the holder's name and email along with the card, so a missing one stops
    // here, as invalid or unrendered fields do.
    if (!field || !user.firstName || !user.lastName || !user.email) return this.cardPayment.errorAddCard();
    // The first card becomes the default one, and so does a card added on the way to another page.
    const isDefault = !this.cards.cards().length || !!this.redirectAddCard();
    const id = await this.cardPayment.createNewStripeCard(field, fullName(user), user.email, isDefault);
    // The wait isn't awaited here. Wrapped in an object, the promise stays pending while the
    // result is returned, so the sheet can close before the network lists the card.
    return id ? { coming: this.waitUntilListed(id, this.redirectAddCard()) } : undefined;
  }

  /** Waits until the new card is listed, then opens the page at `redirect`, if there is one. The sheet is closed by then. */
  private async waitUntilListed(id: string, redirect?: string) {
    const card = await this.cards.fetchCardsOrRetry(id, LISTED_AFTER.tries, LISTED_AFTER.delayMs);
    if (card && redirect) {
      // The default is set before the page opens, so that the page can rely on the attempt being
      // over. A failure is only logged and doesn't keep the passenger from the page.
      await this.cardPayment.setDefaultPaymentCard(card.id).catch((error: unknown) => console.error(error));
      await this.pages.open(pageLink(redirect), {});
    }
    return card;
  }

  private async addToNetwork(): Promise<CardModalResult | undefined> {
    const typed = this.ownForm()?.read();
    // `read` gives null for an incomplete form, and a network may have no card provider. Either
    // case ends in the error path with nothing sent.
    if (!typed || !this.pspUsed) return this.cardPayment.errorAddCard();
    const id = await this.cardPayment.addPaymentCard(this.pspUsed, typed);
    return id ? { coming: this.cardPayment.successAddCard(id) } : undefined;
  }
}
