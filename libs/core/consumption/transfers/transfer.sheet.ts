import { sheet } from '@core/foundation/modals/sheet';
import type { OtherPassenger } from '@core/foundation/passenger/passenger-code';

/**
 * Gives tickets to another passenger, whom the page that opens the sheet can name. That page has to load its tickets again
 * afterwards.
 */
export const TRANSFER = sheet<{ specificUser?: OtherPassenger & { profilPicture?: string | null } }>(
  async () => (await import('./transfer.component')).TransferComponent,
  { cssClass: 'modal modal-ticket-transfer' },
);
