/*
 * Declares the sheet for the emission of a journey, whose component is imported only when the
 * sheet needs it.
 */
import { sheet } from '@core/foundation/modals/sheet';

export interface CarbonFootprints {
  /** In grams. */
  carbonFootPrint?: number;
  carbonFootPrintByCar?: number;
}

export const CARBON_IMPACT = sheet<CarbonFootprints>(
  async () => (await import('./carbon-impact.component')).CarbonImpactComponent,
  { cssClass: 'modal modal-carbon' },
);
