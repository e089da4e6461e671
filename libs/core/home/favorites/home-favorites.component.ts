/*
 * Shows the passenger's favourites in one of four forms: cards, a button to add the first
 * favourite, a message with a retry, or two placeholders. The service with the departures is
 * imported only when it is due; until then the cards of the last visit are shown. From then on the
 * source signal links everything: the effects tell the service what is in view, and store the
 * cards it has loaded for the next visit.
 */
import { Component, computed, effect, inject, injectAsync, input, signal, untracked, viewChild } from '@angular/core';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { Network } from '@core/foundation/network/network';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { inView } from '@core/foundation/device/in-view.base';
import { whenSettled } from '@core/home/cards/when-settled';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { WidgetTitleComponent } from '@core/home/home-page/widget-title.component';
import { AuthService } from '@core/identity/token/auth.service';
import { FAVORITES } from '@core/schedules/lists/favoris.sheet';
import { TranslatePipe } from '@ngx-translate/core';
import { FavoriteCardsComponent } from './favorite-cards.component';
import type { FavoriteCard, FavoriteDeparturesService } from './favorite-departures.service';

/** The home page's favourites, with their next departures. */
@Component({
  selector: 'app-home-favorites',
  imports: [FavoriteCardsComponent, IconComponent, NoDataComponent, TranslatePipe, WidgetTitleComponent],
  template: `
    <app-widget-title
      text="home.favouriteTitle"
      [link]="cards()?.length ? 'home.favouriteFilter' : null"
      [spokenLink]="spokenLink()"
      (opened)="openModalFav()"
    />
    @if (cards(); as cards) {
      @if (cards.length) {
        <app-favorite-cards [cards]="cards" [tabs]="favoritesTabs()" [isOld]="isOld" (added)="openModalFav()" />
      } @else {
        <button type="button" class="card paper" (click)="openModalFav()">
          <span>{{ 'home.noFavouriteText' | translate }}</span>
          <img alt="" src="assets/images/home/no-fav-home.svg" />
          <b>{{ 'home.addFavourite' | translate }} <app-icon [icon]="iconEnum.FAC.BTN_AFTER" /></b>
        </button>
      }
    } @else if (source()?.hasFailed()) {
      <app-no-data heading="other.notLoaded" text="other.checkConnection" action="other.retry" (acted)="source()?.askAgain()" />
    } @else {
      <app-favorite-cards [cards]="places" />
    }
  `,
  styleUrl: './no-favorite.scss',
})
export class HomeFavoritesComponent {
  private readonly i18n = inject(I18nService);
  private readonly modals = inject(ModalService);
  private readonly auth = inject(AuthService);
  private readonly lastSeen = inject(LastSeenService);
  private readonly passenger = thisPassenger();
  /**
   * Nothing is imported until start() calls this, which keeps the service out of the code needed
   * for the first paint of the cards.
   */
  private readonly departures = injectAsync(() =>
    import('./favorite-departures.service').then((m) => m.FavoriteDeparturesService),
  );

  /** Has no effect: the favourites are always those of the current network. */
  readonly currentNetwork = input<Network | null>();
  /** Whether the page is in view. Nothing is loaded while it isn't. */
  readonly inScreen = input(false);

  protected readonly iconEnum = IconEnum;
  /**
   * Cards with an id but no element, drawn as long as there are neither cards nor a failure.
   */
  protected readonly places = [{ id: 'first' }, { id: 'second' }];
  /**
   * Undefined until start() has loaded the service. The template and the effects read it as a
   * signal, so they follow as soon as it is set.
   */
  protected readonly source = signal<FavoriteDeparturesService | undefined>(undefined);
  protected readonly favoritesTabs = signal<TabDefinition[]>([]);
  /**
   * An empty list and undefined differ: the first shows the button to add a favourite, the second
   * the failure or the placeholders. A visitor gets the empty list at once.
   */
  protected readonly cards = computed(() => {
    if (!this.passenger()) return [];
    const source = this.source();
    return source ? source.cards() : this.lastSeen.get<FavoriteCard[]>('favorites');
  });
  /**
   * Without the service, the cards on screen can only be those of the last visit, so they count as
   * old.
   */
  protected readonly isOld = (id: string): boolean => this.source()?.isOld(id) ?? true;
  protected readonly spokenLink = computed(() =>
    ['home.favouriteFilter', 'home.favouriteTitle'].map((key) => this.i18n.instant(key)).join(' '),
  );

  private readonly isOnScreen = inView();
  /**
   * Set once and never reset, so later only the page and the passenger decide whether loading is
   * due.
   */
  private readonly isSettled = signal(false);
  private readonly list = viewChild(FavoriteCardsComponent);

  constructor() {
    void whenSettled().then(() => this.isSettled.set(true));
    effect(() => {
      // Being on screen makes the favourites due before the page has settled; otherwise they wait
      // for that.
      const isDue = this.inScreen() && this.passenger() && (this.isSettled() || this.isOnScreen());
      // The first part of start() reads source at once. Untracked, that read doesn't make this
      // effect run again when source is set.
      if (isDue) untracked(() => this.start()).catch((error: unknown) => console.error(error));
    });
    effect(() => {
      const isShown = this.inScreen() && this.isOnScreen();
      // The service learns separately that the page is in view and which cards are: when the
      // favourites are scrolled away, isShown stays true but the ids become empty.
      this.source()?.isShown.set(this.inScreen());
      this.source()?.idsInView.set((isShown && this.list()?.idsInView()) || []);
    });
    // Keeps only cards that have an element: of three favourites with one loaded, one is stored.
    // While the service has no cards at all, the stored ones stay; an empty list replaces them.
    effect(() => {
      const cards = this.source()
        ?.cards()
        ?.filter(({ element }) => element);
      if (cards) untracked(() => this.lastSeen.keep('favorites', cards));
    });
  }

  /** Opens the sheet to choose favourites. A visitor is asked to sign in. */
  async openModalFav(): Promise<void> {
    if (!this.passenger()) return void (await this.auth.openCredentials());
    await this.modals.ask(FAVORITES);
    // Asks again once the sheet is done, so that a changed choice shows without waiting for the
    // next refresh.
    this.source()?.askAgain();
  }

  private async start(): Promise<void> {
    // The effect can call this many times, for example at each return to the page.
    if (this.source()) return;
    const source = await this.departures();
    // Set before the tabs are awaited, so that the cards don't wait for them.
    this.source.set(source);
    this.favoritesTabs.set(await source.getTabs());
  }
}
