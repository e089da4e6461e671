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

/** The bank card as a payment method, with the saved card that pays. */
@Service()
export class CbService extends MethodState {
  readonly PAYMENT_METHOD_NAME = 'payments.selection.cb.name';
  readonly PAYMENT_METHOD_ICON = IconEnum.FAR.faCreditCard;

  private readonly parts = inject(UserPartsService);
  private readonly networks = inject(NetworkService);
  private readonly mustSave = inject(ConfigService).getConfig('shop.buy.save.card.mandatory');
  private readonly directPaymentClosed = new BehaviorSubject<void>(undefined);
  /** Emits at once to a new subscriber, then at each call of `nextCbDirectPaymentClosed`. */
  readonly $cbDirectPaymentClosed = this.directPaymentClosed.asObservable();

  private readonly record = inject(UserRecordService).current;
  private readonly known = computed(() => this.record()?.paymentCards);
  /** Whether the saved cards are loaded. Until then, `cards` is empty even if the passenger has some. */
  readonly areCardsKnown = computed(() => !!this.known());
  /** The saved cards, the default one first. */
  readonly cards = computed(() => [...(this.known() ?? [])].sort((a, b) => Number(b.isDefault) - Number(a.isDefault)));
  /** Id of the card that the passenger has picked for this checkout, in place of the default one. */
  private readonly picked = perPassenger<string | undefined>(() => undefined);
  override readonly getSelectedCardData = computed(() => {
    const cards = this.cards();
    return cards.find(({ id }) => id === this.picked()) ?? cards.find(({ isDefault }) => isDefault);
  });
  readonly selectedCardId = computed(() => this.getSelectedCardData()?.id);
  override readonly $label = computed(() => formatSecretCardNumbers(this.getSelectedCardData()?.last4) ?? this.$name());
  /** Whether the passenger may pay with a card without saving it. */
  readonly canUseNewCard = computed(
    () => !this.mustSave && getNetworkCardPsp(this.networks.current()) === PaymentServiceProvider.STRIPE,
  );
  override readonly $selectionIsDone = computed(() => !!this.selectedCardId() || (this.canUseNewCard() && !this.cards().length));
  private readonly isThere = computed(() => !!this.selectedCardId());
  /** Whether the provider has a new card that the network doesn't list yet. */
  readonly isCardComing = signal(false);

  /** A saved card pays any amount. */
  override canPay(): Signal<boolean> {
    return this.isThere;
  }

  /** Picks the card that pays. Without an id, that is the default one again. */
  setSelectedCardId(id?: string): void {
    this.picked.set(id);
  }

  /**
   * Moves the knob of every slide back, for a page that has closed the sheet in which a card is typed. Kept for future editions;
   * none uses it: the pages here call `release` of their own slide.
   */
  nextCbDirectPaymentClosed(): void {
    this.directPaymentClosed.next();
  }

  /**
   * Loads the saved cards until they include a new one, which `newId` names by its own id or by the provider's. Resolves to
   * undefined if the card is still missing after `count` more tries, with `delay` milliseconds between them.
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
