import { sheet } from '@core/foundation/modals/sheet';
import type { DiagnosticStep } from './diagnostic-record';

/** The check of the phone, from its beginning or from the given step. */
export const DIAGNOSTIC = sheet<{ stepDiagnostic?: DiagnosticStep }>(
  async () => (await import('./diagnostic.component')).DiagnosticComponent,
  { cssClass: 'modal modal-diagnostic' },
);
