import { Component, inject, input } from '@angular/core';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import type { PAYMENT_SELECTION } from '@core/payment/checkout/payment-selection.sheet';
import { PaymentService } from '@core/payment/methods/payment.service';
import { TranslatePipe } from '@ngx-translate/core';
import { AddCreditCardComponent, UseNewCreditCardComponent } from './add-credit-card.component';
import { SavedCardsComponent } from './saved-cards.component';
import { CbPaymentService } from './cb-payment.service';
import { CbService } from './cb.service';
import { CARD_MODAL } from './payment-method.sheet';

/** Lets the passenger choose the saved card that pays, or a new one. */
@Component({
  selector: 'app-cb-selector',
  imports: [AddCreditCardComponent, LoadedComponent, SavedCardsComponent, TranslatePipe, UseNewCreditCardComponent],
  templateUrl: './cb-selector.component.html',
  styleUrl: './cb-selector.component.scss',
})
export class CbSelectorComponent {
  private readonly choice = inject(CbService);
  private readonly payment = inject(CbPaymentService);
  private readonly modals = inject(ModalService);
  private readonly sheet = thisSheet<typeof PAYMENT_SELECTION>();

  /** Whether a cart is ready to be paid. Only then may the passenger type a card for this payment, without saving it. */
  readonly canTryToPay = input(false);

  protected readonly canUseNewCardPaymentFlowCbSelector$ = inject(PaymentService).canUseNewCardPaymentFlowCbSelector$;
  protected readonly $userCards = this.choice.cards;
  /** Shows known cards at once. Others are loaded first, so that a failure doesn't look like an empty list. */
  protected readonly loading = loaded(thisPassenger(), async () =>
    this.choice.areCardsKnown() ? this.$userCards() : this.payment.loadCards(),
  );

  protected handleCardClick({ id }: PaymentCard): void {
    this.choice.setSelectedCardId(id);
    this.choice.notifyActionComplete();
  }

  /**
   * Closes the sheet with the answer that the passenger wants to type a card. The page that opened the sheet then takes the card
   * and pays with it.
   */
  protected handleUseCardClick(): void {
    void this.sheet.close({ isCardToBeTyped: true });
  }

  protected async handleAddCardClick(): Promise<void> {
    const answer = await this.modals.ask(CARD_MODAL, { step: 'home' });
    if (!answer) return;
    this.choice.setSelectedCardId(answer.card);
    void answer.coming?.then((card) => card && this.choice.setSelectedCardId(card.id));
    this.choice.notifyActionComplete();
  }
}
