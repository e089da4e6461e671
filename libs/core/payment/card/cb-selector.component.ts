import { Component, inject, input, output } from '@angular/core';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import { TranslatePipe } from '@ngx-translate/core';
import { AddCreditCardComponent } from './add-credit-card.component';
import { CardCarouselComponent } from './card-carousel.component';
import { CbPaymentService } from './cb-payment.service';
import { CbService } from './cb.service';
import { CARD_MODAL } from './payment-method.sheet';

/** Which saved card pays, or a new one. */
@Component({
  selector: 'app-cb-selector',
  imports: [AddCreditCardComponent, CardCarouselComponent, TranslatePipe],
  templateUrl: './cb-selector.component.html',
  styleUrl: './cb-selector.component.scss',
})
export class CbSelectorComponent {
  private readonly choice = inject(CbService);
  private readonly modals = inject(ModalService);

  /** What is to be paid can be paid now, also with a card that nobody saves. */
  readonly canTryToPay = input(false);

  readonly useCard = output();
  /** The passenger has chosen. */
  readonly done = output();

  protected readonly canUseNewCard = inject(CbPaymentService).canUseNewCard;
  protected readonly cards = this.choice.cards;

  protected choose({ id }: PaymentCard): void {
    this.choice.setSelectedCardId(id);
    this.done.emit();
  }

  protected async addCard(): Promise<void> {
    const answer = await this.modals.ask(CARD_MODAL, { step: 'home' });
    if (!answer) return;
    this.choice.setSelectedCardId(answer.card);
    void answer.coming?.then((card) => card && this.choice.setSelectedCardId(card.id));
    this.done.emit();
  }
}
