/*
 * Types one trip into the app's search, then repeatedly goes back and taps the button that offers
 * the same trip again, timing how long the first journey takes to appear. One page and its
 * protocol session serve the whole run, so later rounds build on what earlier ones left in the
 * app. The caller gets the fastest round.
 */
import type { Browser, BrowserContextOptions } from '@playwright/test';
import { standNear } from '../e2e/map/town-map.ts';
import { App } from '../e2e/support/app.ts';
import type { Backend } from '../e2e/support/backend.ts';
import { texts } from '../e2e/support/texts.ts';

const text = texts('fr');
const ROUNDS = 5;
/** Time that the map takes to draw after a journey is closed. */
const CALM_MS = 2500;
/**
 * The keys complete the text keys itinerary.departure and itinerary.arrival, and their order
 * decides both the order of typing and the pattern that finds the trip's button.
 */
const TRIP = { departure: 'Les Halles', arrival: 'Le Vieux Chêne' };

/**
 * Measures the time from the tap on a recent trip to its first journey on the map, in milliseconds. The best of several rounds.
 */
export async function measureJourneys(
  browser: Browser,
  url: string,
  backend: Backend,
  { slowness, ...visitor }: BrowserContextOptions & { slowness: number },
): Promise<number> {
  await backend.reset();
  const context = await browser.newContext({ ...visitor, hasTouch: true });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await standNear(page, 'Hôtel de Ville');
  await new App(page, backend, async () => url).open('/map-quenvo');
  await page.getByRole('button', { name: text('other.itineraryGo') }).click();
  for (const [end, name] of Object.entries(TRIP)) {
    await page.getByRole('textbox', { name: text(`itinerary.${end}`) }).click();
    await page.keyboard.type(name);
    await page
      .locator('app-address-search')
      .getByRole('button', { name: `Arrêt ${name}` })
      .click();
  }
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    await page
      .getByRole('button', { name: text('itinerary.seeSteps') })
      .first()
      .waitFor();
    await page.getByRole('button', { name: text('aria.header.goBack') }).click();
    const trip = page.getByRole('button', { name: new RegExp(Object.values(TRIP).join('.*')) });
    await trip.waitFor();
    await page.waitForTimeout(CALM_MS);
    // Slowed only around the timed tap, so that going back and the calm wait run at full speed.
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowness });
    times.push(
      await trip.evaluate(async (button) => {
        const start = performance.now();
        (button as HTMLElement).click();
        // Looks once per frame. The further frame afterwards lets the found journey be painted
        // before the clock is read.
        while (!document.querySelector('app-navitia-itinerary')) await new Promise(requestAnimationFrame);
        await new Promise(requestAnimationFrame);
        return performance.now() - start;
      }),
    );
    await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  }
  await context.close();
  return Math.min(...times);
}
