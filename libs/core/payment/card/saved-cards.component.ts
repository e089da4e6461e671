import { afterRenderEffect, Component, computed, type ElementRef, inject, input, output, signal, viewChild } from '@angular/core';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import { formatCardData } from './card-picture';
import { CbService } from './cb.service';
import { CreditCardComponent } from './credit-card.component';

/** The passenger's saved cards side by side, the default one first. */
@Component({
  selector: 'app-saved-cards',
  imports: [CreditCardComponent],
  templateUrl: './saved-cards.component.html',
  styleUrl: './saved-cards.component.scss',
})
export class SavedCardsComponent {
  private readonly user = inject(UserRecordService).current;
  private readonly saved = inject(CbService).cards;

  readonly displayType = input<'select' | 'display'>('select');

  /** Whether the parent adds something else that pays, such as the wallet. That stands before the cards. */
  readonly hasOther = input(false);

  readonly choose = output<PaymentCard>();

  protected readonly cards = computed(() => this.saved().map((card) => ({ card, picture: formatCardData(this.user(), card) })));
  protected readonly dots = computed(() => Array.from({ length: this.cards().length + (this.hasOther() ? 1 : 0) }));
  protected readonly position = signal(0);
  /** The card in view. */
  readonly active = computed<PaymentCard | undefined>(() => this.saved()[this.position()] ?? this.saved()[0]);

  private readonly list = viewChild.required<ElementRef<HTMLElement>>('list');

  constructor() {
    // Scrolls to the start when another card becomes the default one, so that the passenger sees the change.
    const first = computed(() => this.saved().at(0)?.id);
    afterRenderEffect(() => {
      first();
      this.list().nativeElement.scrollTo({ left: 0 });
    });
  }

  protected follow(event: Event): void {
    const list = event.target as HTMLElement;
    const way = list.scrollWidth - list.clientWidth;
    this.position.set(way > 0 ? Math.round((list.scrollLeft / way) * (this.dots().length - 1)) : 0);
  }
}
