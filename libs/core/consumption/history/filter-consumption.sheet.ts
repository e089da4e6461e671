import { sheet } from '@core/foundation/modals/sheet';
import type { ConsumptionFilter } from './consumption';

/** Returns the chosen filter. Orders are filtered by period only, uses also by service. */
export const FILTER_CONSUMPTION = sheet<{ listServices?: string[]; isOrder?: boolean }, ConsumptionFilter>(
  async () => (await import('./filter-consumption.component')).FilterConsumptionComponent,
  { cssClass: 'modal modal-service modal-filter' },
);
