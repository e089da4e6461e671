/*
 * Filters the cards it is given by the chosen tab and shows them in a carousel, or a button for
 * adding a favourite if none are left. It loads no departures itself: `idsInView` tells its user
 * which cards are on the screen, and `isOld` tells it which of them are out of date. A tap on a
 * tab changes the selection, from which `shown` is computed anew, and is then stored.
 */
import { Component, computed, inject, input, linkedSignal, output, viewChild } from '@angular/core';
import { DsTabsCardingComponent } from '@core/design/cards/tabs-carding.component';
import { TabStorageKey } from '@core/design/tabs/stored-tab';
import { activeId, type TabDefinition } from '@core/design/tabs/tab-definition';
import { TabMemoryService } from '@core/design/tabs/tab-memory.service';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { ConfigService } from '@core/foundation/config/config.service';
import { CardCarouselComponent } from '@core/home/cards/card-carousel.component';
import { CardingSwiperHomeComponent } from '@core/home/cards/carding-swiper-home.component';
import { isLine, isPoi, isStop, type HomeElement } from '@core/home/cards/home-element';
import { ALL_TAB } from '@core/schedules/favorites/favorite-tabs';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * Without an `element` the card is drawn as a skeleton.
 */
interface Card {
  id: string;
  element?: HomeElement;
}

/** Cards of the passenger's favourites, with tabs to filter them if there are several kinds. */
@Component({
  selector: 'app-favorite-cards',
  imports: [CardCarouselComponent, CardingSwiperHomeComponent, DsTabsCardingComponent, TranslatePipe],
  template: `
    @if (tabs().length > 2) {
      <app-ds-tabs-carding [size]="3" [isFontAwesome]="true" [tabs]="tabs()" (clickOnTab)="returnCallBackFavTabs($event)" />
    }
    @if (shown().length) {
      <app-card-carousel [items]="shown()">
        <ng-template let-card>
          <app-carding-swiper-home [type]="card.element?.type ?? 'loading'" [data]="card.element" [isOld]="isOld()(card.id)" />
        </ng-template>
      </app-card-carousel>
    } @else {
      <button type="button" class="card paper" (click)="added.emit()">
        <img alt="" [src]="picture" />
        <span>{{ 'home.noFavouriteTypeText' | translate }}</span>
        <b>{{ 'home.addFavourite' | translate }}</b>
      </button>
    }
  `,
  styleUrl: './no-favorite.scss',
})
export class FavoriteCardsComponent {
  private readonly tabMemory = inject(TabMemoryService);

  readonly cards = input.required<readonly Card[]>();
  /**
   * The tab bar appears from three tabs on. With the tab for all cards and a single kind, both
   * would show the same cards.
   */
  readonly tabs = input<TabDefinition[]>([ALL_TAB]);
  /** Whether a card's departures are old and newer ones are being loaded. */
  readonly isOld = input<(id: string) => boolean>(() => false);
  readonly added = output();

  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_ITI_TITLE;
  /**
   * Can be set by a tap, but goes back to the active tab of `tabs` whenever that input changes.
   */
  private readonly selectedFavTab = linkedSignal(() => activeId(this.tabs()) ?? ALL_TAB.id);
  protected readonly shown = computed(() => {
    const [cards, selected] = [this.cards(), this.selectedFavTab()];
    // A card that hasn't loaded yet has no kind to compare, so it appears only among all cards.
    return selected === ALL_TAB.id ? cards : cards.filter(({ element }) => element && belongsTo(element, selected));
  });
  private readonly carousel = viewChild<CardCarouselComponent<Card>>(CardCarouselComponent);
  /**
   * Empty while the button is shown, since there is no carousel then.
   */
  readonly idsInView = computed(
    () =>
      this.carousel()
        ?.shown()
        .map(({ id }) => id) ?? [],
  );

  async returnCallBackFavTabs(tabs: TabDefinition[]): Promise<void> {
    // Set before the choice is stored, so that the cards change without waiting for the storage.
    this.selectedFavTab.set(activeId(tabs) ?? ALL_TAB.id);
    await this.tabMemory.store(TabStorageKey.FAVORITES_HOME, this.selectedFavTab());
  }
}

/** Whether a card is shown in a tab. Stations have a tab for each service. */
function belongsTo(element: HomeElement, tabId: TabDefinition['id']): boolean {
  // Includes railway stations, because `isStop` accepts whatever is neither a point of interest
  // nor a line.
  if (tabId === (AddressMapType.StopArea as string)) return isStop(element);
  if (tabId === (AddressMapType.Line as string)) return isLine(element);
  // Any other tab id is taken as the id of a service, which a station has as its `type`.
  return isPoi(element) && element.type === tabId;
}
