import { OPEN_STREET_MAP_SOURCE } from '@core/foundation/network/services';
import { MobilityType } from './mobility-type';
import type { PoiCategoryConfig } from './poi-category-config';

/**
 * Returns the colour of the network's bike-sharing stations, in which journeys on such a bike are drawn. Black if there are none.
 */
export const findBikeSharingColor = (categories: PoiCategoryConfig[]): string =>
  categories.find(({ id, source }) => id.includes(MobilityType.BICYCLE_RENTAL) && source !== OPEN_STREET_MAP_SOURCE)?.color ??
  '#000000';
