import { sheet } from '@core/foundation/modals/sheet';
import type { OtherPassenger } from '@core/foundation/passenger/passenger-code';

/** Gives tickets to another passenger: to that one, if there is one already. Whoever opens it asks for the tickets anew. */
export const TRANSFER = sheet<{ specificUser?: OtherPassenger & { profilPicture?: string | null } }>(
  async () => (await import('./transfer.component')).TransferComponent,
  { cssClass: 'modal modal-ticket-transfer' },
);
