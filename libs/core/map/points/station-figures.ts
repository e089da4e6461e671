import type { AddressMap } from '@core/foundation/addresses/address-map';
import { SourcesEnum } from '@core/foundation/network/services';

/** What a provider counts at a station. Null if a number is missing at the moment, undefined if the provider never sends it. */
export interface StationFigures {
  /** All docks with and without a bike, all cars, or all parking spaces. */
  capacity?: number | null;
  /** Bikes that can be taken. */
  availableSlots?: number | null;
  /** Free docks. */
  freeSlots?: number | null;
  /** Free parking spaces. */
  available?: number | null;
  /** Shared cars that are in use. */
  closed?: number | null;
}

export const figuresOf = ({ data }: Pick<AddressMap, 'data'>): StationFigures => (data ?? {}) as StationFigures;

type Free = (figures: StationFigures) => number | null | undefined;

const bikes: Free = ({ availableSlots }) => availableSlots;
const cars: Free = ({ capacity, closed }) => (capacity && typeof closed === 'number' ? capacity - closed : null);

const FREE: Partial<Record<string, Free>> = {
  [SourcesEnum.PEDRALO]: bikes,
  [SourcesEnum.BRISCA]: bikes,
  [SourcesEnum.LUMET]: bikes,
  [SourcesEnum.IZIVIA]: bikes,
  [SourcesEnum.CITIZ]: cars,
};

/** Returns the share of bikes or cars that are free, in percent. Below zero if nothing is free or known. */
export function percentFree(source: string, figures: StationFigures): number {
  const free = FREE[source]?.(figures);
  return free && free > 0 && figures.capacity ? (free / figures.capacity) * 100 : -1;
}
