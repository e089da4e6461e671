import type { LinesForAllQuery } from '@core/api/lines/lines.generated';
import type { NavitiaOf } from '@core/api/navitia-of';

export type Line = NavitiaOf<LinesForAllQuery>['lines']['lines'][number];

/**
 * Picks the line with exactly this name from the results of a search, or the first result if there is none. A search for "Ligne
 * 1" also finds "Ligne 10", which may come first.
 */
export const lineCalled = (name: string, found: readonly Line[] = []): Line | undefined =>
  found.find((line) => line.name === name) ?? found[0];
