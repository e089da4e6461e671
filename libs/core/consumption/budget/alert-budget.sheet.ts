import type { Budget } from '@core/consumption/history/consumption.service';
import { sheet } from '@core/foundation/modals/sheet';

/** Answers the budget as it is from now on; 0 cents for one that has been given up. */
export const ALERT_BUDGET = sheet<{ numberBudget?: Budget | null }, Budget>(
  async () => (await import('./alert-budget.component')).AlertBudgetComponent,
  { cssClass: 'modal modal-alert-budget' },
);
