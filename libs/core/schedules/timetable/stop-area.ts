import type { StopAreasByIdQuery, StopAreasLightQuery } from '@core/api/stops/stops.generated';
import { Equipment } from '@core/api/schema.generated';

/** A stop with its stop points, one for each platform or direction. */
export type StopArea = NonNullable<StopAreasLightQuery['network']>['navitia']['stopAreas']['stopAreas'][number];
/** A stop looked up by its id: it has a label, but tells nothing of its equipment. */
export type StopAreaById = NonNullable<NonNullable<StopAreasByIdQuery['network']>['navitia']['stopArea']>;

interface Equipped {
  equipments?: readonly Equipment[] | null;
}

export const isStopPointAccessible = (stopPoint?: Equipped | null): boolean =>
  !!stopPoint?.equipments?.some((one) => one === Equipment.WHEELCHAIR_ACCESSIBILITY || one === Equipment.WHEELCHAIR_BOARDING);

/** A wheelchair must get on at every platform, else the passenger is stranded at the wrong one. */
export const isStopAreaAccessible = (stopArea?: { stopPoints?: readonly Equipped[] | null } | null): boolean =>
  !!stopArea?.stopPoints?.length && stopArea.stopPoints.every(isStopPointAccessible);
