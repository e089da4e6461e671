import { inject, Service } from '@angular/core';
import { CardsFetchService } from '@core/api/cards/cards-fetch.service';
import type { DeletionStrategy } from '@core/api/schema.generated';

/** The cards that a passenger travels with, and what the network's shop lets them do with those that pay. */
@Service()
export class CardsService {
  private readonly cards = inject(CardsFetchService);

  /** Which saved bank cards may be removed. Rejects without an answer. */
  async getCardDeletionStrategy(): Promise<DeletionStrategy> {
    const config = (await this.cards.getCardDeletionStrategy()).data?.paymentCardConfig;
    if (!config) throw new Error('The shop does not tell which cards may be removed');
    return config.deletionStrategy;
  }
}
