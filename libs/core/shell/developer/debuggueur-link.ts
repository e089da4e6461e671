import { pageLink } from '@core/foundation/navigation/page-link';

/** Confirms that a report has been sent. */
export const debuggueurLink = pageLink<{ uuid: string }>('/debuggueur', '/home');
