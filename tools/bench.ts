/*
 * Builds the app and an empty page, serves both against one backend, and prints how fast they are
 * in a throttled Chromium. A first browser without 3D measures first screens, taps and timetables;
 * it is closed before a second one, which draws by software, measures the map and the trip search.
 * The measurements share the backend and its delay setting, so they run one after another. The
 * aims are only printed: missing one doesn't fail the run.
 */
import { chromium, type Browser } from '@playwright/test';
import { localSettings } from '../backend/local-settings.ts';
import { Backend } from '../e2e/support/backend.ts';
import { startBackend } from '../e2e/support/servers.ts';
import { measureJourneys } from './bench-journeys.ts';
import { measureMap, type MapTimes } from './bench-map.ts';
import { measureTimetables } from './bench-timetables.ts';
import { firstVisit, loadOnce, longestTask, phone, returningVisitor, slowness, type Load } from './bench-visits.ts';
import { buildApp } from './build/app-build.ts';
import { serveApp } from './build/app-server.ts';
import { endAll } from './run/children.ts';
import { needChromium } from './run/chromium.ts';

const help = `Compares the app's first screen, a visitor's, that of somebody signed in on a slow line and that of somebody new, with an
empty page of the same UI kit, and times the first tap, the opening of a stop, the scrolling of 1,000 lines, the map and the
search of a trip, on a browser slowed down four times

  npm run bench`;

const rounds = 15;
const fewRounds = 7;
/** Duration of an answer of the backend on the slow connection. */
const answerMs = 300;
/**
 * Makes the browser note line numbers when it first reads a script. Otherwise, while Playwright watches it, it reads the whole
 * script again at each error to find the line.
 */
const readLinesAtOnce = '--js-flags=--no-enable-lazy-source-positions';
/**
 * No maps in this browser: here they are drawn by software, which takes longer than on any phone. They are measured separately.
 */
const noMaps = '--disable-3d-apis';

async function main(): Promise<void> {
  // The first two entries are the Node program and this script, so any argument at all prints the
  // help and measures nothing.
  if (process.argv.length > 2) return console.log(help);
  const [executablePath, ostrel, empty] = await Promise.all([needChromium(), buildApp('ostrel'), buildApp('empty')]);
  const backend = await startBackend();
  // The backend has to run first, because its address goes into the settings of both servers.
  // Promise.all keeps the order, so the app's server stays at index 0 and the empty page's at 1.
  const servers = await Promise.all([ostrel, empty].map((folder) => serveApp(folder, localSettings(backend.url))));
  const browser = await chromium.launch({ executablePath, args: ['--disable-background-networking', readLinesAtOnce, noMaps] });

  const control = new Backend(backend.url);
  const [appUrl = '', emptyUrl = ''] = servers.map(({ url }) => url);
  await tellFirstScreens(browser, appUrl, emptyUrl, control);
  const { stopMs, frameMs } = await measureTimetables(browser, appUrl, control, { ...phone, slowness });
  console.log(`\n  From the tap on a stop to its first departure: ${Math.round(stopMs)} ms`);
  console.log(`  Longest frame while 1,000 lines are scrolled: ${Math.round(frameMs)} ms (aim: 50)`);
  await browser.close();
  await tellMap(executablePath, servers[0]?.url ?? '', new Backend(backend.url));
  for (const server of servers) server.close();
  backend.stop();
}

/**
 * Sorts the given array in place, so pass one whose order no longer matters. Of 15 values it takes
 * index 7, the eighth smallest; of an even number, the upper of the two in the middle; of none,
 * NaN.
 */
const middle = (values: number[]): number => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

/**
 * Measures the visits in turn, so that other programs on this machine slow down all of them alike. Prints and returns the median
 * times.
 */
async function loadInTurn(times: number, visits: Record<string, () => Promise<Load>>): Promise<Record<string, number>> {
  const loads = Object.entries(visits).map(([name, load]) => ({ name, load, all: [] as Load[] }));
  // Each load is awaited before the next starts, so visits never compete with each other for the
  // processor.
  for (let round = 0; round < times; round++) for (const { load, all } of loads) all.push(await load());
  return Object.fromEntries(
    loads.map(({ name, all }) => {
      // Time and size get separate medians, which may come from different loads. The unrounded
      // time is returned, so ratios don't suffer from the rounding in the printed row.
      const ms = middle(all.map((one) => one.ms));
      const size = Math.round(middle(all.map(({ bytes }) => bytes)) / 1000);
      console.log(`  ${name.padEnd(40)}${`${Math.round(ms)} ms`.padStart(9)}${`${size} kB`.padStart(9)}`);
      return [name, ms];
    }),
  );
}

async function tellFirstScreens(browser: Browser, appUrl: string, emptyUrl: string, backend: Backend): Promise<void> {
  const [app, empty, own] = [
    await returningVisitor(browser, appUrl, backend),
    await returningVisitor(browser, emptyUrl, backend),
    await returningVisitor(browser, appUrl, backend, 'complete'),
  ];
  const home = `${appUrl}/home`;
  // A name missing from the results gives NaN instead of an error. Medians of 840 ms and 400 ms
  // print as 2.10.
  const tellRatio = (app = NaN, empty = NaN, aims = '') =>
    console.log(`  Ratio of the times: ${(app / empty).toFixed(2)} (${aims})`);

  console.log(`\n  First screen, median of ${rounds} loads; page, scripts and styles until then, gzipped\n`);
  const screens = await loadInTurn(rounds, {
    'the app': async () => backend.delay(0).then(() => loadOnce(browser, home, app)),
    // The backend keeps its delay between calls and the visits alternate, so both visits to the
    // app set their own delay before they load.
    [`signed in, ${answerMs} ms an answer`]: async () => backend.delay(answerMs).then(() => loadOnce(browser, home, own)),
    'empty page': () => loadOnce(browser, emptyUrl, empty),
  });
  tellRatio(screens['the app'], screens['empty page'], 'aim: 2.0, limit: 2.5');

  const waits: number[] = [];
  // The delay last set in the rounds above was the one for the signed-in visitor, so these loads
  // run with slow answers too. It must not be reset before this loop ends.
  for (let round = 0; round < fewRounds; round++) waits.push(await longestTask(browser, home, own));
  console.log(`  Longest wait of a tap in the next three seconds: ${Math.round(middle(waits))} ms (aim: 100)`);
  await backend.delay(0);

  console.log(`\n  The first visit of all, on a line of 1.6 Mbit/s with 150 ms a round trip\n`);
  const welcomes = await loadInTurn(fewRounds, {
    'the welcome': () => firstVisit(browser, appUrl),
    'empty page': () => firstVisit(browser, emptyUrl, true),
  });
  tellRatio(welcomes['the welcome'], welcomes['empty page'], 'aim: 2.4');
}

/** Prints the times of the map. Chromium draws maps by software here, so only the ratio to a bare map is of use. */
async function tellMap(executablePath: string, url: string, backend: Backend): Promise<void> {
  const args = ['--disable-background-networking', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'];
  const browser = await chromium.launch({ executablePath, args });
  const { app, bare } = await measureMap(browser, url, backend, { ...phone, slowness });
  // Takes the same field from both results, so one row always compares like with like: 300 ms
  // against 200 ms gives a ratio of 1.50.
  const row = (what: string, ms: keyof MapTimes, aim: number) =>
    `  ${what}: ${Math.round(app[ms])} ms, on a bare map ${Math.round(bare[ms])} ms, ratio ${(app[ms] / bare[ms]).toFixed(2)} (aim: ${aim})`;
  console.log(`\n${row('From the tap on the map’s tab to the first stations', 'pointsMs', 1.5)}`);
  console.log(row('Longest frame while the map is dragged', 'frameMs', 1.2));
  const tripMs = await measureJourneys(browser, url, backend, { ...phone, slowness });
  console.log(`  From the tap on a recent trip to its first journey: ${Math.round(tripMs)} ms (aim: 1000)`);
  await browser.close();
}

// main closes its browsers, servers and backend only when it gets through. A rejection from any
// step comes here instead, where just the message is printed, without the stack, and endAll gets
// 1.
main().catch((error: Error) => {
  console.error(error.message);
  return endAll(1);
});
