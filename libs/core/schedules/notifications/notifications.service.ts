import { HttpClient } from '@angular/common/http';
import { inject, Service, signal } from '@angular/core';
import { DateTime } from 'luxon';
import { firstValueFrom } from 'rxjs';
import { NotificationsFetchService } from '@core/api/notifications/notifications-fetch.service';
import { SortOrder } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { NotificationStatus } from '@core/foundation/patterns/constants';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { notificationsLink, type NotificationsPageState } from './centre/notifications-link';
import { FollowedLinesService } from './followed-lines.service';
import type { NewsFeed } from './news-feed';
import { itemsOf, keyOf } from './news-items';
import { isDisplayed, type NotificationsResult } from './notification';
import { NEWS_FEED } from './traffic-feed/notifications.sheet';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/**
 * Marks a message of the network as read by a visitor, or an item of the news feed as seen. Expires at `end`; without one it
 * stays.
 */
interface LocalReadMark {
  id: string;
  end?: string | null;
}

/** Names or codes of lines. "*" finds the news for all lines. */
interface Search {
  lines?: string[];
}

/** The network's messages with their read marks, the news feed, and the lines that a passenger follows. */
@Service()
export class NotificationsService {
  private readonly notifications = inject(NotificationsFetchService);
  private readonly networks = inject(NetworkService);
  private readonly owner = inject(TokenStoreService).owner;
  private readonly localDb = inject(LocalDbService);
  private readonly toaster = inject(ToasterService);
  private readonly env = inject(EnvService);
  private readonly settings = inject(SETTINGS);
  private readonly http = inject(HttpClient);
  private readonly pages = inject(PagesService);
  private readonly config = inject(ConfigService);
  private readonly modals = inject(ModalService);
  private readonly lines = inject(FollowedLinesService);
  private localMarks: LocalReadMark[] | null = null;
  /** Grows when a whole list is marked as read, so that the home page counts the unread messages again. */
  readonly timesRead = signal(0);

  readonly getFollowedLines = () => this.lines.getFollowedLines();
  readonly getFollowedLinesId = () => this.lines.getFollowedLinesId();
  /** Kept for future editions; none uses it. */
  readonly getLineByName = (name: string) => this.lines.getLineByName(name);
  readonly followLine = (name: string) => this.lines.followLine(name);
  readonly deleteLine = (subscriptionId: string) => this.lines.deleteLine(subscriptionId);

  /** Loads a passenger's inbox, or the network's messages for a visitor. */
  async getNotifications(limit: number | undefined, offset: number, search?: Search): Promise<NotificationsResult> {
    return this.owner() ? this.getMyNotifications(limit, offset, search) : this.getNetworkNotifications(limit, offset, search);
  }

  async getMyNotifications(limit: number | undefined, offset: number, search?: Search): Promise<NotificationsResult> {
    if (!this.owner()) {
      this.toaster.enabled({ content: 'notifications.error' });
      throw new Error('Error fetching my notification: not connected');
    }
    const answer = await this.notifications.getAll({
      limit,
      offset,
      sort: { read: SortOrder.ASC, displayStart: SortOrder.DESC },
      search: { ...search, networkId: this.networks.getId(), draft: false },
    });
    const inbox = answer.data?.me?.notifications;
    if (!inbox) throw new Error('The inbox has no answer');
    const notification = inbox.notificationsInbox.filter((item) => isDisplayed(item.notification));
    return { notification, pagination: inbox.pagination };
  }

  async getNetworkNotifications(limit: number | undefined, offset: number, search?: Search): Promise<NotificationsResult> {
    if (!this.localMarks) await this.getLocalNotifications();
    const answer = await this.notifications.getAllOfNetwork({
      networkId: this.networks.getId(),
      limit: limit ?? null,
      offset,
      sort: { displayStart: SortOrder.DESC },
      search: { ...search, draft: false },
    });
    const page = answer.data?.network?.notifications;
    if (!page) throw new Error('The network has no messages');
    const notification = page.notification
      .filter(isDisplayed)
      .map((notification) => ({ notification, read: this.isLocalRead(notification.id) }));
    return { notification, pagination: page.pagination };
  }

  /** Marks a message as read. Wait for each call before the next: a visitor's marks are stored in one list. */
  async readNotification(id: string, isConnected: boolean, displayEnd?: string | null): Promise<unknown> {
    if (isConnected) return this.notifications.updateReadState({ readNotificationId: id, read: true });
    await this.getLocalNotifications();
    this.localMarks = [...(this.localMarks ?? []), { id, end: displayEnd }];
    return this.localDb.set(STORE, keys.NOTIFICATIONS, this.localMarks);
  }

  /** Loads a visitor's marks, except for messages that have ended. */
  async getLocalNotifications(): Promise<void> {
    const stored = await this.localDb.get<LocalReadMark[]>(STORE, keys.NOTIFICATIONS);
    this.localMarks = (stored ?? []).filter(({ end }) => !end || DateTime.fromISO(end) > DateTime.now());
  }

  isLocalRead(id: string): boolean {
    return !!this.localMarks?.some((mark) => mark.id === id);
  }

  /**
   * Loads the news feed of the environment's network, even if the passenger has chosen another one. Undefined if it can't be
   * loaded.
   */
  async getXmlNotifications(): Promise<NewsFeed | undefined> {
    const { networkID, production } = this.env.getEnv();
    const { newsFeed } = this.settings;
    const address = `${production ? newsFeed.production : newsFeed.test}/network/${networkID}`;
    try {
      const text = await firstValueFrom(this.http.get(address, { responseType: 'text' }));
      return text ? (await import('./news-feed')).parseXmlString(text) : undefined;
    } catch (error) {
      console.error('Error occurred while fetching or parsing XML:', error);
      return undefined;
    }
  }

  /** Counts the feed's items that are new since the feed was last opened on this phone. Undefined if it can't be loaded. */
  async countNews(): Promise<number | undefined> {
    const feed = await this.getXmlNotifications();
    if (!this.localMarks) await this.getLocalNotifications();
    return feed && itemsOf(feed).filter((item) => !this.isLocalRead(keyOf(item))).length;
  }

  /** Marks all items of the feed as seen. Called while the feed is open. */
  async readFeed(feed: NewsFeed): Promise<void> {
    this.localMarks = itemsOf(feed).map((item) => ({ id: keyOf(item) }));
    this.timesRead.update((times) => times + 1);
    await this.localDb.set(STORE, keys.NOTIFICATIONS, this.localMarks);
  }

  /** Opens the notification centre, or the sheet with the news feed, as the edition's configuration says. */
  async navigateToNotifications(given: NotificationsPageState = {}): Promise<void> {
    const isPushed = this.config.getConfig('global.notification.status') === NotificationStatus.PUSH;
    await (isPushed ? this.pages.open(notificationsLink, given) : this.modals.open(NEWS_FEED));
  }
}
