import type { WritableSignal } from '@angular/core';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { sheet } from '@core/foundation/modals/sheet';
import type { ItineraryParams } from '@core/journeys/planners/itinerary-params';

interface Given {
  /** With the options where they are the public planner's, and always with the chosen modes. */
  callbackFilterChose: (params: ItineraryParams | null, tabs: TabDefinition[]) => unknown;
  paramsIti: WritableSignal<ItineraryParams>;
  inputMobilityTabs: TabDefinition[];
}

export const OPTIONS = sheet<Given>(async () => (await import('./itinerary-filter.component')).ItineraryFilterComponent, {
  cssClass: 'modal modal-params-iti',
});
