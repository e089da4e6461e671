import { inject, Service } from '@angular/core';
import { Router, type NavigationExtras } from '@angular/router';

export interface NotificationInboxItem {
  notification: { id: string };
  read: boolean;
}

export interface NotificationsResult {
  notification: NotificationInboxItem[];
  pagination: { totalCount: number; hasNextPage: boolean };
}

/** The network's news feed: each element maps the names of its children to the list of them. */
export interface NewsFeed {
  RSS?: { CHANNEL?: { ITEM?: unknown[] }[] };
}

@Service()
export class NotificationsService {
  private readonly router = inject(Router);

  async getNotifications(_limit: number | undefined, _offset: number): Promise<NotificationsResult> {
    return { notification: [], pagination: { totalCount: 0, hasNextPage: false } };
  }

  async getXmlNotifications(): Promise<NewsFeed | undefined> {
    return undefined;
  }

  /** The sheet with the news feed, or null after going to the notifications page. */
  async navigateToNotifications(extras?: NavigationExtras): Promise<HTMLIonModalElement | null> {
    await this.router.navigate(['/notifications'], extras);
    return null;
  }
}
