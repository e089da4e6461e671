/*
 * Ties the filter list component, imported on demand, to the inputs its opener must pass.
 */
import { sheet } from '@core/foundation/modals/sheet';
import type { TabDefinition } from '@core/design/tabs/tab-definition';

export const MODES = sheet<{ filterList: TabDefinition[]; callbackFilter: (filterId?: string) => unknown }>(
  async () => (await import('./filter-list.component')).FilterListComponent,
);
