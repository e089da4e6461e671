import { computed, inject, linkedSignal, Service, signal } from '@angular/core';
import { BehaviorSubject, catchError, defer, EMPTY, lastValueFrom, retry } from 'rxjs';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { PaymentCard, UserState } from '@core/foundation/passenger/user-state';
import { UserPartsService } from '@core/identity/user/user-parts.service';
import { providerIdOf } from './card-picture';

/** The bank-card payment method: which of the passenger's saved cards pays. */
@Service()
export class CbService {
  private readonly parts = inject(UserPartsService);
  private readonly directPaymentClosed = new BehaviorSubject<void>(undefined);
  /** Speaks at once, then each time the sheet of a card payment without saving closes. */
  readonly $cbDirectPaymentClosed = this.directPaymentClosed.asObservable();

  /** A record that is loaded anew comes without its cards: then the known ones stay. */
  private readonly known = linkedSignal<UserState | null, PaymentCard[]>({
    source: inject(UserRecordService).current,
    computation: (user, former) => user?.paymentCards ?? (user && former?.source?.id === user.id ? former.value : []),
  });
  /** The default card first. */
  readonly cards = computed(() => [...this.known()].sort((a, b) => Number(b.isDefault) - Number(a.isDefault)));
  /** Picked by hand, until the checkout closes. */
  private readonly picked = perPassenger<string | undefined>(() => undefined);
  readonly getSelectedCardData = computed(() => {
    const cards = this.cards();
    return cards.find(({ id }) => id === this.picked()) ?? cards.find(({ isDefault }) => isDefault);
  });
  readonly selectedCardId = computed(() => this.getSelectedCardData()?.id);
  /** The provider has a new card; the network doesn't list it yet. */
  readonly isCardComing = signal(false);

  /** Without an id, the default card pays again. */
  setSelectedCardId(id?: string): void {
    this.picked.set(id);
  }

  nextCbDirectPaymentClosed(): void {
    this.directPaymentClosed.next();
  }

  /**
   * A card that was just saved, by its own id or the provider's, once it is listed; nothing when it isn't after so many more
   * tries.
   */
  async fetchCardsOrRetry(newId: string, count: number, delay: number): Promise<PaymentCard | undefined> {
    const isNew = (card: PaymentCard) => [card.id, providerIdOf(card)].includes(newId);
    const find = async () => {
      const card = (await this.parts.getPaymentCardsRemote())?.paymentCards?.find(isNew);
      if (!card) throw new Error('Card not found');
      return card;
    };
    this.isCardComing.set(true);
    const search = defer(find).pipe(
      retry({ count, delay }),
      catchError((error: unknown) => {
        console.error(error);
        return EMPTY;
      }),
    );
    return lastValueFrom(search, { defaultValue: undefined }).finally(() => this.isCardComing.set(false));
  }
}
