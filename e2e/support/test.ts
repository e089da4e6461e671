import { test as base, expect, type Page } from '@playwright/test';
import { ahead, shiftClock, withClock } from '../../tools/run/clock.ts';
import { App } from './app.ts';
import { Backend } from './backend.ts';
import { setSafeAreas } from './phone.ts';
import { startApp, startBackend, type BuildName } from './servers.ts';
import { texts } from './texts.ts';

export { expect, texts, type Page };
export type { Locator } from '@playwright/test';

interface Fixtures {
  app: App;
  /** Controls the backend, which is reset before each journey. */
  backend: Backend;
  /** Opens the home page with a signed-in account: signInAs('in-debt'). */
  signInAs: (account: string) => Promise<Page>;
  /** Allows errors in the browser's console. All others make the journey fail. */
  expectErrors: (...patterns: RegExp[]) => void;
}

interface WorkerFixtures {
  backendUrl: string;
  urlOf: (build: BuildName) => Promise<string>;
}

/** Addresses of an app that is already running, if the tests are to use it. */
const started = process.env['STARTED_APP'] && (JSON.parse(process.env['STARTED_APP']) as { app: string; backend: string });

/** Extends the journey's time limit by the time of a build, which the first journey of an edition may have to wait for. */
async function withoutHaste<T>(build: Promise<T>): Promise<T> {
  const journey = base.info();
  const { timeout } = journey;
  const start = Date.now();
  journey.setTimeout(timeout + 600_000);
  const built = await build;
  journey.setTimeout(timeout + Date.now() - start);
  return built;
}

/**
 * A journey through the app in a browser. Use `click`, also for phones: of two quick taps at the same place the app may ignore
 * the second one (`device/stray-taps.ts`), and a journey is quicker than any passenger. Without `test.use({ permissions:
 * ['geolocation'], geolocation })` the phone has no position.
 */
export const test = base.extend<Fixtures & { errors: { found: string[]; expected: RegExp[] } }, WorkerFixtures>({
  backendUrl: [
    async ({}, use) => {
      if (started) return use(started.backend);
      const { url, stop } = await startBackend(withClock);
      await use(url);
      stop();
    },
    { scope: 'worker' },
  ],
  urlOf: [
    async ({ backendUrl }, use) => {
      const servers = new Map<BuildName, ReturnType<typeof startApp>>();
      await use(async (build) => {
        if (started) return started.app;
        const server = servers.get(build) ?? withoutHaste(startApp(build, backendUrl));
        servers.set(build, server);
        return (await server).url;
      });
      for (const server of servers.values()) (await server).close();
    },
    { scope: 'worker' },
  ],
  backend: async ({ backendUrl }, use) => {
    const backend = new Backend(backendUrl);
    await backend.reset();
    await use(backend);
  },
  page: async ({ page }, use) => {
    await setSafeAreas(page, 47, 34);
    await page.context().addInitScript(shiftClock, ahead);
    await use(page);
  },
  app: async ({ page, backend, urlOf }, use) => use(new App(page, backend, urlOf)),
  signInAs: async ({ app }, use) => use((account) => app.open('/home', { account })),
  errors: [
    async ({ page, backendUrl }, use) => {
      const errors = { found: [] as string[], expected: [] as RegExp[] };
      page.on('pageerror', (error) => errors.found.push(String(error.stack || error)));
      page.on('console', (message) => {
        const { url } = message.location();
        // Ignores errors that the backend answers. Each journey checks itself what the app does with them.
        if (message.type() !== 'error' || (url.startsWith(backendUrl) && /^Failed to load/.test(message.text()))) return;
        if (url.endsWith('/favicon.ico')) return; // the browser asks for it when a picture is opened by itself
        // DOMPurify parses texts with an onclick before it removes that. The browser then logs that the policy forbids it.
        if (/inline event handler/.test(message.text())) return;
        errors.found.push(`${message.text()} (${url})`);
      });
      await use(errors);
      const unexpected = errors.found.filter((text) => !errors.expected.some((pattern) => pattern.test(text)));
      expect(unexpected, 'errors in the browser').toEqual([]);
    },
    { auto: true },
  ],
  expectErrors: async ({ errors }, use) => use((...patterns) => void errors.expected.push(...patterns)),
});
