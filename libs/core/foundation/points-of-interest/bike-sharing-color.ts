import { OPEN_STREET_MAP_SOURCE } from '@core/foundation/network/services';
import { MobilityType } from './mobility-type';
import type { PoiCategoryConfig } from './poi-category-config';

/** Ways on a shared bike have the colour of its stations; black where the network has none. */
export const findBikeSharingColor = (categories: PoiCategoryConfig[]): string =>
  categories.find(({ id, source }) => id.includes(MobilityType.BICYCLE_RENTAL) && source !== OPEN_STREET_MAP_SOURCE)?.color ??
  '#000000';
