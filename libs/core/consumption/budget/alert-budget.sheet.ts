/*
 * Defines the sheet for choosing the budget, whose component is loaded by dynamic import when
 * needed.
 */
import type { Budget } from '@core/consumption/history/consumption.service';
import { sheet } from '@core/foundation/modals/sheet';

export const ALERT_BUDGET = sheet<{ numberBudget?: Budget | null }>(
  async () => (await import('./alert-budget.component')).AlertBudgetComponent,
  { cssClass: 'modal modal-alert-budget' },
);
