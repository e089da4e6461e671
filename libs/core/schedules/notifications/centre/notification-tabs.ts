/*
 * Defines the tabs of the notification centre, by message type and by period. Their ids serve as
 * filter values, so they must match NotificationType and Period.
 */
import { createTab as tab, type TabDefinition } from '@core/design/tabs/tab-definition';

export const NOTIFICATION_TABS = [
  tab('INFORMATION', 'notifications.info', true, { disabled: false }),
  tab('ACTIVITY', 'notifications.activity', false, { disabled: false, withNameService: true }),
];

export const NOTIFICATION_PERIOD_TABS: TabDefinition[] = [
  { id: 'all', text: 'other.all', isClickable: true, active: true },
  { id: 'current', text: 'notifications.current', isClickable: true, active: false },
  { id: 'future', text: 'notifications.future', isClickable: true, active: false },
];
