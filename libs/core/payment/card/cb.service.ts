import { computed, inject, linkedSignal, Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { PaymentCard, UserState } from '@core/foundation/passenger/user-state';

/** The bank-card payment method: which of the passenger's saved cards pays. */
@Service()
export class CbService {
  private readonly directPaymentClosed = new BehaviorSubject<void>(undefined);
  /** Speaks at once, then each time the sheet of a card payment without saving closes. */
  readonly $cbDirectPaymentClosed = this.directPaymentClosed.asObservable();

  /** A record that is loaded anew comes without its cards: then the known ones stay. */
  private readonly cards = linkedSignal<UserState | null, PaymentCard[]>({
    source: inject(UserRecordService).current,
    computation: (user, former) => user?.paymentCards ?? (user && former?.source?.id === user.id ? former.value : []),
  });
  /** The default card, at each change of the list. */
  readonly selectedCardId = linkedSignal(() => this.cards().find(({ isDefault }) => isDefault)?.id);
  readonly getSelectedCardData = computed(() => this.cards().find(({ id }) => id === this.selectedCardId()));

  nextCbDirectPaymentClosed(): void {
    this.directPaymentClosed.next();
  }
}
