import { Pipe, type PipeTransform } from '@angular/core';

/** "850 g", "1.5 kg"; nothing for nothing. */
export function formatWeight(grams: number | null | undefined): string | undefined {
  if (!grams) return undefined;
  return grams < 1000 ? `${grams} g` : `${(grams / 1000).toFixed(1)} kg`;
}

@Pipe({ name: 'weightConverter' })
export class WeightConverterPipe implements PipeTransform {
  readonly transform = formatWeight;
}
