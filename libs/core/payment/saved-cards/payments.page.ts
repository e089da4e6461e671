/*
 * Shows the saved cards held by `CbService` and lets the passenger change them through
 * `CbPaymentService`. Making a card the default and removing one both go through a confirming
 * toast, and the change is requested from its "yes" button. Before a removal, the shop's deletion
 * strategy is fetched, as it decides which cards may go. Adding a card opens the card sheet, with
 * a path to go on to if the page was entered for charging a car.
 */
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { CardsService } from '@core/account/mobility-cards/cards.service';
import { DeletionStrategy } from '@core/api/schema.generated';
import { DsAccountEmptyComponent } from '@core/design/account/account-empty.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { whenSeenAgain } from '@core/foundation/device/app-returns.base';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import { ToastImage, ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AddCreditCardComponent } from '@core/payment/card/add-credit-card.component';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { CbService } from '@core/payment/card/cb.service';
import { CARD_MODAL } from '@core/payment/card/payment-method.sheet';
import { SavedCardsComponent } from '@core/payment/card/saved-cards.component';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { ContactService } from '@core/shell/help/contact.service';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { paymentsLink } from './payments-link';

/** The passenger's saved bank cards, where they add and remove cards and choose the default one. */
@Component({
  selector: 'app-payments',
  imports: [
    AddCreditCardComponent,
    DsAccountEmptyComponent,
    HeaderPageClassicComponent,
    IconComponent,
    IonContent,
    LoadedComponent,
    SavedCardsComponent,
    TranslatePipe,
  ],
  templateUrl: './payments.page.html',
  styleUrl: './payments.page.scss',
})
export class PaymentsPage {
  private readonly config = inject(ConfigService);
  private readonly pages = inject(PagesService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly i18n = inject(I18nService);
  private readonly contact = inject(ContactService);
  private readonly shopRules = inject(CardsService);
  private readonly cardPayment = inject(CbPaymentService);
  /**
   * Undefined while the list of cards isn't rendered, hence the `?.` in `activeCard`.
   */
  private readonly savedCards = viewChild(SavedCardsComponent);
  /** The card that is scrolled into view. */
  protected readonly activeCard = computed(() => this.savedCards()?.active());

  protected readonly iconEnum = IconEnum;
  protected readonly picture = this.config.getConfig('global.image.zibo').ZIBO_INTERROGATION;
  /**
   * The list that `removeCard` counts to find out whether a card is the last one.
   */
  protected readonly paymentCards = inject(CbService).cards;
  protected readonly isCardComing = inject(CbService).isCardComing;
  protected readonly loading = loaded(thisPassenger(), () => this.cardPayment.loadCards());
  /** Whether the shop lets passengers remove their last card. Undefined until they first remove one. */
  protected readonly canRemoveLastCard = signal<boolean | undefined>(undefined);
  /**
   * Set on entering the page and read by `addCard`.
   */
  private redirectChargingStationPayment = false;

  constructor() {
    // The cards are loaded again when a payment's outcome is known, and brought up to date when
    // the page is seen again.
    whenOutcomeKnown(() => this.loading.refresh());
    whenSeenAgain(this.loading.catchUp);
  }

  /**
   * Ionic may keep a page alive and show it again without calling the constructor. Reading the
   * link's parameters here replaces the value of the former visit; a missing parameter gives
   * false.
   */
  ionViewWillEnter(): void {
    this.redirectChargingStationPayment = !!this.pages.enter(paymentsLink).chargingStationPayment;
  }

  protected defaultCard(card: PaymentCard): void {
    // The default card needs no question, as the answer would change nothing.
    if (card.isDefault) return;
    this.ask('default-card', 'payments.confirmDefault', this.config.getConfig('global.image.zibo').ZIBO_ASK, () =>
      this.cardPayment.makeDefault(card.id),
    );
  }

  /**
   * Resolves once a toast is requested, not when the passenger has answered. The removal itself
   * starts later, from the callback of the toast.
   */
  protected readonly removeCard = busy(async (card: PaymentCard): Promise<void> => {
    // A failed request is logged and leaves `strategy` undefined. Nothing is removed then, because
    // it isn't known whether the card may go.
    const strategy = await this.shopRules.getCardDeletionStrategy().catch((error: unknown) => console.error(error));
    if (!strategy) return this.toaster.enabled({ content: 'payments.cardNotRemoved' });
    const canRemoveAll = strategy === DeletionStrategy.ALL;
    // Stored before any question is asked, so the value is known even if the passenger answers no.
    this.canRemoveLastCard.set(canRemoveAll);
    // With the strategy `ALL`, any card may go, even the last or the default one. Otherwise there
    // must be another card and this one must not be the default: of three cards, the two that
    // aren't the default can be removed.
    if (canRemoveAll || (this.paymentCards().length > 1 && !card.isDefault))
      return this.ask('remove-card', this.describe(card), ToastImage.ZIBO_ASK, () => this.cardPayment.removePaymentCard(card));
    // Reached with several cards when the chosen one is the default. The passenger can make
    // another card the default first and then remove this one.
    if (this.paymentCards().length > 1)
      return this.toaster.enabled({ id: 'cannotRemoved', content: 'payments.cannotRemoveCard', priority: 3 });
    // What remains is the single card of a passenger whose shop doesn't let the last one go.
    this.toaster.enabled({ id: 'cardSecurity', content: 'payments.oneCardSecurity', priority: 3 });
  });

  protected handleCardLostClick(): void {
    void this.contact.open(null, 'modal modal-payment');
  }

  protected async addCard(): Promise<void> {
    // `|| undefined` turns both false and an empty path into undefined, so the sheet gets either a
    // real path or none.
    const redirectAddCard =
      (this.redirectChargingStationPayment && this.config.getConfig('payment.car-charging.redirect-path')) || undefined;
    await this.modals.ask(CARD_MODAL, { step: 'home', redirectAddCard });
  }

  /**
   * Asks in a toast with the same priority as the results of former answers. With a lower one, it would be dropped while such a
   * result is shown.
   */
  private ask(id: string, content: string, image: string, answer: () => Promise<unknown>): void {
    // "No" has no callback, so it changes nothing here. "Yes" starts `answer` without waiting for
    // it.
    this.toaster.enabled({
      id,
      content,
      image,
      type: ToastType.CONFIRM,
      priority: 3,
      time: null,
      actions: [{ text: 'other.no' }, { text: 'other.yes', callback: () => void answer() }],
    });
  }

  /** The question names the card by its last digits: after a removal, the same button belongs to another card. */
  private describe({ last4 }: PaymentCard): string {
    // A card without known last digits gives an empty `end` instead of the word "undefined" in the
    // question.
    return this.i18n.instant('payments.confirmRemove', { end: last4 ?? '' });
  }
}
