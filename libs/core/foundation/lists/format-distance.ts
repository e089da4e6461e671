/** "850m", "1,23 km": French conventions, thousands shortened. */
export function formatDistanceUnit(value: number, unit = 'meter'): string {
  return new Intl.NumberFormat('fr', {
    style: 'unit',
    unit,
    unitDisplay: 'narrow',
    notation: 'compact',
    maximumFractionDigits: 2,
  }).format(value);
}
