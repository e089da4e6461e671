import { IconEnum } from '@core/design/icons/icon-enum';
import { MobilityType } from '@core/foundation/points-of-interest/mobility-type';
import { createTab as tab } from '@core/design/tabs/tab-definition';

const { FAC, FAR } = IconEnum;

/** Filter that shows favourites of all kinds. */
export const ALL_TAB = tab('ALL', 'other.all', true, { category: 'ALL' });

/** Filters of the favourites by kind. All but the first show only their icon. */
export const MAP_FILTER_TABS = [
  tab('ALL', 'other.all', true),
  tab('StopArea', '', false, { ariaLabel: 'other.stop', icon: FAC.STOP_TAB }),
  tab(MobilityType.BICYCLE_RENTAL, '', false, { ariaLabel: 'other.vlsStation', icon: FAC.VELO }),
  tab(MobilityType.PARKING, '', false, { ariaLabel: 'other.parking', icon: FAR.faParking }),
  tab('POI', '', false, { ariaLabel: 'other.poi', icon: FAR.faMapPin }),
];
