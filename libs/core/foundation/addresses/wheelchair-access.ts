import { Equipment } from '@core/api/schema.generated';

interface Equipped {
  equipments?: readonly Equipment[] | null;
}

export const isStopPointAccessible = (stopPoint?: Equipped | null): boolean =>
  !!stopPoint?.equipments?.some((one) => one === Equipment.WHEELCHAIR_ACCESSIBILITY || one === Equipment.WHEELCHAIR_BOARDING);

/** Whether every platform of a stop is accessible by wheelchair: otherwise the passenger might be stranded at the wrong one. */
export const isStopAreaAccessible = (stopArea?: { stopPoints?: readonly Equipped[] | null } | null): boolean =>
  !!stopArea?.stopPoints?.length && stopArea.stopPoints.every(isStopPointAccessible);
