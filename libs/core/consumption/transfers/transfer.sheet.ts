import { sheet } from '@core/foundation/modals/sheet';
import type { OtherPassenger } from '@core/foundation/passenger/passenger-code';

/**
 * Gives tickets to another passenger: to the given one, if there is one. The page that opens it then asks for the tickets anew.
 */
export const TRANSFER = sheet<{ specificUser?: OtherPassenger & { profilPicture?: string | null } }>(
  async () => (await import('./transfer.component')).TransferComponent,
  { cssClass: 'modal modal-ticket-transfer' },
);
