/*
 * Runs the chosen checks at the same time and prints each result as soon as it is there. All
 * checks share one convention: an empty text means success, and any other text is the report to
 * print. Programs are brought to this form by verdict, and thrown errors by isInOrder, so one
 * failing check doesn't keep the others from finishing.
 */
import { buildApp, editions } from './build/app-build.ts';
import { checkDocuments } from './check-documents.ts';
import { endAll, run } from './run/children.ts';
import { program } from './run/programs.ts';
import { checkTexts } from './texts/check-texts.ts';

const help = `Checks everything but the tests, side by side: format, lint, import boundaries, types, what nobody uses,
generated files, GraphQL documents, texts, and a production build of each edition

  npm run check                  all of it
  npm run check -- lint texts    only some of it`;

const longestReport = 60;

/** Output of a program that has failed. Empty if it succeeded. */
const verdict = async (command: string[]): Promise<string> => {
  // The output counts only with an exit code other than 0, so warnings of a successful program are
  // dropped.
  const { code, output } = await run(command);
  return code ? output : '';
};

const findUnused = program('knip', '--include=files,exports,types,dependencies,unlisted,unresolved', '--reporter=compact');

/** Type checks of the app with its templates, and of everything that runs on Node. */
const typeChecks = [program('ngc', '-p', 'tsconfig.app.json', '--noEmit'), program('tsc', '-p', 'tsconfig.node.json')];

const checks: Record<string, () => string | Promise<string>> = {
  format: () => verdict(program('prettier', '--check', '--log-level=warn', '.')),
  lint: () => verdict(program('eslint', '.')),
  boundaries: () =>
    verdict(program('depcruise', '--config', '.dependency-cruiser.mjs', 'src', 'libs', 'editions', 'backend', 'e2e')),
  // The second run, with "--production", starts only if the first has found nothing.
  unused: async () => (await verdict(findUnused)) || verdict([...findUnused, '--production']),
  // Waits for both type checks and joins their reports, so faults of the first don't hide those of
  // the second.
  types: async () => (await Promise.all(typeChecks.map(verdict))).join(''),
  generated: () => verdict(program('graphql-codegen', '--config', 'tools/codegen.ts', '--check')),
  documents: () => checkDocuments().join('\n\n'),
  texts: () => checkTexts().join('\n'),
  ...Object.fromEntries(editions.map((edition) => [`build-${edition}`, () => buildApp(edition).then(() => '')])),
};

async function main(): Promise<void> {
  const asked = process.argv.slice(2);
  if (asked.some((name) => name === '--help' || name === '-h')) return console.log(help);
  const unknown = asked.filter((name) => !(name in checks));
  if (unknown.length) throw new Error(`There is no check "${unknown.join(', ')}", only ${Object.keys(checks).join(', ')}.`);
  const names = asked.length ? asked : Object.keys(checks);
  // isInOrder turns failures into false instead of rejecting, so this waits for every check.
  const results = await Promise.all(names.map(isInOrder));
  const faults = results.filter((isFine) => !isFine).length;
  console.log(faults ? `\n${faults} of ${names.length} checks found faults` : `\nAll ${names.length} checks are fine`);
  process.exitCode = faults ? 1 : 0;
}

async function isInOrder(name: string): Promise<boolean> {
  const start = performance.now();
  // Calling the check inside then() also catches what it throws directly, as checkDocuments does
  // for a file with broken syntax.
  const report = await Promise.resolve()
    .then(checks[name])
    .catch((error: Error) => error.message);
  const lines = report.trim().split('\n');
  console.log(`${report ? '✘' : '✔'} ${name} (${((performance.now() - start) / 1000).toFixed(1)} s)`);
  // Of a report with 75 lines, the first 60 are printed, then "…".
  if (report) console.log(`\n${lines.slice(0, longestReport).join('\n')}${lines.length > longestReport ? '\n…' : ''}\n`);
  return !report;
}

// Reached for an unknown name, before any check has started.
main().catch((error: Error) => {
  console.error(error.message);
  return endAll(1);
});
