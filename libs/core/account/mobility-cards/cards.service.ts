import { inject, Service } from '@angular/core';
import { CardsFetchService } from '@core/api/cards/cards-fetch.service';
import { CardCreationPolicy, CardState, type DeletionStrategy } from '@core/api/schema.generated';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { MobilityCard } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { CardFormService } from './card-form.service';
import { CardOrderService, isPriced } from './card-order.service';

/** The cards that a passenger travels with, and what the network's shop lets them do with those that pay. */
@Service()
export class CardsService {
  private readonly cards = inject(CardsFetchService);
  private readonly users = inject(UserService);
  private readonly record = inject(UserRecordService);
  private readonly networks = inject(NetworkService);
  private readonly toaster = inject(ToasterService);
  private readonly forms = inject(CardFormService);
  private readonly orders = inject(CardOrderService);

  // What a network wants to know first
  readonly initForm = this.forms.initForm;
  readonly validateIban = this.forms.validateIban;

  // The card as a product
  readonly orderMobilityCard = this.orders.orderMobilityCard;
  readonly orderFreeMobilityCard = this.orders.orderFreeMobilityCard;
  readonly orderPaidMobilityCard = this.orders.orderPaidMobilityCard;
  readonly manageAddressToOrder = this.orders.manageAddressToOrder;

  /** Of the current network, in every state. */
  readonly getMobilityCards = async (): Promise<MobilityCard[]> => (await this.users.getCards())?.cards?.cards ?? [];

  /**
   * Asks for a new card, or links the one with that number. True when the network has noted it; everything else is told by a
   * toast, or by the cart where the card has a price.
   */
  async addCard(serial: string | null, metadata?: Record<string, unknown>, address?: string): Promise<boolean> {
    const isSameUser = this.record.followSession();
    const cards = await this.getMobilityCards().catch(() => null);
    if (!isSameUser()) return false;
    if (!cards) return this.tell('account.cards.request.error', false);
    if (!(await this.makeRoom(cards, isSameUser)) || !isSameUser()) return false;
    // Whoever has the card in hand doesn't buy another one.
    const isToBeOrdered = !serial || !isPriced(this.networks.current()?.cardIssuer?.product?.variants[0]);
    if (isToBeOrdered && !(await this.orderMobilityCard(address))) return false;
    return isSameUser() && this.create(serial, metadata, cards);
  }

  /** The network is making one, or it waits in the cart. */
  isOnItsWay(): boolean {
    const cards = this.record.current()?.cards?.cards ?? [];
    return this.orders.isInCart() || cards.some(({ state }) => state === CardState.PENDING);
  }

  /** Whether a card in use would be disabled for the one with that number. */
  async wouldReplace(serial: string): Promise<boolean> {
    const policy = this.networks.current()?.cardIssuer?.allowCreation;
    const cards = policy ? await this.getMobilityCards().catch(() => []) : [];
    const isRefused = policy === CardCreationPolicy.IF_NONE_EXIST && cards.some(({ state }) => state === CardState.PENDING);
    return !isRefused && cards.some((card) => card.state === CardState.ENABLED && card.serial !== serial);
  }

  /** It stays in the list, disabled. */
  async deleteCard({ id, serial }: MobilityCard): Promise<boolean> {
    const isSameUser = this.record.followSession();
    const isDone = await this.cards.delete({ updateCardId: id, serial }).then(
      () => true,
      () => this.hasCard((card) => card.id === id && card.state === CardState.DISABLED),
    );
    if (!isSameUser()) return false;
    return this.tell(`account.cards.delete.${isDone ? 'success' : 'error'}`, isDone);
  }

  /** Which saved bank cards may be removed. Rejects without an answer. */
  async getCardDeletionStrategy(): Promise<DeletionStrategy> {
    const config = (await this.cards.getCardDeletionStrategy()).data?.paymentCardConfig;
    if (!config) throw new Error('The shop does not tell which cards may be removed');
    return config.deletionStrategy;
  }

  /** Some networks hand out a card only to who has none: those in use go first, each once. */
  private async makeRoom(cards: MobilityCard[], isSameUser: () => boolean): Promise<boolean> {
    if (this.networks.current()?.cardIssuer?.allowCreation !== CardCreationPolicy.IF_NONE_EXIST) return true;
    if (cards.some(({ state }) => state === CardState.PENDING)) return this.tell('account.cards.request.toasterUniqCard', false);
    for (const card of cards.filter(({ state }) => state === CardState.ENABLED))
      if (!isSameUser() || !(await this.deleteCard(card))) return false;
    return true;
  }

  private async create(
    serial: string | null,
    metadata: Record<string, unknown> | undefined,
    former: MobilityCard[],
  ): Promise<boolean> {
    const isSameUser = this.record.followSession();
    const issuer = this.networks.current()?.id ?? '';
    const isNew = (card: MobilityCard) =>
      card.state !== CardState.DISABLED && (serial ? card.serial === serial : former.every(({ id }) => id !== card.id));
    const isDone = await this.cards.create({ card: { serial, issuer, enabled: true, metadata } }).then(
      () => true,
      () => this.hasCard(isNew),
    );
    return isSameUser() && this.tell(`account.cards.request.${isDone ? 'toaster' : 'error'}`, isDone);
  }

  /** When only the answer got lost, the list tells that it is done. */
  private hasCard(matches: (card: MobilityCard) => boolean): Promise<boolean> {
    return this.getMobilityCards().then(
      (cards) => cards.some(matches),
      () => false,
    );
  }

  private tell(content: string, isDone: boolean): boolean {
    this.toaster.enabled({ content });
    return isDone;
  }
}
