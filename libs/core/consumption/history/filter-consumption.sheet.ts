import { sheet } from '@core/foundation/modals/sheet';
import type { Period } from './period';

export const FILTER_CONSUMPTION = sheet<object, Period>(
  async () => (await import('./filter-consumption.component')).FilterConsumptionComponent,
  { cssClass: 'modal modal-service modal-filter' },
);
