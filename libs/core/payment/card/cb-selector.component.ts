import { Component, computed, inject, input, output, signal } from '@angular/core';
import { ModalService } from '@core/foundation/modals/modal.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import { TranslatePipe } from '@ngx-translate/core';
import { AddCreditCardComponent } from './add-credit-card.component';
import { formatCardData } from './card-picture';
import { CbPaymentService } from './cb-payment.service';
import { CbService } from './cb.service';
import { CreditCardComponent } from './credit-card.component';
import { CARD_MODAL } from './payment-method.sheet';

/** Which saved card pays, or a new one. */
@Component({
  selector: 'app-cb-selector',
  imports: [AddCreditCardComponent, CreditCardComponent, TranslatePipe],
  templateUrl: './cb-selector.component.html',
  styleUrl: './cb-selector.component.scss',
})
export class CbSelectorComponent {
  private readonly cards = inject(CbService);
  private readonly modals = inject(ModalService);
  private readonly user = inject(UserRecordService).current;

  /** What is to be paid can be paid now, also with a card that nobody saves. */
  readonly canTryToPay = input(false);

  readonly useCard = output();
  /** The passenger has chosen. */
  readonly done = output();

  protected readonly canUseNewCard = inject(CbPaymentService).canUseNewCard;
  protected readonly userCards = computed(() =>
    this.cards.cards().map((card) => ({ card, picture: formatCardData(this.user(), card) })),
  );
  /** The card in view. */
  protected readonly inView = signal(0);

  protected choose({ id }: PaymentCard): void {
    this.cards.setSelectedCardId(id);
    this.done.emit();
  }

  protected follow(event: Event): void {
    const list = event.target as HTMLElement;
    const way = list.scrollWidth - list.clientWidth;
    this.inView.set(way > 0 ? Math.round((list.scrollLeft / way) * (this.userCards().length - 1)) : 0);
  }

  protected async addCard(): Promise<void> {
    const answer = await this.modals.ask(CARD_MODAL, { step: 'home' });
    if (!answer) return;
    this.cards.setSelectedCardId(answer.card);
    void answer.coming?.then((card) => card && this.cards.setSelectedCardId(card.id));
    this.done.emit();
  }
}
