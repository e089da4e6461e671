import { DatetimeRepresents, WalkingSpeedEnum } from '@core/api/schema.generated';
import { WALKING_SPEED_TABS } from './planner-tabs';
import { localNow, toDateTimeOffset } from '@core/foundation/language/local-time';
import type { TabDefinition } from '@core/design/tabs/tab-definition';

/** The fields of a chosen tab that a search and its results use. */
export type ChosenTab = Pick<TabDefinition, 'id' | 'text'> & Partial<TabDefinition>;

/** When the passenger travels. */
export interface ItineraryDate {
  /** Whether the passenger has chosen a later time. Otherwise each search is for the moment at which it is sent. */
  withSpecificDate: boolean;
  calendarTypeOption: DatetimeRepresents;
  dateFromCalendar: string;
  typeLabel: string;
  /** Text of the button that opens the calendar. */
  label: string;
}

/** The time and the options of a search for journeys. */
export interface ItineraryParams extends ItineraryDate {
  /** One of `AlgorithmTypeFilter`. */
  filter: ChosenTab;
  /** One of `WalkingSpeedEnum`. */
  walkingSpeed: ChosenTab;
  /** In minutes. */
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
