import { defineConfig } from '@playwright/test';
import { findChromium } from './tools/run/chromium.ts';

/** A phone in France. External addresses don't exist, so that no journey leans on them. */
export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  workers: process.env['CI'] ? '75%' : '50%',
  // A machine that stalls for a moment must not hold back a sound change; the report still names the journey.
  retries: process.env['CI'] ? 1 : 0,
  timeout: 60_000, // also on a busy machine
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
        // Only maps need a graphics processor, and here one of software: the rest is drawn ten times cheaper without.
        '--disable-gpu-rasterization',
        '--disable-gpu-compositing',
      ],
    },
  },
});
