import { pageLink } from '@core/foundation/navigation/page-link';

/** The address that was asked for, and its navigation state, which goes on to it as it stands. */
export const tutoNotificationsLink = pageLink<{ route: string; state?: object }>('/tuto-notifications');
