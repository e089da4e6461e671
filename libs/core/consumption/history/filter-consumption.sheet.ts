import { sheet } from '@core/foundation/modals/sheet';
import type { ConsumptionFilter } from './consumption';

/** Orders are chosen by their days only, uses also by their service. */
export const FILTER_CONSUMPTION = sheet<{ listServices?: string[]; isOrder?: boolean }, ConsumptionFilter>(
  async () => (await import('./filter-consumption.component')).FilterConsumptionComponent,
  { cssClass: 'modal modal-service modal-filter' },
);
