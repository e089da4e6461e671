/*
 * Opens the form for sending a document in a modal; its component is imported only when the
 * sheet's loader function runs.
 */
import { sheet } from '@core/foundation/modals/sheet';
import type { DocumentChoice } from './supporting-document.component';
import type { TicketToProve } from './ticket-to-prove';

export const SUPPORTING_DOCUMENT = sheet<{ documents?: DocumentChoice[]; item?: TicketToProve; service?: string }>(
  async () => (await import('./supporting-document.component')).SupportingDocumentComponent,
  { cssClass: 'modal modal-supporting-document' },
);
