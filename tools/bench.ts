import { chromium, type Browser, type BrowserContext, type BrowserContextOptions, type Page } from '@playwright/test';
import { localSettings } from '../backend/local-settings.ts';
import { App } from '../e2e/support/app.ts';
import { Backend } from '../e2e/support/backend.ts';
import { startBackend } from '../e2e/support/servers.ts';
import { showsFirstScreen } from './bench/first-screen.ts';
import { measureJourneys } from './bench-journeys.ts';
import { measureMap, type MapTimes } from './bench-map.ts';
import { measureTimetables } from './bench-timetables.ts';
import { buildApp } from './build/app-build.ts';
import { serveApp } from './build/app-server.ts';
import { endAll } from './run/children.ts';
import { needChromium } from './run/chromium.ts';

const help = `Compares the app's first screen, a visitor's and that of somebody signed in on a slow line, with an empty page of the
same UI kit, and times the opening of a stop, the scrolling of 1,000 lines, the map and the search of a trip, on a browser
slowed down four times

  npm run bench`;

const rounds = 15;
const slowness = 4;
/** What an answer takes on the slow line. */
const answerMs = 300;
/** A watched browser reads a whole script again for the line of each error that it makes; a passenger's phone never does. */
const readLinesAtOnce = '--js-flags=--no-enable-lazy-source-positions';

interface Load {
  ms: number;
  bytes: number;
}

async function main(): Promise<void> {
  if (process.argv.length > 2) return console.log(help);
  const [executablePath, ostrel, empty] = await Promise.all([needChromium(), buildApp('ostrel'), buildApp('empty')]);
  const backend = await startBackend();
  const servers = await Promise.all([ostrel, empty].map((folder) => serveApp(folder, localSettings(backend.url))));
  const browser = await chromium.launch({ executablePath, args: ['--disable-background-networking', readLinesAtOnce] });

  const control = new Backend(backend.url);
  const [appUrl = '', emptyUrl = ''] = servers.map(({ url }) => url);
  const visitors = [
    await returningVisitor(browser, appUrl, control),
    await returningVisitor(browser, emptyUrl, control),
    await returningVisitor(browser, appUrl, control, 'complete', answerMs),
  ];
  const loads: Load[][] = visitors.map(() => []);
  for (let round = 0; round < rounds; round++) {
    for (const [index, load] of visitors.entries()) loads[index]?.push(await load());
  }
  tell(loads.map(median) as [Load, Load, Load]);
  await control.delay(0);
  const { stopMs, frameMs } = await measureTimetables(browser, appUrl, control, { ...phone, slowness });
  console.log(`\n  From the tap on a stop to its first departure: ${Math.round(stopMs)} ms`);
  console.log(`  Longest frame while 1,000 lines are scrolled: ${Math.round(frameMs)} ms (aim: 50)`);
  await browser.close();
  await tellMap(executablePath, servers[0]?.url ?? '', new Backend(backend.url));
  for (const server of servers) server.close();
  backend.stop();
}

const phone: BrowserContextOptions = { viewport: { width: 390, height: 844 }, locale: 'fr-FR' };

/** Opens the page once; what the device then keeps, but for the browser's cache, is there at every further load. */
async function returningVisitor(
  browser: Browser,
  url: string,
  backend: Backend,
  account?: string,
  delayMs = 0,
): Promise<() => Promise<Load>> {
  await backend.tokens({ access: 1 });
  const context = await browser.newContext(phone);
  const page = await context.newPage();
  const screen = await watchFirstScreen(context, page);
  await new App(page, backend, async () => url).open('/home', { account });
  await screen.ms;
  const storageState = await context.storageState({ indexedDB: true });
  await context.close();
  return async () => {
    await backend.delay(delayMs);
    return loadOnce(browser, `${url}/home`, { ...phone, storageState });
  };
}

async function loadOnce(browser: Browser, url: string, visitor: BrowserContextOptions): Promise<Load> {
  const context = await browser.newContext(visitor);
  const page = await context.newPage();
  const screen = await watchFirstScreen(context, page);
  const sizes: Promise<number>[] = [];
  page.on('requestfinished', (request) => {
    if (!['document', 'script', 'stylesheet'].includes(request.resourceType())) return;
    const size = request.sizes().then(({ responseBodySize }) => responseBodySize);
    sizes.push(size.catch(() => 0)); // what follows the first screen may end with the browser
  });
  await page.goto(url);
  const ms = await screen.ms;
  const bytes = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
  await context.close();
  return { ms, bytes };
}

/** By the browser's own means: what the test runner puts into a page to wait for something would be measured too. */
async function watchFirstScreen(context: BrowserContext, page: Page): Promise<{ ms: Promise<number> }> {
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  await session.send('Runtime.enable');
  await session.send('Runtime.addBinding', { name: 'tellFirstScreen' });
  await page.addInitScript(() => (console.log = () => undefined)); // each line is sent to whoever watches; a passenger's phone has nobody
  await page.addInitScript(showsFirstScreen, 'On va où');
  return { ms: new Promise((done) => session.once('Runtime.bindingCalled', ({ payload }) => done(Number(payload)))) };
}

const middle = (values: number[]): number => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;
const median = (loads: Load[]): Load => ({
  ms: middle(loads.map(({ ms }) => ms)),
  bytes: middle(loads.map(({ bytes }) => bytes)),
});

function tell([app, empty, signedIn]: [Load, Load, Load]): void {
  const row = (name: string, { ms, bytes }: Load) =>
    `  ${name.padEnd(40)}${`${Math.round(ms)} ms`.padStart(9)}${`${Math.round(bytes / 1000)} kB`.padStart(9)}`;
  console.log(`\n  First screen, median of ${rounds} loads; page, scripts and styles until then, gzipped\n`);
  console.log(row('the app', app));
  console.log(row(`signed in, ${answerMs} ms an answer`, signedIn));
  console.log(row('empty page', empty));
  console.log(`\n  Ratio of the times: ${(app.ms / empty.ms).toFixed(2)} (aim: 2.0, limit: 2.5)`);
}

/** Chromium draws maps by software here: only beside a bare one do their times say something. */
async function tellMap(executablePath: string, url: string, backend: Backend): Promise<void> {
  const args = ['--disable-background-networking', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'];
  const browser = await chromium.launch({ executablePath, args });
  const { app, bare } = await measureMap(browser, url, backend, { ...phone, slowness });
  const row = (what: string, ms: keyof MapTimes, aim: number) =>
    `  ${what}: ${Math.round(app[ms])} ms, on a bare map ${Math.round(bare[ms])} ms, ratio ${(app[ms] / bare[ms]).toFixed(2)} (aim: ${aim})`;
  console.log(`\n${row('From the tap on the map’s tab to the first stations', 'pointsMs', 1.5)}`);
  console.log(row('Longest frame while the map is dragged', 'frameMs', 1.2));
  const tripMs = await measureJourneys(browser, url, backend, { ...phone, slowness });
  console.log(`  From the tap on a recent trip to its first journey: ${Math.round(tripMs)} ms (aim: 1000)`);
  await browser.close();
}

main().catch((error: Error) => {
  console.error(error.message);
  return endAll(1);
});
