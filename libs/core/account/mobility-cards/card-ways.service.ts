import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import { CardState } from '@core/api/schema.generated';
import { ModalService } from '@core/foundation/modals/modal.service';
import { withParams } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { MobilityCard } from '@core/foundation/passenger/user-state';
import { shopLink } from '@core/shop/buy/shop-link';
import { addCardLink, cardsLink, linkCardLink, servicesLink, type CardErrand } from './card-links';
import { CARDS_CONFIRMATION } from './cards-confirmation.sheet';
import { CardsService } from './cards.service';

const INSTEAD = { direction: 'back', replaceUrl: true } as const;

/** Leads from one page about cards to the next. */
@Service()
export class CardWaysService {
  private readonly cards = inject(CardsService);
  private readonly record = inject(UserRecordService);
  private readonly location = inject(Location);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);

  /** Opens the form for a new card. A passenger who has a card is warned first. */
  async openRequest(errand: CardErrand, known?: MobilityCard[]): Promise<void> {
    const [isSameUser, isHere] = [this.record.followSession(), this.pages.followPage()];
    // If the cards can't be loaded, the form opens without a warning: sending it checks them again.
    const cards = known ?? (await this.cards.getMobilityCards().catch(() => []));
    if (!isSameUser() || !isHere()) return;
    if (cards.some(({ state }) => state !== CardState.DISABLED)) await this.modals.open(CARDS_CONFIRMATION);
    else await this.pages.open(addCardLink, errand);
  }

  /**
   * Leaves a form that was sent: for the shop where the card was needed, for the mobility service whose activation required it,
   * or else for the list of cards. Does nothing if the passenger has opened another page meanwhile.
   */
  async leaveForm(errand: CardErrand, shop?: string | null): Promise<void> {
    if (![addCardLink.address, linkCardLink.address].includes(this.location.path())) return;
    if (shop) return void (await this.pages.open(withParams(shopLink, { tab: 'buy', service: shop }), {}));
    const isBack = !!errand.activatingServiceId && (await this.pages.open(servicesLink, errand, INSTEAD));
    if (!isBack) await this.pages.open(cardsLink, errand, INSTEAD);
  }
}
