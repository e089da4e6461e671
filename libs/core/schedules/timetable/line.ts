import type { LinesForAllQuery } from '@core/api/lines/lines.generated';

export type Line = NonNullable<LinesForAllQuery['network']>['navitia']['lines']['lines'][number];

/** Searching "Ligne 1" also finds "Ligne 10", and perhaps first. */
export const lineCalled = (name: string, found: readonly Line[] = []): Line | undefined =>
  found.find((line) => line.name === name) ?? found[0];
