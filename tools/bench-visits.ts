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

/** On the home page, and on the empty one. */
const HOME = 'On va où';
const WELCOME = 'Bienvenue';
/** A phone at the edge of the network: 1.6 Mbit/s, and so many milliseconds for each round trip. */
const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };
/** A first tap comes within that time. */
const TAP_MS = 3000;

/** Opens the page once; what the device then keeps, but for the browser's cache, is there at every further load. */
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

/** How long somebody waits who opens the app for the first time, on a slow line; and on an empty page. */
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
    sizes.push(size.catch(() => 0)); // what follows the first screen may end with the browser
  });
  await page.goto(url);
  const ms = await screen.ms;
  const bytes = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
  await context.close();
  return { ms, bytes };
}

/** So long a tap may have to wait once the first screen stands. */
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

/** By the browser's own means: what the test runner puts into a page to wait for something would be measured too. */
async function watchFirstScreen(
  context: BrowserContext,
  page: Page,
  greeting: string,
): Promise<{ session: CDPSession; ms: Promise<number> }> {
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  await session.send('Runtime.enable');
  await session.send('Runtime.addBinding', { name: 'tellFirstScreen' });
  await page.addInitScript(() => (console.log = () => undefined)); // each line is sent to whoever watches; a passenger's phone has nobody
  await page.addInitScript(showsFirstScreen, greeting);
  return {
    session,
    ms: new Promise((done) => session.once('Runtime.bindingCalled', ({ payload }) => done(Number(payload)))),
  };
}
