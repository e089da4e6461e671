import { sheet } from '@core/foundation/modals/sheet';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import type { Line } from '@core/schedules/timetable/line';

interface MapFilter {
  /** The lines that are on the map already. */
  linesSelected: Line[];
  /** The types of stations and places. The sheet switches them on and off in these very records. */
  poisList: PoiCategoryConfig[];
  titleColor?: string;
  /** Gets the chosen lines. Not called if the sheet is closed in another way than by its button. */
  callbackFilter: (lines: Line[]) => unknown;
}

export const MAP_FILTER = sheet<MapFilter>(
  async () => (await import('./filter-interactive-map.component')).FilterInteractiveMapComponent,
  { cssClass: 'modal modal-grey' },
);
