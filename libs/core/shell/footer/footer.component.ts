/*
 * Draws the tab bar, keeps it in step with the router, and opens a page or the menu on a tap. The
 * router's events feed one signal with the current address, from which the bar's visibility and
 * the active tab are derived. The tabs themselves depend on the current network and the
 * configuration. A tap is reported to analytics and then goes one of two ways, to the menu's sheet
 * or to a page, and each way gives up what the other may have left open or loading.
 */
import { Component, computed, DestroyRef, inject, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { PictureProfileComponent } from '@core/account/pictures/picture-profile.component';
import { IconComponent } from '@core/design/icons/icon.component';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { KeyboardService } from '@core/foundation/device/keyboard.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { sheet } from '@core/foundation/modals/sheet';
import { NetworkService } from '@core/foundation/network/network.service';
import { completeLink, SHOP_LINK } from '@core/foundation/network/shop-link';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { FooterPlaceService } from './footer-place.service';
import { chooseFooterItems, PAGES_WITHOUT_FOOTER, type FooterItem } from './footer-items';

/** The tabs below every page. */
@Component({
  selector: 'app-footer',
  imports: [IconComponent, PictureProfileComponent, TranslatePipe],
  templateUrl: './footer.component.html',
  styleUrl: './footer.component.scss',
})
export class FooterComponent {
  private readonly router = inject(Router);
  private readonly pages = inject(PagesService);
  private readonly config = inject(ConfigService);
  private readonly internet = inject(InternetService);
  private readonly network = inject(NetworkService).current;
  private readonly analytics = inject(AnalyticsService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);

  /** Emits after every navigation whether the tabs are shown. */
  readonly callBack = output<boolean>();
  /**
   * Emits whether the keyboard is shown, whenever the keyboard service reports it.
   */
  readonly callBackKeyBoard = output<boolean>();

  protected readonly isLowered = inject(FooterPlaceService).isLowered;
  protected readonly hasBorderTop = this.config.getConfig('footer.border-top.show');
  /**
   * Null until the first navigation has ended, and until then the bar counts as hidden.
   */
  protected readonly currentRoute = signal<string | null>(null);
  protected readonly isKeyboard = signal(false);
  /**
   * The whole address is compared, not its beginning: "/mobility/tuto" hides the tabs,
   * "/mobility/home" doesn't.
   */
  protected readonly footerIsVisible = computed(() => {
    const route = this.currentRoute();
    return route !== null && !PAGES_WITHOUT_FOOTER.includes(route);
  });
  /**
   * Has no tabs while the network is unknown. A network without a list of services counts as
   * having none: 0 leads to schedule and account, 1 to schedule and tickets, 2 to mobility and
   * account.
   */
  protected readonly items = computed(() => {
    const network = this.network();
    return network && chooseFooterItems(network.services?.length ?? 0, this.config.getConfig('multiple-services-footer'));
  });
  protected readonly hasShop = computed(() => !!this.network()?.shops?.length);
  /** Counts as connected until the device reports its first status. */
  protected readonly hasInternet = computed(() => this.internet.current().networkAvailable !== false);
  /**
   * Being offline isn't enough to lock the bar: the configuration must ask for it too. Otherwise
   * the tabs still react, and only the menu refuses to open.
   */
  protected readonly disableClick = computed(() => !this.hasInternet() && this.config.getConfig('offline.purchase.allow'));
  /**
   * Built once, from the configuration at the time the footer is created, and used again for later
   * openings.
   */
  private readonly menu = sheet(this.config.getConfig('footer.menu.component'), { cssClass: 'modal modal-menu' });

  constructor() {
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(({ url }) => {
        // The bare root address is treated as the home page, so that the home tab, active on
        // "/home", is marked there too.
        this.currentRoute.set(url === '/' ? '/home' : url);
        // Must follow the line above: the computed value is read at once and has to reflect the
        // new address.
        this.callBack.emit(this.footerIsVisible());
      });
    const stopFollowing = inject(KeyboardService).follow((isShown) => {
      this.isKeyboard.set(isShown);
      this.callBackKeyBoard.emit(isShown);
    });
    // The keyboard service isn't tied to this component's life, so the subscription is ended by
    // hand. The router's one ends through takeUntilDestroyed.
    inject(DestroyRef).onDestroy(stopFollowing);
  }

  /**
   * Compares beginnings, so "/schedules/Line" marks the tab with "/schedules". The menu has no
   * such text and is never marked.
   */
  protected isActive({ active }: FooterItem): boolean {
    return !!active && !!this.currentRoute()?.startsWith(active);
  }

  /**
   * Expects the link as it stands in the tab's definition. Once completed with a service's id, it
   * would no longer equal the shop's link.
   */
  isElementDisable(link: string): boolean {
    return link === SHOP_LINK && !this.hasShop();
  }

  /** Opens what was tapped last, even if a page from an earlier tap is still being loaded. */
  protected async handleClickElement({ isMenu, link }: FooterItem): Promise<void> {
    // Not awaited, so that a slow report doesn't delay the tap's effect. The menu's link is empty,
    // hence the word sent in its place.
    void this.analytics.sendEvent(AnalyticsEvents.FOOTER.CLICK_FOOTER_ELEMENT, { link: isMenu ? 'menu' : link });
    await (isMenu ? this.toggleMenu() : this.goToPage(link));
  }

  private async toggleMenu(): Promise<void> {
    if (!this.hasInternet()) {
      this.toaster.enabled({ content: 'other.needConnection' });
      return;
    }
    // Stops a page that is still loading from an earlier tap, which would otherwise open after the
    // menu.
    this.router.currentNavigation()?.abort();
    // A failure, such as a chunk that can't be loaded, is logged and ends here, so the tap's
    // handler still completes and the next tap can try again.
    await this.modals.open(this.menu).catch((error: unknown) => console.error(error));
  }

  private async goToPage(link: string): Promise<void> {
    // Comes before the sheets are closed, so a tap on a shop tab without a shop changes nothing.
    if (this.isElementDisable(link)) return;
    void this.modals.closeAll();
    // The id is filled in at the time of the tap, from the network that is current then: with the
    // service "ostrel:0" the shop's address becomes "/shop/buy/ostrel:0".
    await this.pages.open(pageLink(completeLink(link, this.network())), {});
  }
}
