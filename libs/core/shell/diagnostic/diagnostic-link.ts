/*
 * Defines the typed link to the diagnostic page, optionally with a step.
 */
import { pageLink } from '@core/foundation/navigation/page-link';
import type { DiagnosticStep } from './diagnostic-record';

export const diagnosticLink = pageLink<{ stepDiagnostic?: DiagnosticStep }>('/diagnostic');
