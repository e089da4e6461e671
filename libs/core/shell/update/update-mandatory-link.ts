/*
 * Defines the typed link that carries an update to its page.
 */
import { pageLink } from '@core/foundation/navigation/page-link';
import type { MandatoryUpdate } from './update-descriptor';

export const updateMandatoryLink = pageLink<{ update: MandatoryUpdate }>('/update-mandatory', '/home');
