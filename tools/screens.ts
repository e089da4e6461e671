/*
 * Photographs four screens of the app in a phone-sized browser window and joins them side by side
 * in docs/screens.webp. `main` starts the backend, the app and one browser, then lets each `Way`
 * lead a fresh page to its screen. The shots are kept in memory as data URLs, laid out on a last
 * page and captured once more.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium, type Page } from '@playwright/test';
import { standNear } from '../e2e/map/town-map.ts';
import { swipe } from '../e2e/shop/paying.ts';
import { App } from '../e2e/support/app.ts';
import { Backend } from '../e2e/support/backend.ts';
import { startApp, startBackend } from '../e2e/support/servers.ts';
import { texts } from '../e2e/support/texts.ts';
import { endAll } from './run/children.ts';
import { needChromium } from './run/chromium.ts';
import { ahead, shiftClock, withClock } from './run/clock.ts';
import { root } from './run/programs.ts';

/** Makes the screenshots at the top of the README: npm run screens */

const text = texts('fr');
const phone = { width: 390, height: 844 };
/**
 * Space in pixels around and between the screens.
 */
const GAP = 24;

/**
 * Leads a page to the state to be photographed, and resolves once the content that matters is
 * there.
 */
type Way = (page: Page, app: App) => Promise<unknown>;

const home: Way = async (page, app) => {
  await app.open('/home', { account: 'complete' });
  await page.locator('app-passage-time').first().waitFor();
};

/**
 * `nth` counts from 0, so this waits for the fourth passage time of the stop.
 */
const stop: Way = async (page, app) => {
  await app.open('/schedules/StopArea', { account: 'complete' });
  await page.getByRole('link', { name: 'Hôtel de Ville' }).click();
  await page.locator('app-detail-stop app-passage-time').nth(3).waitFor();
};

/**
 * The click on the text box gives it the focus, which `keyboard.type` needs. The way stops at the
 * list of results: the button for the steps is awaited, not clicked.
 */
const journey: Way = async (page, app) => {
  await app.open('/map-quenvo', { account: 'complete', stored: { TUTO_NOTIFICATIONS: true } });
  await page.getByRole('button', { name: text('other.itineraryGo') }).click();
  await page.getByRole('textbox', { name: text('itinerary.arrival') }).click();
  await page.keyboard.type('campus');
  await page
    .locator('app-address-search')
    .getByRole('button', { name: /Campus Sciences/ })
    .click();
  await page
    .getByRole('button', { name: text('itinerary.seeSteps') })
    .first()
    .waitFor();
};

const ticket: Way = async (page, app) => {
  await app.open('/shop/buy/ydv2-ostrel:plume;tab=wallet', { account: 'complete' });
  await page
    .getByRole('button', { name: /Centre > Val des Roses.*Valider/ })
    .first()
    .click();
  await swipe(page);
  await page.getByRole('img', { name: 'Code du titre' }).first().waitFor();
};

/**
 * The backend comes first, because the app's server needs its address.
 */
async function main(): Promise<void> {
  const backend = await startBackend(withClock);
  const server = await startApp('ostrel', backend.url);
  const args = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader'];
  const browser = await chromium.launch({ executablePath: await needChromium(), args });
  const control = new Backend(backend.url);

  const screens: string[] = [];
  for (const way of [home, stop, journey, ticket]) {
    await control.reset();
    const context = await browser.newContext({ viewport: phone, hasTouch: true, locale: 'fr-FR', timezoneId: 'Europe/Paris' });
    // Shifts the page's clock by the same amount as `withClock` shifts the backend's, so that both
    // agree on the time. It must be set before the way opens the app, since it only affects
    // documents loaded later.
    await context.addInitScript(shiftClock, ahead);
    const page = await context.newPage();
    await standNear(page, 'Hôtel de Ville');
    await way(page, new App(page, control, async () => server.url));
    await page.waitForTimeout(4000); // for pictures to load and the map to stop moving
    screens.push(`data:image/png;base64,${(await page.screenshot()).toString('base64')}`);
    await context.close();
  }

  // Four screens give 4 * (390 + 24) + 24 = 1680 by 844 + 48 = 892 pixels.
  const viewport = { width: screens.length * (phone.width + GAP) + GAP, height: phone.height + 2 * GAP };
  const page = await browser.newPage({ viewport });
  const style = `margin: ${GAP}px 0 0 ${GAP}px; border-radius: 32px; box-shadow: 0 0 0 1px #0003`;
  await page.setContent(
    `<body style="margin: 0; display: flex; align-items: start">${screens.map((source) => `<img src="${source}" style="${style}">`).join('')}`,
  );
  // Without this wait the capture could come before the images are decoded.
  await page.evaluate(() => Promise.all([...document.images].map((image) => image.decode())));
  const session = await page.context().newCDPSession(page);
  // Makes the page's default white background transparent, so that the gaps and the rounded
  // corners let the README's own background through.
  await session.send('Emulation.setDefaultBackgroundColorOverride', { color: { r: 0, g: 0, b: 0, a: 0 } });
  const { data } = await session.send('Page.captureScreenshot', { format: 'webp', quality: 60 });
  writeFileSync(join(root, 'docs/screens.webp'), Buffer.from(data, 'base64'));
  await browser.close();
  server.close();
  backend.stop();
}

// Both outcomes go through `endAll`, which ends the programs still running and then exits with the
// given code.
main().then(
  () => endAll(0),
  (error: unknown) => {
    console.error(error);
    return endAll(1);
  },
);
