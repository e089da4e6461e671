import type { Browser, BrowserContextOptions, Page } from '@playwright/test';
import { App } from '../e2e/support/app.ts';
import type { Backend } from '../e2e/support/backend.ts';

const LINES = 1000;
const PIXELS_PER_FRAME = 250;

export interface TimetableTimes {
  /** Time from the tap on a stop to its first departure. */
  stopMs: number;
  /** Longest frame while the list of all lines is scrolled from top to bottom. */
  frameMs: number;
}

/** Measures the opening of a stop and the scrolling of a long list of lines. */
export async function measureTimetables(
  browser: Browser,
  url: string,
  backend: Backend,
  { slowness, ...visitor }: BrowserContextOptions & { slowness: number },
): Promise<TimetableTimes> {
  await backend.reset();
  await backend.lines(LINES);
  const context = await browser.newContext(visitor);
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  const slowDown = (rate: number) => session.send('Emulation.setCPUThrottlingRate', { rate });
  const app = new App(page, backend, async () => url);

  await app.open('/schedules/Line');
  await loadAllLines(page);
  await slowDown(slowness);
  // The best of three rounds: other programs on this machine can only make it slower.
  const frameMs = Math.min(await scrollThrough(page), await scrollThrough(page), await scrollThrough(page));
  await slowDown(1);

  await app.go('/schedules/StopArea');
  await page.getByRole('link', { name: 'Arrêt' }).first().waitFor();
  await slowDown(slowness);
  const stopMs = await openStop(page);
  await context.close();
  return { stopMs, frameMs };
}

async function loadAllLines(page: Page): Promise<void> {
  const rows = page.locator('app-list-row');
  await rows.first().waitFor();
  while ((await rows.count()) < LINES) {
    await page
      .locator('app-load-more')
      .scrollIntoViewIfNeeded({ timeout: 1000 })
      .catch(() => undefined); // the last page is loaded, so the element is gone
  }
}

const scrollThrough = (page: Page): Promise<number> =>
  page.evaluate(async (pixels) => {
    const content = document.querySelector('app-schedules ion-content') as HTMLElement & {
      getScrollElement: () => Promise<HTMLElement>;
    };
    const scroller = await content.getScrollElement();
    scroller.scrollTop = 0;
    const end = scroller.scrollHeight - scroller.clientHeight;
    const frame = () => new Promise<number>((done) => requestAnimationFrame(done));
    await new Promise((done) => setTimeout(done, 1000));
    let longest = 0;
    let last = await frame();
    for (let top = 0; top < end; top += pixels) {
      scroller.scrollTop = top;
      const now = await frame();
      [longest, last] = [Math.max(longest, now - last), now];
    }
    return longest;
  }, PIXELS_PER_FRAME);

const openStop = (page: Page): Promise<number> =>
  page.evaluate(async () => {
    const start = performance.now();
    document.querySelector<HTMLElement>('app-list-row [role=link]')?.click();
    while (!document.querySelector('app-detail-stop app-passage-time')) await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
    return performance.now() - start;
  });
