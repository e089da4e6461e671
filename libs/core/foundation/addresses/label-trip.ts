import type { Trip } from './address-map';

/** Names a trip by its ends: by their names when both have one, else by their addresses. */
export function labelTrip({ departure, arrival }: Trip): string {
  const ends = [departure, arrival];
  const haveNames = ends.every(({ name }) => name);
  return ends.map(({ name, address }) => (haveNames ? name : address || name) ?? '').join(' - ');
}
