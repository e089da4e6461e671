import { RouteSortOrderBy, RoutingMode } from '@core/api/schema.generated';
import { AlgorithmTypeFilter } from '@core/foundation/patterns/shared-enums';

const { BICYCLE_RENT, FLEX, MONORAIL, RAIL, TRANSIT, WALK, WALK_DIRECT } = RoutingMode;

/**
 * Returns the modes to send. The planner `OTP` uses only the modes in its request, so walking is added: otherwise there would be
 * no way to a stop.
 */
export function getModesBasedOnParams(modes: string[], hasWheelchair?: boolean): RoutingMode[] {
  const sent = complete(modes as RoutingMode[]);
  return hasWheelchair ? sent.filter((mode) => mode !== BICYCLE_RENT) : sent;
}

function complete(modes: RoutingMode[]): RoutingMode[] {
  if (modes.length > 1) return modes.includes(RAIL) && !modes.includes(MONORAIL) ? [...modes, MONORAIL] : modes;
  switch (modes[0]) {
    case undefined:
      return [TRANSIT, WALK_DIRECT, WALK, FLEX, BICYCLE_RENT, RAIL, MONORAIL];
    case TRANSIT:
    case FLEX:
    case BICYCLE_RENT:
      return [WALK, modes[0]];
    case RAIL:
      return [RAIL, MONORAIL, WALK];
    default:
      return [WALK];
  }
}

export function getJourneysSortOrder(algorithmType: string): RouteSortOrderBy {
  switch (algorithmType) {
    case AlgorithmTypeFilter.MIN_TRANSFERTS:
      return RouteSortOrderBy.LESS_CHANGES;
    case AlgorithmTypeFilter.MIN_WALKING:
      return RouteSortOrderBy.LESS_WALKING;
    case AlgorithmTypeFilter.DEFAULT:
      return RouteSortOrderBy.FASTEST_ROUTE;
    default:
      return RouteSortOrderBy.FASTEST_ARRIVAL;
  }
}
