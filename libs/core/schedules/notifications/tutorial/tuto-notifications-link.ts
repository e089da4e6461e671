import { pageLink } from '@core/foundation/navigation/page-link';

/** `route` is the page to open after the tutorial, with its navigation state. */
export const tutoNotificationsLink = pageLink<{ route: string; state?: object }>('/tuto-notifications');
