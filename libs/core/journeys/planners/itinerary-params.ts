import { DatetimeRepresents, WalkingSpeedEnum } from '@core/api/schema.generated';
import { WALKING_SPEED_TABS } from './planner-tabs';
import { localNow, toDateTimeOffset } from '@core/foundation/language/local-time';
import type { TabDefinition } from '@core/design/tabs/tab-definition';

/** A chosen tab, as far as a search and its results need it. */
export type ChosenTab = Pick<TabDefinition, 'id' | 'text'> & Partial<TabDefinition>;

/** When the passenger travels. */
export interface ItineraryDate {
  /** A time to come was chosen; otherwise each search is for its own moment. */
  withSpecificDate: boolean;
  calendarTypeOption: DatetimeRepresents;
  dateFromCalendar: string;
  typeLabel: string;
  /** What the date's button says. */
  label: string;
}

/** What the passenger asks of a journey. */
export interface ItineraryParams extends ItineraryDate {
  /** One of `AlgorithmTypeFilter`. */
  filter: ChosenTab;
  /** One of `WalkingSpeedEnum`. */
  walkingSpeed: ChosenTab;
  /** Minutes. */
  walkingDuration: number;
  hasWheelchair: boolean;
}

export const createItineraryParams = (algorithmType: string, translate: (key: string) => string): ItineraryParams => ({
  withSpecificDate: false,
  calendarTypeOption: DatetimeRepresents.DEPARTURE,
  dateFromCalendar: toDateTimeOffset(localNow()),
  typeLabel: translate('itinerary.departure'),
  label: translate('itinerary.leaveNow'),
  filter: { id: algorithmType, text: translate('itinerary.quickly') },
  walkingSpeed: WALKING_SPEED_TABS.find(({ id }) => id === WalkingSpeedEnum.MEDIUM)!,
  walkingDuration: 25,
  hasWheelchair: false,
});
