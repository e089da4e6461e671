/*
 * Loads the passenger's cards, sorts them by state and offers to request, link or disable one.
 * What is offered and shown depends on configuration that is read once when the page is created.
 * The errand that brought the passenger here is taken over on entry and handed on to whichever
 * form is opened. Disabling goes from a confirming toast to the service and then loads the list
 * again.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CardState } from '@core/api/schema.generated';
import { DsAccountEmptyComponent } from '@core/design/account/account-empty.component';
import { DsAccountPageTitleComponent } from '@core/design/account/account-page-title.component';
import { DsCardsSwiperComponent } from '@core/design/account/cards-swiper.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { CarouselDotsComponent } from '@core/design/lists/carousel-dots.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { whenSeenAgain } from '@core/foundation/device/app-returns.base';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { MobilityCard } from '@core/foundation/passenger/user-state';
import { CardConfigState } from '@core/foundation/patterns/constants';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { cardsLink, linkCardLink, type CardErrand } from './card-links';
import { CardWaysService } from './card-ways.service';
import { CardsService } from './cards.service';

/**
 * The position is the sort rank: enabled cards come first, disabled ones last. A state that isn't
 * listed would get -1 from `indexOf` and come before the enabled ones.
 */
const RANKS = [CardState.ENABLED, CardState.PENDING, CardState.DISABLED];

/** The passenger's cards for this network's services, with the ways to request or link another one. */
@Component({
  selector: 'app-cards-page',
  imports: [
    CarouselDotsComponent,
    DsAccountEmptyComponent,
    DsAccountPageTitleComponent,
    DsButtonComponent,
    DsCardsSwiperComponent,
    HeaderPageClassicComponent,
    IonContent,
    LoadedComponent,
    TranslatePipe,
  ],
  templateUrl: './cards.page.html',
  styleUrls: ['../page.scss', '../carousel.scss', './cards.page.scss'],
})
export class CardsPage {
  private readonly cards = inject(CardsService);
  private readonly config = inject(ConfigService);
  private readonly i18n = inject(I18nService);
  private readonly pages = inject(PagesService);
  private readonly ways = inject(CardWaysService);
  private readonly toaster = inject(ToasterService);
  private readonly zibo = this.config.getConfig('global.image.zibo');
  private readonly offered = this.config.getConfig('account.cards');
  private readonly showsDisabled = this.config.getConfig('card.display.deactivated');

  protected readonly iconEnum = IconEnum;
  protected readonly picture = this.zibo.ZIBO_CARD;
  /**
   * CREATE turns off linking and LINK turns off requesting; with another value both stay possible.
   */
  protected readonly canLink = this.offered !== CardConfigState.CREATE;
  protected readonly canRequest = this.offered !== CardConfigState.LINK;
  protected readonly user = inject(UserRecordService).current;
  private readonly errand = signal<CardErrand>({});

  protected readonly listCards = loaded(thisPassenger(), async () => {
    const cards = await this.cards.getMobilityCards();
    // States DISABLED, PENDING, ENABLED have ranks 2, 1, 0 and come out as ENABLED, PENDING,
    // DISABLED. Cards of the same state keep the order in which they were loaded, and `toSorted`
    // leaves the service's array as it was.
    return cards.toSorted((a, b) => RANKS.indexOf(a.state) - RANKS.indexOf(b.state));
  });
  /**
   * Gives an empty list while nothing is loaded, so this alone doesn't tell loading from having no
   * cards.
   */
  protected readonly getFilteredCards = computed(() =>
    (this.listCards.value() ?? []).filter(({ state }) => this.showsDisabled || state !== CardState.DISABLED),
  );
  /** Id of the card that is being disabled. */
  protected readonly leaving = signal<string | null>(null);

  constructor() {
    // The list can be outdated after a change whose outcome was open, or after the app was out of
    // sight, so both events bring it up to date.
    whenOutcomeKnown(() => this.listCards.refresh());
    whenSeenAgain(this.listCards.catchUp);
  }

  /**
   * Ionic keeps a page alive while others lie above it, so the constructor doesn't run again on
   * return. The errand is therefore read on each entry.
   */
  ionViewWillEnter(): void {
    this.errand.set(this.pages.enter(cardsLink));
  }

  /**
   * Passes the unfiltered list, so `openRequest` judges by all loaded cards. While the value is
   * still undefined, `openRequest` loads the cards itself; an empty list counts as known and isn't
   * loaded again.
   */
  protected readonly addCard = busy(() => this.ways.openRequest(this.errand(), this.listCards.value()));

  protected linkCard(): void {
    void this.pages.open(linkCardLink, this.errand());
  }

  /**
   * Only asks. The card is disabled from the callback of "yes", while "no" has no callback and
   * changes nothing. A card that has no number yet is asked about with an empty one.
   */
  protected deleteCard(card: MobilityCard): void {
    this.toaster.enabled({
      id: 'default-card',
      type: ToastType.CONFIRM,
      image: this.zibo.ZIBO_ASK,
      time: 7000,
      content: this.i18n.instant('account.cards.delete.request', { serial: card.serial ?? '' }),
      actions: [{ text: 'other.yes', callback: () => void this.disable(card) }, { text: 'other.no' }],
    });
  }

  private async disable(card: MobilityCard): Promise<void> {
    // One card at a time: `leaving` is set before the first await, so a second confirmation during
    // a running request ends here.
    if (this.leaving()) return;
    this.leaving.set(card.id);
    await this.cards.deleteCard(card);
    // The list is loaded again whatever `deleteCard` resolved to, as the result isn't looked at.
    this.listCards.refresh();
    this.leaving.set(null);
  }
}
