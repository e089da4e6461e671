import { inject, Service } from '@angular/core';
import { CardsFetchService } from '@core/api/cards/cards-fetch.service';
import { CardState, type DeletionStrategy } from '@core/api/schema.generated';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { MobilityCard } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { CardFormService } from './card-form.service';
import { isSameNumber } from './card-number';
import { CardOrderService } from './card-order.service';
import { CardReplacementService } from './card-replacement.service';

/** The passenger's mobility cards. Also knows which saved bank cards may be removed. */
@Service()
export class CardsService {
  private readonly cards = inject(CardsFetchService);
  private readonly record = inject(UserRecordService);
  private readonly toaster = inject(ToasterService);
  private readonly forms = inject(CardFormService);
  private readonly orders = inject(CardOrderService);
  private readonly replacements = inject(CardReplacementService);

  // Kept for future editions; none uses these.
  readonly initForm = this.forms.initForm;
  readonly validateIban = this.forms.validateIban;
  readonly orderFreeMobilityCard = this.orders.orderFreeMobilityCard;
  readonly orderPaidMobilityCard = this.orders.orderPaidMobilityCard;
  readonly manageAddressToOrder = this.orders.manageAddressToOrder;

  // The card as a product of the network's shop.
  readonly orderMobilityCard = this.orders.orderMobilityCard;
  readonly isPriced = () => this.orders.isPriced();

  readonly getMobilityCards = this.replacements.getAll;
  readonly deleteCard = (card: MobilityCard): Promise<boolean> => this.replacements.disable(card);
  readonly wouldReplace = this.replacements.wouldReplace;

  /**
   * Requests a new card, or links the one with this number. Returns true once the network has registered that. Any other outcome
   * shows a toast, or the cart if the card has a price. `follow` runs on registration, even if that becomes known only later.
   */
  async addCard(
    serial: string | null,
    metadata?: Record<string, unknown>,
    address?: string,
    follow?: () => Promise<void>,
  ): Promise<boolean> {
    const isSameUser = this.record.followSession();
    const cards = await this.getMobilityCards().catch(() => null);
    if (!isSameUser()) return false;
    if (!cards) return this.tell('account.cards.request.error', false);
    const isLinked = cards.some((card) => isSameNumber(card.serial, serial) && card.state === CardState.ENABLED);
    if (isLinked) return this.tell('account.cards.request.toaster', true); // an earlier try may have linked it
    if (this.replacements.isRefused()) return this.tell('account.cards.request.toasterUniqCard', false);
    const create = () => this.replacements.makeRoom(() => this.replacements.create(serial, metadata, () => this.finish(follow)));
    // A passenger who types a number holds the card already, and needn't buy one.
    return serial && this.isPriced() ? create() : this.orderMobilityCard(address, create);
  }

  /** Whether the passenger will be without a card until the new one is paid, since the one in use is disabled first. */
  stopsBeforePaid(): boolean {
    return this.isPriced() && this.replacements.isNeeded();
  }

  /** Whether the network is making a card for the passenger, or one lies in the cart. */
  isOnItsWay(): boolean {
    return this.orders.isInCart() || this.replacements.getKnown().some(({ state }) => state === CardState.PENDING);
  }

  /** Returns which saved bank cards may be removed. Rejects if the shop's answer lacks this. */
  async getCardDeletionStrategy(): Promise<DeletionStrategy> {
    const config = (await this.cards.getCardDeletionStrategy()).data?.paymentCardConfig;
    if (!config) throw new Error('The shop does not tell which cards may be removed');
    return config.deletionStrategy;
  }

  /** Runs once the new card exists: forgets its order and the cards that were disabled for it. */
  private finish(follow?: () => Promise<void>): Promise<void> | undefined {
    this.replacements.end();
    this.orders.end();
    if (this.replacements.isAlone()) void this.orders.takeOutOfCart();
    this.toaster.enabled({ content: 'account.cards.request.toaster' });
    return follow?.();
  }

  private tell(content: string, isDone: boolean): boolean {
    this.toaster.enabled({ content });
    return isDone;
  }
}
