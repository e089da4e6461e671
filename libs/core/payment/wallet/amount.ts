import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';

/** Major units, such as euros. */
export interface AmountRange {
  min: number;
  max: number;
}

const withPoint = (typed: string) => typed.trim().replace(',', '.');

/** As it was typed, with a point or a comma; null while it is no amount. */
export const readAmount = (typed: string): number | null =>
  ValidationPatterns.DECIMAL.test(withPoint(typed)) ? Number(withPoint(typed)) : null;

/** What is too much gives way to the most, what is below zero to the least. */
export function keepWithin(typed: string, { min, max }: AmountRange): string {
  const amount = Number(withPoint(typed));
  if (amount > max) return String(max);
  return amount < 0 ? String(min) : typed;
}

/** The backend counts in whole minor units. */
export const toCents = (amount: number): number => Math.round(amount * 100);
