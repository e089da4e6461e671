import { DateTime } from 'luxon';
import type { GetNetworkNotificationsQuery, GetNotificationsQuery } from '@core/api/notifications/notifications.generated';

type OfNetwork = NonNullable<GetNetworkNotificationsQuery['network']>['notifications']['notification'][number];
type OfUser = NonNullable<GetNotificationsQuery['me']>['notifications']['notificationsInbox'][number]['notification'];

/** Only the network's own messages bring their translations and the names of their lines. */
export type Notification = OfUser & Partial<Pick<OfNetwork, 'lines' | 'translations'>>;

export interface NotificationInboxItem {
  notification: Notification;
  read: boolean;
}

export interface NotificationsResult {
  /** May hold fewer than asked for: the server also counts messages that aren't shown now. */
  notification: NotificationInboxItem[];
  pagination: { totalCount: number; hasNextPage: boolean };
}

export function isDisplayed({ displayStart, displayEnd }: Pick<Notification, 'displayStart' | 'displayEnd'>): boolean {
  const now = DateTime.now();
  return !!displayStart && DateTime.fromISO(displayStart) < now && (!displayEnd || DateTime.fromISO(displayEnd) > now);
}
