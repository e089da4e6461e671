/*
 * Sorts the arguments into unit tests, Node tests and journeys, runs the kinds asked for, or all
 * without arguments, and adds up their counts. Unit and Node tests run side by side, while the
 * journeys only get their browser and builds ready meanwhile and start after them.
 */
import { buildApp, editions } from './build/app-build.ts';
import { endAll } from './run/children.ts';
import { needChromium } from './run/chromium.ts';
import { runJourneys, runNodeTests, runUnitTests, type Count } from './run/runners.ts';

const help = `Runs all tests and ends with one line: N passed, N failed

  npm test                        unit tests, the backend's tests, and journeys in a browser
  npm test -- libs/core/shell     only the unit tests of a folder or file
  npm test -- backend/tickets     only the backend's
  npm test -- e2e/shell           only the journeys, also with flags of their runner: --headed, -g "words"
  npm test -- e2e/shell --started the same in the app of \`npm start\`, without a build; --started=4200,4300 for other ports.
                                  Journeys in the other edition, or that open the app without a connection, fail there
  TEST_CLOCK=2027-01-04T03:30+01:00 npm test
                                  at another moment than the Wednesday evening of all journeys and backend tests
  npm run unit:watch              the unit tests again after each change; --include libs/core/shell for some of them`;

const builds = [...editions, 'demo'];

async function main(): Promise<void> {
  const args = process.argv.slice(2);
  if (args.some((arg) => arg === '--help' || arg === '-h')) return console.log(help);
  const asked = (places: RegExp) => args.filter((arg) => places.test(arg));
  const unit = asked(/^(libs|src|editions)(\/|$)/);
  const node = asked(/^(backend|tools)(\/|$)/);
  const started = args.find((arg) => /^--started\b/.test(arg));
  // Whatever no other kind has claimed goes to the journeys, flags included: `e2e/shell --headed`
  // reaches their runner as it is.
  const journeys = args.filter((arg) => !unit.includes(arg) && !node.includes(arg) && arg !== started);
  // Has to come before the journeys start, because `runJourneys` reads the variable that this
  // sets.
  if (started) useStarted(started);
  const all = !args.length;

  const runs: Promise<Count>[] = [];
  if (all || unit.length) runs.push(runUnitTests(unit));
  if (all || node.length) runs.push(runNodeTests(all ? ['backend', 'tools'] : node));
  // The copy is essential. `push` adds the journeys' own promise to `runs`, and with the same
  // array they would wait for themselves forever.
  if (all || journeys.length) runs.push(prepareAndRunJourneys(journeys, [...runs]));

  const counts = await Promise.all(runs);
  const passed = counts.reduce((sum, count) => sum + count.passed, 0);
  const failed = counts.reduce((sum, count) => sum + count.failed, 0);
  console.log(`\n${passed} passed, ${failed} failed`);
  // A run in which nothing has passed is a failure too.
  process.exitCode = failed || !passed ? 1 : 0;
}

/** Uses an app that is already running. Journeys then run one after another, since they share its backend. */
function useStarted(option: string): void {
  // `--started` alone keeps both defaults, and `--started=4201` changes only the app's port.
  const [app = 4200, backend = 4300] = option.split('=')[1]?.split(',') ?? [];
  process.env['STARTED_APP'] = JSON.stringify({ app: `http://localhost:${app}`, backend: `http://localhost:${backend}` });
}

/**
 * Builds the app while the other tests run, then runs the journeys without them, since a browser needs the whole machine.
 * Journeys of a single folder build what they open themselves.
 */
async function prepareAndRunJourneys(args: string[], others: Promise<Count>[]): Promise<Count> {
  try {
    const [chromium] = await Promise.all([needChromium(), ...(args.length ? [] : builds.map(buildApp))]);
    // `findChromium` looks here first, and the journeys' process inherits the variable.
    process.env['CHROME_BIN'] = chromium;
  } catch (error) {
    // A failed build or installation becomes one failed journey instead of an exception, so that
    // the results of the other tests are still added up.
    console.log(`✘ Journeys: ${(error as Error).message}`);
    return { passed: 0, failed: 1 };
  }
  await Promise.all(others);
  return runJourneys(args);
}

main().catch((error: unknown) => {
  console.error(error);
  return endAll(1);
});
