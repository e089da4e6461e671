/*
 * Keeps the logos and the number at the bell in step with the current network. A new network makes
 * the logos pulse, fetches its logo and counts the notifications again. The logo may come in two
 * steps, first the picture kept from the last run and then the network's own, and both go through
 * updateDefaultIcon. A return to the app renews the number, and a return of the connection the
 * logo.
 */
import { Component, computed, effect, inject, input, linkedSignal, signal, untracked } from '@angular/core';
import { CapitalizePipe } from '@core/design/display/capitalize.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { ConfigService } from '@core/foundation/config/config.service';
import type { HeaderIcon } from '@core/foundation/config/default-config';
import { EnvService } from '@core/foundation/environment/env.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { Network } from '@core/foundation/network/network';
import { NETWORK_PICKER } from '@core/shell/network-choice/network-picker.sheet';
import { NetworkService } from '@core/foundation/network/network.service';
import { afterFirstQuestions } from '@core/foundation/device/after-paint';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { NotificationStatus } from '@core/foundation/patterns/constants';
import { toPixels } from '@core/foundation/pictures/to-pixels';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * Marks the configured logo that may be replaced. As an answer of getLogoNetwork, it means that
 * there is no logo of the network to show.
 */
const PLACEHOLDER = 'assets/images/icons/network.svg';
const COUNTED = 25;
const LOGO_PX = 45;

/**
 * What is kept between runs: the drawing tells whether the logo has changed, and the pixels made
 * from it can be shown at once.
 */
interface KeptLogo {
  drawing: string;
  pixels: string;
}

/** Header of the home page: the networks' logos, and the bell for notifications. */
@Component({
  selector: 'app-header-home',
  imports: [CapitalizePipe, IconComponent, TranslatePipe],
  templateUrl: './header-home.component.html',
  styleUrl: './header-home.component.scss',
})
export class HeaderHomeComponent {
  private readonly config = inject(ConfigService);
  private readonly networks = inject(NetworkService);
  private readonly notifications = inject(NotificationsService);
  private readonly analytics = inject(AnalyticsService);
  private readonly modals = inject(ModalService);
  private readonly browser = inject(BrowserService);
  private readonly lastSeen = inject(LastSeenService);
  private readonly status = this.config.getConfig('global.notification.status');

  readonly currentNetwork = input<Pick<Network, 'id' | 'name'> | null>();
  /** Whether the page is in view and has loaded what is more urgent. */
  readonly inScreen = input(true);

  protected readonly iconEnum = IconEnum;
  protected readonly logos = signal<HeaderIcon[]>(this.config.getConfig('home.header.icons'));
  protected readonly hasNetworkName = this.config.getConfig('header.network.show');
  protected readonly hasMark = this.config.getConfig('header.poweredByYondra.show');
  protected readonly markColor = this.config.getConfig('header.poweredByYondra.color');
  /**
   * The anchors apply to the first name alone: "ydv2" matches but "ydv2-test" doesn't, while
   * "transport" may stand anywhere in the ID.
   */
  protected readonly canPickNetwork = /^ydv2$|transport/.test(inject(EnvService).getEnv().networkID);
  private readonly owner = inject(TokenStoreService).owner;
  /**
   * Counts how often the page came into view. For true, false, true the values are 1, 1, 2, so
   * leaving the page changes nothing and starts no count.
   */
  private readonly visits = linkedSignal<boolean, number>({
    source: this.inScreen,
    computation: (isNow, before) => (before?.value ?? 0) + Number(isNow),
  });
  /**
   * Number of unread notifications. Counted again at each return, since they are read on other pages. Without an answer, the bell
   * shows no number.
   */
  private readonly news = loaded(
    () => {
      // Before the first view visit is 0, and without a network there is nothing to ask for; both
      // give undefined and no count. The fields visit and read are there to cause a new count,
      // while network and owner decide whether the old number may stay meanwhile.
      const [visit, network] = [this.visits(), this.currentNetwork()?.id];
      return visit && network ? { network, owner: this.owner() ?? null, visit, read: this.notifications.timesRead() } : undefined;
    },
    () => this.initNotifications(),
    { keepsOld: (former, { network, owner }) => former.network === network && former.owner === owner },
  );
  protected readonly newNotifications = computed(() => this.news.value() ?? 0);
  protected readonly bellName = computed(() => (this.newNotifications() ? 'aria.header.unread' : 'aria.header.notifications'));

  /** Makes every logo on the page pulse briefly. */
  static popNetwork(): void {
    const pulse = [{ scale: 1 }, { scale: 1.2, offset: 0.5 }, { scale: 1 }];
    // Where elements have no animate method, the optional call skips the pulse.
    for (const logo of document.querySelectorAll('.logo-agglo')) logo.animate?.(pulse, { duration: 300, easing: 'ease-in-out' });
  }

  constructor() {
    effect(() => {
      // Read only to make the effect run again when the network changes.
      this.currentNetwork();
      HeaderHomeComponent.popNetwork();
      // fetchLogo may read and set the logos before its first await. If that were tracked, the
      // effect would depend on a signal that it writes and would keep starting itself.
      untracked(() => this.fetchLogo());
    });
    whenBackOnline(() => this.fetchLogo());
    whenAppReturns(() => this.news.refresh());
  }

  async openModalNotifications(): Promise<void> {
    await this.notifications.navigateToNotifications();
    // Sent after the navigation has succeeded, and not awaited, so a slow event holds nothing up.
    void this.analytics.sendEvent(AnalyticsEvents.HOME.CLICK_HOME_GOTO_NOTIFICATIONCENTER);
  }

  async handleLogoClick(url?: string | null): Promise<void> {
    if (!this.canPickNetwork) {
      this.browser.open(url);
      return;
    }
    await this.modals.ask(NETWORK_PICKER, { isSwitchingNetwork: true });
  }

  /**
   * Shows this logo in place of the configured placeholder. That changes the configuration itself, so the logo stays for the
   * whole run; the next call finds no placeholder and replaces the first logo.
   */
  updateDefaultIcon(url: string): void {
    const logos = this.logos();
    const placeholder = logos.find(({ iconPath }) => iconPath === PLACEHOLDER);
    if (placeholder) placeholder.iconPath = url;
    // Makes new objects, so that the template sees the change. With a placeholder, its path is
    // already set and all are just copied. Without one, index 0 gets the URL: a single logo goes
    // from placeholder to kept pixels in the first call, and to the network's own in the second.
    this.logos.set(logos.map((logo, index) => (placeholder || index ? { ...logo } : { ...logo, iconPath: url })));
  }

  private async initNotifications(): Promise<number | undefined> {
    if (this.status === NotificationStatus.PUSH) {
      const { notification } = await this.notifications.getNotifications(COUNTED, 0);
      // Counts within the list that was requested, so the number doesn't cover unread
      // notifications beyond it.
      return notification.filter(({ read }) => !read).length;
    }
    return this.status === NotificationStatus.XML ? this.notifications.countNews() : 0;
  }

  private fetchLogo(): void {
    const network = this.currentNetwork();
    if (network) this.showLogo(network.id).catch((error: unknown) => console.error(error));
  }

  /** Shows the logo of the last run until the network's own is loaded. */
  private async showLogo(networkId: string): Promise<void> {
    const kept = this.lastSeen.get<KeptLogo>('logo');
    if (kept?.pixels) {
      this.updateDefaultIcon(kept.pixels);
      // Something is on the screen already, so the request for the network's own logo can wait.
      await afterFirstQuestions();
    }
    const url = await this.networks.getLogoNetwork(networkId);
    // The passenger may have changed the network during the request. A late answer must not cover
    // the new network's logo.
    if (this.currentNetwork()?.id !== networkId) return;
    // A placeholder as answer counts as the kept drawing, so the next line returns and the kept
    // logo stays. If nothing is kept either, drawing is undefined: the placeholder is shown and
    // nothing is stored.
    const drawing = url === PLACEHOLDER ? kept?.drawing : this.networks.logoPicture;
    if (drawing && drawing === kept?.drawing) return;
    this.updateDefaultIcon(url);
    if (!drawing) return;
    const logo: KeptLogo = { drawing, pixels: await toPixels(drawing, LOGO_PX) };
    // Checked again because drawing the pixels takes time too. Otherwise the next run could start
    // with the logo of a network that was left.
    if (this.currentNetwork()?.id === networkId) this.lastSeen.keep('logo', logo);
  }
}
