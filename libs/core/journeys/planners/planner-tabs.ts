/*
 * Defines the choices that are offered as tabs for planning and on the map, with the one that is
 * active at first. The ids are values that other code compares with, such as members of the enums,
 * so changing one changes what a choice means. The lists are shared constants: copy a tab before
 * marking it as active.
 */
import { DatetimeRepresents, WalkingSpeedEnum } from '@core/api/schema.generated';
import { AlgorithmTypeFilter } from '@core/foundation/patterns/shared-enums';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { MobilityFilter } from '@core/map/filters/mobility-filter';
import { createTab, type TabDefinition } from '@core/design/tabs/tab-definition';

const { FAC, FAR } = IconEnum;

/**
 * No tab starts active. The ids are those that `getJourneysSortOrder` translates:
 * `MIN_TRANSFERTS`, for instance, becomes `LESS_CHANGES`.
 */
export const ALGORITHM_TABS: TabDefinition[] = [
  { id: AlgorithmTypeFilter.ARRIVAL_FASTEST, text: 'itinerary.algorithmType.fastestArrival', icon: FAR.faClock, active: false },
  { id: AlgorithmTypeFilter.DEFAULT, text: 'itinerary.algorithmType.defaultText', icon: FAR.faGaugeMax, active: false },
  { id: AlgorithmTypeFilter.MIN_WALKING, text: 'itinerary.algorithmType.walkText', icon: FAR.faWalking, active: false },
  { id: AlgorithmTypeFilter.MIN_TRANSFERTS, text: 'itinerary.algorithmType.transfertText', icon: FAC.NO_CORRESP, active: false },
];

/**
 * Medium is the preset. `manageGenericParams` looks the id up in `WalkingSpeedEnum`, so another id
 * would send no speed.
 */
export const WALKING_SPEED_TABS = [
  createTab(WalkingSpeedEnum.SLOW, 'itinerary.speedWalking.slow', false),
  createTab(WalkingSpeedEnum.MEDIUM, 'itinerary.speedWalking.medium', true),
  createTab(WalkingSpeedEnum.FAST, 'itinerary.speedWalking.fast', false),
];

/** Whether the chosen time is that of the departure or of the arrival. */
export const DATETIME_REPRESENTS_TABS = [
  createTab(DatetimeRepresents.DEPARTURE, 'itinerary.departureAt', true),
  createTab(DatetimeRepresents.ARRIVAL, 'itinerary.arrivalAt', false),
];

/** Tabs that the planner shows beside the network's own modes. */
export const ITINERARY_TABS: TabDefinition[] = [createTab('ALL', 'other.all', true)];

export const MAP_TABS = [
  createTab('Line', 'other.lines', true),
  createTab('mobility', 'interactiveMap.stations', false),
  createTab('interest', 'interactiveMap.others', false),
];

/**
 * The sources are spelled like members of `RoutingMode`. The positions run against the order of
 * the list: bus has 0 and tad has 1.
 */
export const OTP_MODES_DEFAULT: MobilityFilter[] = [
  { type: 'CommercialModeEntity', label: 'tad', source: 'FLEX', position: 1 },
  { type: 'CommercialModeEntity', label: 'bus', source: 'TRANSIT', position: 0 },
];
