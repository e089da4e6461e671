import { inject, Service } from '@angular/core';
import { CardsFetchService } from '@core/api/cards/cards-fetch.service';
import { CardCreationPolicy, CardState } from '@core/api/schema.generated';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { MobilityCard } from '@core/foundation/passenger/user-state';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { isSameNumber } from './card-number';

/** Name of the change that requests or links a card. */
const NEW_CARD = 'new mobility card';
const FAILED = { content: 'account.cards.request.error' } satisfies Toast;

const isThere = ({ state }: MobilityCard) => state !== CardState.DISABLED;

/**
 * Requests, links and disables cards at the network's issuer. Some networks give a card only to passengers without one: there the
 * card in use is disabled as late as possible, and linked again if no new card follows.
 */
@Service()
export class CardReplacementService {
  private readonly cards = inject(CardsFetchService);
  private readonly changes = inject(ChangesService);
  private readonly users = inject(UserService);
  private readonly record = inject(UserRecordService);
  private readonly networks = inject(NetworkService);
  private readonly i18n = inject(I18nService);
  private readonly toaster = inject(ToasterService);

  /** Cards that were disabled for a new one that doesn't exist yet; the latest first. */
  private readonly former = perPassenger<MobilityCard[]>(() => []);

  /** Loads the passenger's cards of the current network, in every state. */
  readonly getAll = async (): Promise<MobilityCard[]> => (await this.users.getCards())?.cards?.cards ?? [];

  /** Returns the cards as they were last loaded. */
  readonly getKnown = (): MobilityCard[] => this.record.current()?.cards?.cards ?? [];

  /** Whether the network refuses another card, since it is still making one for this passenger. */
  isRefused(): boolean {
    return this.isAlone() && this.getKnown().some(({ state }) => state === CardState.PENDING);
  }

  /** Whether a card in use must be disabled before a new one can be requested. */
  isNeeded(): boolean {
    return this.isAlone() && this.findInUse().length > 0;
  }

  /** Whether linking the card with this number would disable another one. */
  readonly wouldReplace = async (serial: string): Promise<boolean> => {
    const policy = this.networks.current()?.cardIssuer?.allowCreation;
    const cards = policy ? await this.getAll().catch(() => []) : [];
    return !this.isRefused() && cards.some((card) => card.state === CardState.ENABLED && !isSameNumber(card.serial, serial));
  };

  /** Disables a card, which stays in the list, then calls `follow`, even if the success becomes known only later. */
  disable({ id, serial }: MobilityCard, follow?: () => Promise<void>): Promise<boolean> {
    return this.changes.make({
      what: `mobility card ${id}`,
      send: () => this.cards.delete({ updateCardId: id, serial }),
      look: async () => (await this.getAll()).some((card) => card.id === id && !isThere(card)),
      done: () => {
        this.toaster.enabled({ content: 'account.cards.delete.success' });
        return follow?.();
      },
      failed: { content: 'account.cards.delete.error' },
    });
  }

  /**
   * Disables the cards in use if the network gives a card only to passengers without one, then calls `next`, which requests the
   * new card. `next` also runs if the success becomes known only later: otherwise the passenger would be left without a card.
   * Resolves to whether the new card exists.
   */
  async makeRoom(next: () => Promise<boolean>, inTheWay = this.isAlone() ? this.findInUse() : []): Promise<boolean> {
    const [card, ...others] = inTheWay;
    if (!card) return next();
    let isDone = false;
    await this.disable(card, async () => {
      this.former.update((cards) => [card, ...cards]);
      isDone = await this.makeRoom(next, others);
    });
    return isDone;
  }

  /**
   * Requests a new card, or links the one with this number, then calls `finish`. If that fails, the disabled card is linked
   * again.
   */
  create(serial: string | null, metadata: Record<string, unknown> | undefined, finish: () => unknown): Promise<boolean> {
    const known = this.getKnown().map(({ id }) => id);
    const isMeant = (card: MobilityCard) => (serial ? isSameNumber(card.serial, serial) : !known.includes(card.id));
    return this.changes.make({
      what: NEW_CARD,
      send: () => this.ask(serial, metadata),
      look: async () => (await this.getAll()).some((card) => isThere(card) && isMeant(card)),
      done: finish,
      failed: () => this.takeBack(finish),
    });
  }

  /** Forgets the disabled cards: once the new card exists, none of them needs to be linked again. */
  end(): void {
    this.former.set([]);
  }

  /** Shows the number of a card that was disabled for a new one: with the number, the passenger can link that card again. */
  tellNumber(): void {
    const serial = this.findSerial();
    if (serial) this.toaster.enabled(this.describe(serial));
  }

  /** Whether the network hands out a card only to passengers who have none. */
  isAlone(): boolean {
    return this.networks.current()?.cardIssuer?.allowCreation === CardCreationPolicy.IF_NONE_EXIST;
  }

  /** Links the disabled card again, by its number. If the new card turns out to exist after all, calls `finish` instead. */
  private async takeBack(finish: () => unknown): Promise<void> {
    const serial = this.findSerial();
    if (!serial) return this.toaster.enabled(FAILED);
    let found: MobilityCard | undefined;
    await this.changes.make({
      what: NEW_CARD,
      send: () => this.ask(serial),
      look: async () => !!(found = (await this.getAll()).find(isThere)),
      done: () => (found && !isSameNumber(found.serial, serial) ? finish() : this.tellKept(serial)),
      failed: this.describe(serial),
    });
  }

  private ask(serial: string | null, metadata?: Record<string, unknown>) {
    return this.cards.create({ card: { serial, issuer: this.networks.getId(), enabled: true, metadata } });
  }

  /** Tells which card is linked again. The issuer takes back only one, so the numbers of all others are shown too. */
  private tellKept(serial: string): void {
    const others = this.former().flatMap((card) => (card.serial && !isSameNumber(card.serial, serial) ? card.serial : []));
    this.end();
    const content = others.length
      ? this.i18n.instant('account.cards.request.keptOne', { serial, others: others.join(', ') })
      : 'account.cards.request.kept';
    this.toaster.enabled({ content, time: others.length ? 10_000 : 5000 });
  }

  private describe(serial: string): Toast {
    return { content: this.i18n.instant('account.cards.request.former', { serial }), time: 10_000 };
  }

  private findInUse(): MobilityCard[] {
    return this.getKnown().filter(({ state }) => state === CardState.ENABLED);
  }

  private findSerial(): string | undefined {
    return this.former().find(({ serial }) => serial)?.serial ?? undefined;
  }
}
