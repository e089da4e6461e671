/*
 * Types what a caller may hand to '/mail-verif': an optional address.
 */
import { pageLink } from '@core/foundation/navigation/page-link';

export const mailVerifLink = pageLink<{ email?: string }>('/mail-verif');
