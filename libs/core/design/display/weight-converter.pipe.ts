import { Pipe, type PipeTransform } from '@angular/core';

/** Writes a weight as "850 g" or "1.5 kg". Undefined if it is zero or missing. */
export function formatWeight(grams: number | null | undefined): string | undefined {
  if (!grams) return undefined;
  return grams < 1000 ? `${grams} g` : `${(grams / 1000).toFixed(1)} kg`;
}

@Pipe({ name: 'weightConverter' })
export class WeightConverterPipe implements PipeTransform {
  readonly transform = formatWeight;
}
