import { defineConfig } from '@playwright/test';
import { findChromium } from './tools/run/chromium.ts';

/**
 * Runs the journeys on a phone in France. Only addresses of this machine can be reached, so that no journey depends on others.
 */
export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  workers: process.env['CI'] ? '75%' : '50%',
  // A second try on CI, where the machine may stall for a moment. The report names the journeys that needed it.
  retries: process.env['CI'] ? 1 : 0,
  timeout: 60_000, // enough for a busy machine
  expect: { timeout: 10_000 },
  use: {
    locale: 'fr-FR',
    timezoneId: 'Europe/Paris',
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    serviceWorkers: 'block',
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--disable-background-networking',
        '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost, EXCLUDE 127.0.0.1',
        '--use-angle=swiftshader',
        '--enable-unsafe-swiftshader',
        // Software rendering is only used for maps, which need WebGL. Everything else is drawn without it, ten times as fast.
        '--disable-gpu-rasterization',
        '--disable-gpu-compositing',
      ],
    },
  },
});
