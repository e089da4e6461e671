/*
 * Declares the address of the message page and its state: one message.
 */
import { pageLink } from '@core/foundation/navigation/page-link';
import type { Notification } from '@core/schedules/notifications/notification';

export const notificationDetailLink = pageLink<{ notification: Notification }>('/notification-detail', '/notifications');
