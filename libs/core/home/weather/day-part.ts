/**
 * Turns the local clock time of a date into one of four parts of the day.
 */
export type DayPart = 'night' | 'morning' | 'afternoon' | 'evening';

/**
 * Exclusive and ascending, because the first bound above the time wins: 18:30 gives 18.5, so
 * evening.
 */
const upperBounds: [DayPart, number][] = [
  ['night', 5.5],
  ['morning', 9.5],
  ['afternoon', 18.5],
];

export function getDayPart(now: Date): DayPart {
  const time = now.getHours() + now.getMinutes() / 60;
  return upperBounds.find(([, bound]) => time < bound)?.[0] ?? 'evening';
}
