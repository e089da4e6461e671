/*
 * Describes the sheet for one transfer; a dynamic import fetches its component.
 */
import { sheet } from '@core/foundation/modals/sheet';
import type { Transfer } from './transfer';

export const TRANSFER_DETAIL = sheet<{ transfer: Transfer }>(
  async () => (await import('./transfer-detail.component')).TransferDetailComponent,
);
