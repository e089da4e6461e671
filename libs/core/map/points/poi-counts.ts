import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { isSeveral } from '@core/foundation/language/is-several';
import { figuresOf } from './station-figures';

/** A number shown for a station, for example six bikes. */
export interface PoiCount {
  icon: Icon;
  /** Translation key. */
  label: string;
  /** Empty if the provider never sends this number, "N/A" if it is missing at the moment. */
  value: string;
  /**
   * How much is left: "full" means less than three, "few" up to six, "empty" more than six, and "na" that the number is missing.
   */
  tier: '' | 'full' | 'few' | 'empty' | 'na';
}

export const BIKE_CATEGORIES = ['bicycle_rental', 'bicycle_parking'];
export const CAR_PARK_CATEGORY = 'parking';

type Figure = number | null | undefined;

const tierOf = (figure: Figure): PoiCount['tier'] => {
  if (figure === undefined) return '';
  if (figure === null) return 'na';
  return figure < 3 ? 'full' : figure <= 6 ? 'few' : 'empty';
};

const count = (icon: Icon, one: string, several: string, figure: Figure): PoiCount => ({
  icon,
  label: `swiperHome.${isSeveral(figure ?? 0) ? several : one}`,
  value: figure === null ? 'N/A' : `${figure ?? ''}`,
  tier: tierOf(figure),
});

/** Returns the live numbers of a bike station or car park. Empty for other places. */
export function countsOf(poi: AddressMap): PoiCount[] {
  const category = poi.poiCategory?.category ?? '';
  const { availableSlots, freeSlots, available, capacity } = figuresOf(poi);
  if (BIKE_CATEGORIES.includes(category) && (availableSlots !== undefined || freeSlots !== undefined)) {
    return [
      count(IconEnum.FAC.VELO, 'remainingBike', 'remainingBikes', availableSlots),
      count(IconEnum.FAC.PLACE_VELO, 'freeBike', 'freeBikes', freeSlots),
    ];
  }
  if (category !== CAR_PARK_CATEGORY || (capacity ?? available ?? null) === null) return [];
  const places = count(IconEnum.FAR.faParking, 'capacity', 'capacity', capacity);
  return [count(IconEnum.FAR.faCar, 'freeSpace', 'freeSpaces', available), { ...places, tier: capacity === null ? 'na' : '' }];
}
