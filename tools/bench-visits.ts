import type { Browser, BrowserContext, BrowserContextOptions, CDPSession, Page } from '@playwright/test';
import { App } from '../e2e/support/app.ts';
import type { Backend } from '../e2e/support/backend.ts';
import { showsFirstScreen } from './bench/first-screen.ts';

export interface Load {
  ms: number;
  bytes: number;
}

export const slowness = 4;
export const phone: BrowserContextOptions = { viewport: { width: 390, height: 844 }, locale: 'fr-FR' };

/** Text on the home page and on the empty page, by which the first screen is recognised. */
const HOME = 'On va où';
const WELCOME = 'Bienvenue';
/** A slow mobile connection: 1.6 Mbit/s down, and 150 ms for each round trip. */
const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };
/** Time after the first screen in which a passenger may tap for the first time. */
const TAP_MS = 3000;

/** Opens the page once and returns what the browser has stored, except for its cache. Further visits start with it. */
export async function returningVisitor(
  browser: Browser,
  url: string,
  backend: Backend,
  account?: string,
): Promise<BrowserContextOptions> {
  await backend.tokens({ access: 1 });
  const context = await browser.newContext(phone);
  const page = await context.newPage();
  const screen = await watchFirstScreen(context, page, HOME);
  await new App(page, backend, async () => url).open('/home', { account });
  await screen.ms;
  const storageState = await context.storageState({ indexedDB: true });
  await context.close();
  return { ...phone, storageState };
}

/** Measures a first visit on a slow connection: of the app, or of the empty page to compare with. */
export const firstVisit = (browser: Browser, url: string, isEmpty = false): Promise<Load> =>
  loadOnce(browser, url, phone, isEmpty ? HOME : WELCOME, (session) =>
    session.send('Network.emulateNetworkConditions', SLOW_LINE),
  );

export async function loadOnce(
  browser: Browser,
  url: string,
  visitor: BrowserContextOptions,
  greeting = HOME,
  prepare?: (session: CDPSession) => Promise<unknown>,
): Promise<Load> {
  const context = await browser.newContext(visitor);
  const page = await context.newPage();
  const screen = await watchFirstScreen(context, page, greeting);
  await prepare?.(screen.session);
  const sizes: Promise<number>[] = [];
  page.on('requestfinished', (request) => {
    if (!['document', 'script', 'stylesheet'].includes(request.resourceType())) return;
    const size = request.sizes().then(({ responseBodySize }) => responseBodySize);
    sizes.push(size.catch(() => 0)); // the browser may close before a late file has arrived
  });
  await page.goto(url);
  const ms = await screen.ms;
  const bytes = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
  await context.close();
  return { ms, bytes };
}

/** Longest time for which the page can't react to a tap after its first screen, in milliseconds. */
export async function longestTask(browser: Browser, url: string, visitor: BrowserContextOptions): Promise<number> {
  const context = await browser.newContext(visitor);
  const page = await context.newPage();
  const screen = await watchFirstScreen(context, page, HOME);
  await page.addInitScript(() => {
    const tasks: PerformanceEntry[] = [];
    new PerformanceObserver((list) => tasks.push(...list.getEntries())).observe({ type: 'longtask' });
    Object.assign(window, { tasks });
  });
  await page.goto(url);
  const start = await screen.ms;
  await new Promise((done) => setTimeout(done, TAP_MS));
  const tasks = await page.evaluate(() =>
    (window as unknown as { tasks: PerformanceEntry[] }).tasks.map(({ startTime, duration }) => ({ startTime, duration })),
  );
  await context.close();
  return Math.max(0, ...tasks.filter(({ startTime }) => startTime > start).map(({ duration }) => duration));
}

/**
 * Tells when the first screen is painted. Uses the browser's own protocol: what the test runner puts into a page to wait for an
 * element would be measured too.
 */
async function watchFirstScreen(
  context: BrowserContext,
  page: Page,
  greeting: string,
): Promise<{ session: CDPSession; ms: Promise<number> }> {
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  await session.send('Runtime.enable');
  await session.send('Runtime.addBinding', { name: 'tellFirstScreen' });
  // Each logged line would be sent to this program, which takes time that a passenger's phone doesn't spend.
  await page.addInitScript(() => (console.log = () => undefined));
  await page.addInitScript(showsFirstScreen, greeting);
  return {
    session,
    ms: new Promise((done) => session.once('Runtime.bindingCalled', ({ payload }) => done(Number(payload)))),
  };
}
