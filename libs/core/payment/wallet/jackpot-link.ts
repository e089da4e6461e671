/*
 * Builds the link to the account's jackpot page for navigation.
 */
import { pageLink } from '@core/foundation/navigation/page-link';

export const jackpotLink = pageLink('/account/jackpot');
