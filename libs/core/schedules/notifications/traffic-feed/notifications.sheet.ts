/*
 * The component's module is imported only when the sheet's loader function runs.
 */
import { sheet } from '@core/foundation/modals/sheet';

export const NEWS_FEED = sheet(async () => (await import('./notifications.component')).NotificationsComponent, {
  cssClass: 'modal modal-orange modal-notifications',
});
