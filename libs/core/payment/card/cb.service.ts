import { computed, inject, Service, signal, type Signal } from '@angular/core';
import { BehaviorSubject, catchError, defer, EMPTY, lastValueFrom, retry } from 'rxjs';
import { PaymentServiceProvider } from '@core/api/schema.generated';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ConfigService } from '@core/foundation/config/config.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import { UserPartsService } from '@core/identity/user/user-parts.service';
import { MethodState } from '@core/payment/methods/method-state.base';
import { getNetworkCardPsp } from '@core/payment/methods/network-card-psp';
import { formatSecretCardNumbers, providerIdOf } from './card-picture';

/** The bank-card payment method: which of the passenger's saved cards pays. */
@Service()
export class CbService extends MethodState {
  readonly PAYMENT_METHOD_NAME = 'payments.selection.cb.name';
  readonly PAYMENT_METHOD_ICON = IconEnum.FAR.faCreditCard;

  private readonly parts = inject(UserPartsService);
  private readonly networks = inject(NetworkService);
  private readonly mustSave = inject(ConfigService).getConfig('shop.buy.save.card.mandatory');
  private readonly directPaymentClosed = new BehaviorSubject<void>(undefined);
  /** Emits at once, then each time the sheet closes in which a card is typed that pays this once. */
  readonly $cbDirectPaymentClosed = this.directPaymentClosed.asObservable();

  private readonly record = inject(UserRecordService).current;
  private readonly known = computed(() => this.record()?.paymentCards);
  /** False until they have been loaded: there may be some. */
  readonly areCardsKnown = computed(() => !!this.known());
  /** The default card first. */
  readonly cards = computed(() => [...(this.known() ?? [])].sort((a, b) => Number(b.isDefault) - Number(a.isDefault)));
  /** Picked by hand, until the checkout closes. */
  private readonly picked = perPassenger<string | undefined>(() => undefined);
  override readonly getSelectedCardData = computed(() => {
    const cards = this.cards();
    return cards.find(({ id }) => id === this.picked()) ?? cards.find(({ isDefault }) => isDefault);
  });
  readonly selectedCardId = computed(() => this.getSelectedCardData()?.id);
  override readonly $label = computed(() => formatSecretCardNumbers(this.getSelectedCardData()?.last4) ?? this.$name());
  /** Whether a card may pay that is typed for this payment and not saved. */
  readonly canUseNewCard = computed(
    () => !this.mustSave && getNetworkCardPsp(this.networks.current()) === PaymentServiceProvider.STRIPE,
  );
  override readonly $selectionIsDone = computed(() => !!this.selectedCardId() || (this.canUseNewCard() && !this.cards().length));
  private readonly isThere = computed(() => !!this.selectedCardId());
  /** The provider has a new card; the network doesn't list it yet. */
  readonly isCardComing = signal(false);

  /** A saved card pays any amount. */
  override canPay(): Signal<boolean> {
    return this.isThere;
  }

  /** Without an id, the default card pays again. */
  setSelectedCardId(id?: string): void {
    this.picked.set(id);
  }

  /** Waits for an edition to come: whatever opens that sheet here lets its slide go by itself. */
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
