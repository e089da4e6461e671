import { sheet } from '@core/foundation/modals/sheet';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import type { Line } from '@core/schedules/timetable/line';

interface MapFilter {
  /** On the map already. */
  linesSelected: Line[];
  /** Switched on and off at once, in these very records. */
  poisList: PoiCategoryConfig[];
  titleColor?: string;
  /** Learns the chosen lines; not called when the sheet is closed otherwise. */
  callbackFilter: (lines: Line[]) => unknown;
}

export const MAP_FILTER = sheet<MapFilter>(
  async () => (await import('./filter-interactive-map.component')).FilterInteractiveMapComponent,
  { cssClass: 'modal modal-grey' },
);
