import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';

/** Major units, such as euros. */
export interface AmountRange {
  min: number;
  max: number;
}

const withPoint = (typed: string) => typed.trim().replace(',', '.');

/** Returns the typed amount, with a point or a comma. Null if the text is no amount. */
export const readAmount = (typed: string): number | null =>
  ValidationPatterns.DECIMAL.test(withPoint(typed)) ? Number(withPoint(typed)) : null;

/**
 * Replaces an amount above the range by `max`, and a negative one by `min`. Others below `min` stay, since more digits may
 * follow.
 */
export function keepWithin(typed: string, { min, max }: AmountRange): string {
  const amount = Number(withPoint(typed));
  if (amount > max) return String(max);
  return amount < 0 ? String(min) : typed;
}

/** The backend counts in whole minor units. */
export const toCents = (amount: number): number => Math.round(amount * 100);
