import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Reads the quoted values of a list or enumeration from a source file. */
function valuesOf(file: string, declaration: string): string[] {
  const text = readFileSync(join(import.meta.dirname, '../..', file), 'utf8');
  const start = text.indexOf(`${declaration} `);
  if (start < 0) throw new Error(`${file} has no "${declaration}": families.ts needs its new place`);
  return [...text.slice(start, text.slice(start).search(/\n[\]}]/) + start).matchAll(/'([^']+)'/g)].map(
    ([, value]) => value as string,
  );
}

const schema = 'libs/core/api/schema.generated.ts';

/** Keys that the code completes at run time, with all possible values for the star. */
export const families = (): Record<string, string[]> => ({
  'itinerary.poi.*': valuesOf('libs/core/foundation/points-of-interest/poi-code-labels.ts', 'const codes'),
  'mobilityCategory.*': valuesOf(schema, 'enum ServiceCategory'),
  'quenvo.core.agreements.*Link': valuesOf(schema, 'enum AgreementCategory'),
});
