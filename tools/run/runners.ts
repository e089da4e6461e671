/*
 * Runs the unit tests, the Node tests and the journeys, each in a child process, and turns the
 * outcome into a `Count` after printing a summary. Unit tests and journeys are counted from a JSON
 * report in a temporary folder, Node tests from the summary in their output. The exit code matters
 * only when no failure was counted.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { run, start } from './children.ts';
import { withClock } from './clock.ts';
import { program } from './programs.ts';

export interface Count {
  passed: number;
  failed: number;
}

/** Counts a runner that breaks before its first test as one failure. */
const counted = (code: number, { passed, failed }: Count): Count => ({ passed, failed: code && !failed ? 1 : failed });

/** Gives a test runner a report file of its own, so that runs at the same time don't mix. */
async function withReport<T>(runner: (file: string) => Promise<T>): Promise<T> {
  const folder = mkdtempSync(join(tmpdir(), 'tests-'));
  try {
    // The `await` is needed: without it, `finally` would remove the folder while the runner is
    // still at work.
    return await runner(join(folder, 'report.json'));
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

/**
 * A missing or broken report gives an empty object, so callers must supply a default for each
 * number.
 */
function readReport<T extends object>(file: string): Partial<T> {
  try {
    return JSON.parse(readFileSync(file, 'utf8')) as T;
  } catch {
    return {}; // no test has run
  }
}

/** Cuts the output before the first failure: passed tests and logs come first. */
const whatFailed = (output: string): string =>
  output.slice(Math.max(0, output.search(/^.*(Failed (Tests|Suites) \d|failing tests:)/m)));

function tell(name: string, { passed, failed }: Count, output: string): void {
  if (failed) console.log(`\n${whatFailed(output).trim()}\n`);
  console.log(`${failed ? '✘' : '✔'} ${name}: ${passed} passed${failed ? `, ${failed} failed` : ''}`);
}

/**
 * An empty list adds no `--include`, which leaves the choice of tests to the runner.
 */
export const runUnitTests = (paths: string[]): Promise<Count> =>
  withReport(async (file) => {
    const places = paths.map((path) => `--include=${path}`);
    const command = program(
      'ng',
      'test',
      '--no-watch',
      '--quiet',
      '--reporters=default',
      '--reporters=json',
      `--output-file=${file}`,
      ...places,
    );
    const { code, output } = await run(command);
    const report = readReport<{ numPassedTests: number; numFailedTests: number }>(file);
    const count = counted(code, { passed: report.numPassedTests ?? 0, failed: report.numFailedTests ?? 0 });
    tell('Unit tests', count, output);
    return count;
  });

/** Runs the tests of the backend and of the tools, on plain Node. */
export async function runNodeTests(paths: string[]): Promise<Count> {
  const places = paths.map((path) => (path.endsWith('.ts') ? path : `${path}/**/*.test.ts`));
  const { code, output } = await run([process.execPath, ...withClock, '--test', '--test-reporter=spec', ...places]);
  // Adds up summary lines such as "ℹ pass 12". A line that isn't there counts as 0.
  const sum = (...names: string[]) =>
    names.reduce((total, name) => total + Number(new RegExp(`^ℹ ${name} (\\d+)$`, 'm').exec(output)?.[1] ?? 0), 0);
  const hasTests = !!sum('tests');
  // If no test was found, the code is taken as 1, and `counted` makes that one failure. A mistyped
  // path thus can't pass for a success.
  const count = counted(hasTests ? code : 1, { passed: sum('pass'), failed: sum('fail', 'cancelled') });
  tell('Backend and tools', count, hasTests ? output : `There is no test in ${paths.join(' or ')}`);
  return count;
}

/**
 * The child writes straight to the terminal, so there is no output to hand to `tell`. With a
 * running app a single worker is used, because the journeys then share one backend.
 */
export const runJourneys = (args: string[]): Promise<Count> =>
  withReport(async (file) => {
    const env: NodeJS.ProcessEnv = { ...process.env, PLAYWRIGHT_JSON_OUTPUT_NAME: file };
    const journeys = start(
      program('playwright', 'test', '--reporter=list,json', ...(env['STARTED_APP'] ? ['--workers=1'] : []), ...args),
      {
        stdio: ['ignore', 'inherit', 'inherit'],
        env,
      },
    );
    // A child ended by a signal has no exit code and counts as 1.
    const code = await new Promise<number>((done) => journeys.once('close', (exitCode) => done(exitCode ?? 1)));
    const { stats } = readReport<{ stats: { expected: number; flaky: number; unexpected: number } }>(file);
    // Flaky tests failed at first and passed when repeated, so they count as passed.
    const passed = (stats?.expected ?? 0) + (stats?.flaky ?? 0);
    const count = counted(code, { passed, failed: stats?.unexpected ?? 0 });
    tell('Journeys', count, '');
    return count;
  });
