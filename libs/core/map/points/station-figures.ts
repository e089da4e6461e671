import type { AddressMap } from '@core/foundation/addresses/address-map';
import { SourcesEnum } from '@core/foundation/network/services';

/** What a provider counts: null where it has no figure now, absent where it never has one. */
export interface StationFigures {
  /** Docks and bikes together, cars, or places. */
  capacity?: number | null;
  /** Bikes left. */
  availableSlots?: number | null;
  /** Free docks. */
  freeSlots?: number | null;
  /** Free places. */
  available?: number | null;
  /** Shared cars under way. */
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

/** How much is left to take, in percent; below zero where there is nothing, or nothing is known. */
export function percentFree(source: string, figures: StationFigures): number {
  const free = FREE[source]?.(figures);
  return free && free > 0 && figures.capacity ? (free / figures.capacity) * 100 : -1;
}
