import { Location } from '@angular/common';
import { Component, computed, inject, signal, viewChild, type OnDestroy } from '@angular/core';
import { Router } from '@angular/router';
import type { NotificationType } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { DsTabsCardingComponent } from '@core/design/cards/tabs-carding.component';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { LoadMoreComponent } from '@core/design/lists/load-more.component';
import { NOTIFICATION_PERIOD_TABS, NOTIFICATION_TABS } from '@core/design/tabs/screen-tabs';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import type { NotificationInboxItem } from '@core/schedules/notifications/notification';
import { NotificationCardComponent } from './notification-card/notification-card.component';
import { NotificationListService, type Period } from './notification-list.service';

/** What the page is opened with. */
export interface NotificationsPageState {
  /** Only the news of these lines; the hidden ones are other names for the same. */
  searchParams?: { lines?: string[]; hiddenLines?: string[] };
  /** The way back leads to the journey on the map. */
  comingFromItineraryAlert?: boolean;
}

/** The notification centre: the network's messages, or the passenger's inbox. */
@Component({
  selector: 'app-notifications-page',
  imports: [
    DsButtonComponent,
    DsTabsCardingComponent,
    DsTabsComponent,
    HeaderPageClassicComponent,
    IonContent,
    LoadMoreComponent,
    NoDataComponent,
    NotificationCardComponent,
    TranslatePipe,
  ],
  templateUrl: './notifications.page.html',
  styleUrl: './notifications.page.scss',
  providers: [NotificationListService],
})
export class NotificationsPage implements OnDestroy {
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly browser = inject(BrowserService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);
  private readonly auth = inject(AuthService);
  private readonly users = inject(UserService);
  protected readonly list = inject(NotificationListService);

  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_NO_INFO;
  protected readonly isConnected = computed(() => !!this.users.current());
  protected readonly tabs = signal(NOTIFICATION_TABS);
  protected readonly periods = signal(NOTIFICATION_PERIOD_TABS);
  /** Codes of the lines that the list is narrowed to. */
  protected readonly lineFilter = signal<string[]>([]);
  protected readonly isFirstLoad = computed(() => this.list.isLoading() && !this.list.shown().length && !this.list.hasNextPage());
  protected readonly titleKey = computed(() => (this.list.shown().length > 1 ? 'notifications.title' : 'notifications.singular'));
  protected readonly newKey = computed(() => (this.list.unreadCount() > 1 ? 'notifications.newMsgs' : 'notifications.newMsg'));

  private readonly content = viewChild.required(IonContent);
  private state: NotificationsPageState = {};
  /** A page that was opened from here lies above this one. */
  private isCovered = false;
  private isClosed = false;

  /** Coming back from a message finds the list as it was. */
  async ionViewWillEnter(): Promise<void> {
    if (this.isCovered) {
      this.isCovered = false;
      return;
    }
    this.isClosed = false;
    this.state = (this.location.getState() ?? {}) as NotificationsPageState;
    const { lines = [], hiddenLines = [] } = this.state.searchParams ?? {};
    this.lineFilter.set(lines);
    this.tabs.set(NOTIFICATION_TABS);
    this.periods.set(NOTIFICATION_PERIOD_TABS);
    await this.list.open([...hiddenLines, ...lines]);
  }

  /** The kit may keep a page long after it was left, and a phone may end the app before that. */
  ionViewWillLeave(): void {
    if (!this.isCovered) this.close();
  }

  ngOnDestroy(): void {
    this.close();
  }

  protected async returnCallBackTabs(tabs: TabDefinition[]): Promise<void> {
    this.tabs.set(tabs);
    this.list.tab.set(tabs.find(({ active }) => active)?.id as NotificationType);
    await this.content().scrollToTop();
  }

  protected async returnCallBackTabsFilter(periods: TabDefinition[]): Promise<void> {
    this.periods.set(periods);
    await this.list.filterPeriod(periods.find(({ active }) => active)?.id as Period);
  }

  protected async resetFilters(): Promise<void> {
    this.lineFilter.set([]);
    await this.list.filterLines([]);
  }

  protected async openDetailNotification(item: NotificationInboxItem): Promise<void> {
    const { notification } = item;
    if (notification.redirectToLink) this.browser.open(notification.link);
    else await this.open('/notification-detail', { notification });
    // A mark that can't be set now is set when the page closes.
    await this.list.readNotification(item).catch((error: unknown) => console.error(error));
  }

  protected async openSettings(): Promise<void> {
    if (this.isConnected()) await this.open('/account/notifications-settings');
    else await this.auth.openCredentials();
  }

  protected async register(): Promise<void> {
    if (this.internet.checkNetworkState()) await this.auth.openCredentials('register');
    else this.toaster.enabled({ content: 'other.needConnection' });
  }

  protected readonly navigateBack = async (): Promise<void> => {
    // Whoever came for the news of a line goes on with that line.
    if (this.state.searchParams && !this.state.comingFromItineraryAlert) return this.nav.back();
    const state = { openItineraryPanel: true };
    const goHome = () => this.nav.navigateBack('/home', { state });
    // An edition without a map has no such page.
    await (this.state.comingFromItineraryAlert ? this.nav.navigateBack('/map-quenvo', { state }).catch(goHome) : goHome());
  };

  /** Whoever leaves has seen what the tab showed. */
  private close(): void {
    if (this.isClosed) return;
    this.isClosed = true;
    this.list.readAllNotifications().catch((error: unknown) => console.error(error));
  }

  private async open(page: string, state?: object): Promise<void> {
    this.isCovered = true;
    await this.router.navigate([page], { state });
  }
}
