/*
 * Drives the notification centre: entering reads the page state and opens the list for the
 * requested lines, and leaving marks the messages of the current tab as read. The list service
 * holds the tab, the period and the messages, while the page keeps the period tabs, the line
 * filter on display and two flags. Opening a message or the settings sets isCovered, so that
 * leaving doesn't close the list and coming back doesn't load it again. isClosed lets each opening
 * be closed once, whether by leaving, destruction or a new opening.
 */
import { Component, computed, inject, signal, viewChild, type OnDestroy } from '@angular/core';
import type { NotificationType } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { DsTabsCardingComponent } from '@core/design/cards/tabs-carding.component';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { NOTIFICATION_PERIOD_TABS, NOTIFICATION_TABS } from './notification-tabs';
import { activeId, type TabDefinition } from '@core/design/tabs/tab-definition';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { I18nService } from '@core/foundation/language/i18n.service';
import { isSeveral } from '@core/foundation/language/is-several';
import { pageLink, type PageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { mapLink } from '@core/map/map-page/map-link';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import type { NotificationInboxItem } from '@core/schedules/notifications/notification';
import { NotificationCardComponent } from './notification-card/notification-card.component';
import { notificationDetailLink } from './notification-detail-link';
import { NotificationListService, type Period } from './notification-list.service';
import { notificationsLink, type NotificationsPageState } from './notifications-link';

/** The notification centre: a passenger's inbox, or the network's messages for a visitor. */
@Component({
  selector: 'app-notifications-page',
  imports: [
    DsButtonComponent,
    DsTabsCardingComponent,
    DsTabsComponent,
    HeaderPageClassicComponent,
    IonContent,
    LoadedComponent,
    NoDataComponent,
    NotificationCardComponent,
    TranslatePipe,
  ],
  templateUrl: './notifications.page.html',
  styleUrl: './notifications.page.scss',
  providers: [NotificationListService],
})
export class NotificationsPage implements OnDestroy {
  private readonly pages = inject(PagesService);
  private readonly nav = inject(NavController);
  private readonly browser = inject(BrowserService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);
  private readonly auth = inject(AuthService);
  private readonly i18n = inject(I18nService);
  private readonly owner = inject(TokenStoreService).owner;
  protected readonly list = inject(NotificationListService);

  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_NO_INFO;
  protected readonly isConnected = computed(() => !!this.owner());
  /**
   * Follows the tab, the period and the messages of the list service, so the unread numbers and
   * the active mark change with them.
   */
  protected readonly tabs = computed(() => NOTIFICATION_TABS.map((tab) => this.describeTab(tab)));
  protected readonly periods = signal(NOTIFICATION_PERIOD_TABS);
  /** Codes of the lines whose news is shown. Empty for all news. */
  protected readonly lineFilter = signal<string[]>([]);
  /** Undefined until the messages are loaded. */
  protected readonly count = computed(() => this.list.messages.value() && this.list.messages.items().length);
  /**
   * While the count is undefined, 2 takes its place, so the title is in the plural until the
   * messages are loaded.
   */
  protected readonly titleKey = computed(() => (isSeveral(this.count() ?? 2) ? 'notifications.title' : 'notifications.singular'));

  /**
   * Id of the opening on display. Comparing it on entry tells a return from a new opening.
   */
  protected readonly opening = signal<number | undefined>(undefined);
  private readonly content = viewChild.required(IonContent);
  private state: NotificationsPageState = {};
  /** Whether a page opened from here covers this one. The messages are then not marked as read yet. */
  private isCovered = false;
  /**
   * True at first, so that nothing is caught up or marked as read before the first entry.
   */
  private isClosed = true;

  constructor() {
    whenAppReturns(() => this.isClosed || this.list.messages.catchUp());
  }

  /** Loads the list again, except when the passenger comes back from a message. */
  ionViewWillEnter(): void {
    const opening = this.pages.getOpeningId();
    // A covered page can also be entered through a new opening. The ids then differ, and the list
    // is loaded afresh although isCovered is set.
    const isReturn = this.isCovered && opening === this.opening();
    this.isCovered = false;
    if (isReturn) return;
    // If the former opening was still covered, its messages haven't been marked yet. This must
    // come before the list is opened again: the unread messages are gathered before the first
    // await, so they are still those of the former opening and tab.
    this.close();
    this.isClosed = false;
    this.opening.set(opening);
    this.state = this.pages.enter(notificationsLink);
    const { lines = [], hiddenLines = [] } = this.state.searchParams ?? {};
    this.lineFilter.set(lines);
    this.periods.set(NOTIFICATION_PERIOD_TABS);
    // Both kinds of names are searched for, but only `lines` go into the filter on display.
    // Without either, the array is empty and all news is loaded.
    this.list.open([...hiddenLines, ...lines]);
  }

  /**
   * Marks the messages as read here, not only in `ngOnDestroy`: Ionic may keep the page for long after the passenger has left it,
   * and the phone may end the app before.
   */
  ionViewWillLeave(): void {
    if (!this.isCovered) this.close();
  }

  ngOnDestroy(): void {
    // Has no effect if leaving has already closed the page. It matters for a covered page that is
    // destroyed without being entered again.
    this.close();
  }

  protected async returnCallBackTabs(tabs: TabDefinition[]): Promise<void> {
    // The cast relies on the tab ids being values of NotificationType.
    this.list.tab.set(activeId(tabs) as NotificationType);
    await this.content().scrollToTop();
  }

  protected returnCallBackTabsFilter(periods: TabDefinition[]): void {
    // The active mark of a period is part of its definition, so the changed definitions are
    // stored. The type tabs get theirs from the list service instead.
    this.periods.set(periods);
    this.list.period.set(activeId(periods) as Period);
  }

  protected resetFilters(): void {
    // Drops the hidden names as well, so news of all lines is requested. Tab and period stay as
    // they are.
    this.lineFilter.set([]);
    this.list.filterLines([]);
  }

  protected async openDetailNotification(item: NotificationInboxItem): Promise<void> {
    const { notification } = item;
    // Opening a link doesn't set isCovered, so leaving the page afterwards still marks the
    // messages as read.
    if (notification.redirectToLink) this.browser.open(notification.link);
    else await this.cover(notificationDetailLink, { notification });
    // If this fails, the message is marked when the page closes.
    await this.list.readNotification(item).catch((error: unknown) => console.error(error));
  }

  protected async openSettings(): Promise<void> {
    if (this.isConnected()) await this.cover(pageLink('/account/notifications-settings'), {});
    else await this.auth.openCredentials();
  }

  protected async register(): Promise<void> {
    if (this.internet.checkNetworkState()) await this.auth.openCredentials('register');
    else this.toaster.enabled({ content: 'other.needConnection' });
  }

  /**
   * Tries three ways in turn: back in the history for a page opened from a line, then the journey
   * on the map, then the home page. If both searchParams and comingFromItineraryAlert are set, the
   * map is tried. As an arrow function it keeps its `this` when passed on as a value.
   */
  protected readonly navigateBack = async (): Promise<void> => {
    // The page was opened from a line, so the back button returns to that line.
    if (this.state.searchParams && !this.state.comingFromItineraryAlert) return this.nav.back();
    // False in editions without a map. The back button then leads to the home page.
    const isOnMap =
      this.state.comingFromItineraryAlert &&
      (await this.pages.open(mapLink, { openItineraryPanel: true }, { direction: 'back' }));
    if (!isOnMap) await this.nav.navigateBack('/home');
  };

  protected countNew(tab: NotificationType): string {
    const count = this.list.countUnread(tab);
    return `${count} ${this.i18n.instant(isSeveral(count) ? 'notifications.newMsgs' : 'notifications.newMsg')}`;
  }

  private describeTab(tab: TabDefinition): TabDefinition {
    const id = tab.id as NotificationType;
    const length = this.list.countUnread(id);
    // The unread number is added to the spoken label, as the tab's name, a comma and the text of
    // countNew. With no unread messages the label of the definition stays.
    const ariaLabel = length ? `${this.i18n.instant(tab.text)}, ${this.countNew(id)}` : tab.ariaLabel;
    return { ...tab, ariaLabel, length, active: id === this.list.tab() };
  }

  /** Marks all messages of the current tab as read, once per opening. */
  private close(): void {
    if (this.isClosed) return;
    // Set before the marking starts, so a second call returns at once even while the first is
    // still running. A failure is only logged and not tried again for this opening.
    this.isClosed = true;
    this.list.readAllNotifications().catch((error: unknown) => console.error(error));
  }

  private async cover<State extends object>(page: PageLink<State>, given: State): Promise<void> {
    // Must be set before the navigation, during which ionViewWillLeave runs and would otherwise
    // close the list.
    this.isCovered = true;
    await this.pages.open(page, given);
  }
}
