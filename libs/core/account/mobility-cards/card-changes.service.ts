import { inject, Service } from '@angular/core';
import { CardsFetchService } from '@core/api/cards/cards-fetch.service';
import { CardState } from '@core/api/schema.generated';
import { UnknownOutcomeService } from '@core/foundation/connectivity/unknown-outcome.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { MobilityCard } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { isSameNumber } from './card-number';

/** What a card's issuer is asked for. */
@Service()
export class CardChangesService {
  private readonly cards = inject(CardsFetchService);
  private readonly users = inject(UserService);
  private readonly record = inject(UserRecordService);
  private readonly networks = inject(NetworkService);
  private readonly toaster = inject(ToasterService);
  private readonly outcomes = inject(UnknownOutcomeService);

  /** Of the current network, in every state. */
  readonly getAll = async (): Promise<MobilityCard[]> => (await this.users.getCards())?.cards?.cards ?? [];

  /** As they were when last asked for. */
  readonly getKnown = (): MobilityCard[] => this.record.current()?.cards?.cards ?? [];

  /** It stays in the list. A toast tells the outcome. */
  async disable({ id, serial }: MobilityCard): Promise<boolean> {
    const isSameUser = this.record.followSession();
    const isDisabled = (card: MobilityCard) => card.id === id && card.state === CardState.DISABLED;
    const failure = await this.follow(this.cards.delete({ updateCardId: id, serial }), isDisabled);
    if (!isSameUser()) return false;
    if (failure) this.outcomes.tell(failure, { content: 'account.cards.delete.error' });
    else this.toaster.enabled({ content: 'account.cards.delete.success' });
    return !failure;
  }

  /** A new one, or the one with that number. Null when it is there, else why it isn't. */
  create(serial: string | null, metadata?: Record<string, unknown>): Promise<Error | null> {
    const issuer = this.networks.current()?.id ?? '';
    const former = this.getKnown();
    const isNew = (card: MobilityCard) =>
      card.state !== CardState.DISABLED &&
      (serial ? isSameNumber(card.serial, serial) : former.every(({ id }) => id !== card.id));
    return this.follow(this.cards.create({ card: { serial, issuer, enabled: true, metadata } }), isNew);
  }

  /** The list may tell that it is done all the same. */
  private async follow(change: Promise<unknown>, isDone: (card: MobilityCard) => boolean): Promise<Error | null> {
    const failure = await change.then(
      () => null,
      (error: Error) => error,
    );
    const cards = failure ? await this.getAll().catch(() => []) : [];
    return cards.some(isDone) ? null : failure;
  }
}
