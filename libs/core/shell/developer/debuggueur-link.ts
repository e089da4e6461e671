import { pageLink } from '@core/foundation/navigation/page-link';

/** The page that confirms a report, with the number for which support asks. */
export const debuggueurLink = pageLink<{ uuid: string }>('/debuggueur', '/home');
