import type { DataBikeRental, DataParking } from '../schema.generated.ts';
import { HOUR } from '../timetable/town-time.ts';
import { chance } from '../town/chance.ts';
import type { PoiRecord } from './poi.seed.ts';

/** Between 0 and 1: it swings slowly, each place at its own pace, and stays a while at either end. */
export function share(id: string, now: number, hours: number): number {
  const swing = Math.sin(2 * Math.PI * (now / (hours * HOUR) + chance(id)));
  return Math.min(1, Math.max(0, 0.5 + 0.62 * swing));
}

/** What there is to take right now; nothing for places that lend nothing. */
export function availability({ id, kind, capacity = 0 }: PoiRecord, now: number): Partial<DataBikeRental & DataParking> {
  const free = Math.round(capacity * share(id, now, kind === 'DataParking' ? 12 : 6));
  if (kind === 'DataBikeRental') return { capacity, availableSlots: free, freeSlots: capacity - free, externalId: id };
  return kind === 'DataParking' ? { capacity, available: free, closed: false, externalId: id } : {};
}
