/*
 * Validates the app's GraphQL files as one document, so that a fragment may be defined in another
 * file than the one that spreads it. Faults come back as texts; only a direct start prints them
 * and sets the exit code.
 */
import { globSync, readFileSync } from 'node:fs';
import { buildSchema, type DocumentNode, Kind, NoUnusedFragmentsRule, parse, Source, specifiedRules, validate } from 'graphql';

/**
 * A fragment that no operation spreads is no fault here.
 */
const rules = specifiedRules.filter((rule) => rule !== NoUnusedFragmentsRule);

/** Checks the app's GraphQL documents against the backend's schema, including those that the app never sends. */
export function checkDocuments(): string[] {
  const schema = buildSchema(read('backend/**/*.graphql').join('\n'));
  const documents: DocumentNode = {
    kind: Kind.DOCUMENT,
    definitions: globSync('libs/core/api/**/*.graphql').flatMap(
      (file) => parse(new Source(readFileSync(file, 'utf8'), file)).definitions,
    ),
  };
  // Raises the limit of graphql, which otherwise stops after 100 errors.
  return validate(schema, documents, rules, { maxErrors: 1000 }).map(String);
}

const read = (pattern: string) => globSync(pattern).map((file) => readFileSync(file, 'utf8'));

if (import.meta.main) {
  const faults = checkDocuments();
  console.log(faults.join('\n\n') || 'Every document fits the schema.');
  process.exitCode = faults.length ? 1 : 0;
}
