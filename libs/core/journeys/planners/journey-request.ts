/*
 * Brings a search into one shape before a planner is chosen. The catch-all mode is cleared first;
 * then the gaps in the passenger's options are filled, so that the translations for the planners
 * find a meaning for the time, an algorithm and a limit for walking. Modes stay plain strings here
 * and get their types in those translations.
 */
import { DatetimeRepresents, RouteSortOrderBy, SortOrder, WalkingSpeedEnum, type RouteSort } from '@core/api/schema.generated';
import { readCoord } from '@core/foundation/addresses/convert-place';
import { AlgorithmTypeFilter } from '@core/foundation/patterns/shared-enums';
import type { ItineraryParams } from './itinerary-params';

type Coordinates = [longitude: number, latitude: number];

/** One end of a journey. Planners need only its coordinates. */
export interface JourneyEnd {
  coord?: Parameters<typeof readCoord>[0];
}

/** A search for journeys, before it is translated for one of the planners. */
export interface JourneyRequest {
  from: Coordinates;
  to: Coordinates;
  datetimeRepresents: DatetimeRepresents;
  /** One of `AlgorithmTypeFilter`. */
  algorithmType: string;
  allowBss: boolean;
  modes: string[];
  /**
   * Undefined if no time was chosen. Each translation decides what it sends then.
   */
  date: string | undefined;
  sort: RouteSort;
  /** In seconds. */
  maxWalkingDurationToPoint: number;
  walkingSpeed: WalkingSpeedEnum | undefined;
  hasWheelchair: boolean | undefined;
}

/**
 * Applies if the passenger set no duration; 0 counts as not set. A duration is given in minutes,
 * so 20 becomes 1200.
 */
const LONGEST_WALK_S = 1800;

/**
 * An empty list means no restriction. Only the first entry is looked at.
 */
export const handleModes = (modes: string[]): string[] => (modes[0] === 'ALL' ? [] : modes);

export const wheelchairRestrictedModes = (mode: string): boolean => ['BICYCLE', 'BICYCLE_RENT', 'BIKE'].includes(mode);

/** Turns the passenger's options into a request. With a wheelchair, all kinds of bikes are left out. */
export function manageGenericParams(
  [departure, arrival]: [JourneyEnd, JourneyEnd],
  params: Partial<ItineraryParams> | undefined,
  allowBss: boolean,
  modes: string[],
  date: string | undefined,
  algorithmType: string,
): JourneyRequest {
  // Without params all of these are undefined, and the defaults below apply. A walking speed whose
  // id is not in the enum is left undefined as well.
  const { calendarTypeOption, filter, walkingDuration, walkingSpeed, hasWheelchair } = params ?? {};
  const isSoonest = filter?.id === AlgorithmTypeFilter.ARRIVAL_FASTEST;
  return {
    from: readCoord(departure.coord ?? []) as Coordinates,
    to: readCoord(arrival.coord ?? []) as Coordinates,
    datetimeRepresents: calendarTypeOption ?? DatetimeRepresents.DEPARTURE,
    algorithmType: filter ? String(filter.id) : algorithmType,
    allowBss: allowBss && !hasWheelchair,
    modes: hasWheelchair ? modes.filter((mode) => !wheelchairRestrictedModes(mode)) : modes,
    date,
    sort: {
      sortOrder: SortOrder.ASC,
      orderBy: isSoonest ? RouteSortOrderBy.FASTEST_ARRIVAL : RouteSortOrderBy.FASTEST_ROUTE,
    },
    maxWalkingDurationToPoint: walkingDuration ? walkingDuration * 60 : LONGEST_WALK_S,
    walkingSpeed: Object.values(WalkingSpeedEnum).find((speed) => speed === walkingSpeed?.id),
    hasWheelchair,
  };
}
