/** Writes a distance in the French way, such as "850m" or "1,23 km". Templates use the pipe `distanceFormat`. */
export function formatDistanceUnit(value: number, unit = 'meter'): string {
  return new Intl.NumberFormat('fr', {
    style: 'unit',
    unit,
    unitDisplay: 'narrow',
    notation: 'compact',
    maximumFractionDigits: 2,
  }).format(value);
}
