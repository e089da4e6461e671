import { sheet } from '@core/foundation/modals/sheet';
import type { DiagnosticStep } from './diagnostic-record';

/** The whole check, or from a step on. */
export const DIAGNOSTIC = sheet<{ stepDiagnostic?: DiagnosticStep }>(
  async () => (await import('./diagnostic.component')).DiagnosticComponent,
  { cssClass: 'modal modal-diagnostic' },
);
