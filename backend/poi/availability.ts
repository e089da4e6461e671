import { HOUR } from '../timetable/town-time.ts';
import { chance } from '../town/chance.ts';
import type { DataBikeRental, DataParking } from '../schema.generated.ts';
import type { PoiRecord } from './poi.seed.ts';

/** A share between 0 and 1 that swings over some hours, differently for each id, and rests at either end. */
export function share(id: string, now: number, hours: number): number {
  const swing = Math.sin(2 * Math.PI * (now / (hours * HOUR) + chance(id)));
  return Math.min(1, Math.max(0, 0.5 + 0.62 * swing));
}

type Figures = Partial<Omit<DataBikeRental & DataParking, '__typename'>>;

/** What is free at a point. Empty for points that lend nothing, and null where nothing is counted. */
export function availability({ id, kind, category, capacity = null, free }: PoiRecord, now: number): Figures {
  const isCounted = capacity !== null && free !== null;
  const left = isCounted ? Math.round(capacity * (free ?? share(id, now, kind === 'DataParking' ? 12 : 6))) : null;
  const taken = left === null || capacity === null ? null : capacity - left;
  if (kind === 'DataBikeRental') return { capacity, availableSlots: left, freeSlots: taken, externalId: id };
  if (kind === 'DataChargingStation') return { externalId: id };
  if (kind !== 'DataParking') return {};
  // Shared cars under way count as closed. A car park has no closed places.
  return { capacity, available: left, closed: category.source === 'citiz' ? taken : taken && 0, externalId: id };
}
