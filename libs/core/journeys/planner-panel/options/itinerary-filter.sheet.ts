import type { WritableSignal } from '@angular/core';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { sheet } from '@core/foundation/modals/sheet';
import type { ItineraryParams } from '@core/journeys/planners/itinerary-params';

interface Given {
  /** Called with the modes once they are confirmed. The options are null for bikes and car pools, whose forms save them. */
  callbackFilterChose: (params: ItineraryParams | null, tabs: TabDefinition[]) => unknown;
  paramsIti: WritableSignal<ItineraryParams>;
  inputMobilityTabs: TabDefinition[];
}

export const OPTIONS = sheet<Given>(async () => (await import('./itinerary-filter.component')).ItineraryFilterComponent, {
  cssClass: 'modal modal-params-iti',
});
