import { DateTime } from 'luxon';
import type { GetNetworkNotificationsQuery, GetNotificationsQuery } from '@core/api/notifications/notifications.generated';

type OfNetwork = NonNullable<GetNetworkNotificationsQuery['network']>['notifications']['notification'][number];
type OfUser = NonNullable<GetNotificationsQuery['me']>['notifications']['notificationsInbox'][number]['notification'];

/** A message. Translations and line names are only there for the network's own messages, not in the inbox. */
export type Notification = OfUser & Partial<Pick<OfNetwork, 'lines' | 'translations'>>;

export interface NotificationInboxItem {
  notification: Notification;
  read: boolean;
}

export interface NotificationsResult {
  /**
   * The messages to show. May be fewer than asked for, since the server also counts messages that aren't displayed at this time.
   */
  notification: NotificationInboxItem[];
  pagination: { totalCount: number; hasNextPage: boolean };
}

export function isDisplayed({ displayStart, displayEnd }: Pick<Notification, 'displayStart' | 'displayEnd'>): boolean {
  const now = DateTime.now();
  return !!displayStart && DateTime.fromISO(displayStart) < now && (!displayEnd || DateTime.fromISO(displayEnd) > now);
}
