/*
 * Provides a test function whose fixture opens the app at a fixed moment of a weekday rush hour,
 * and a helper that searches for a stop and opens it. Backend and browser are set to the same
 * moment before the app starts, so that departures and the page's clock agree.
 */
import { ahead, shiftClock } from '../../tools/run/clock.ts';
import type { Visit } from '../support/app.ts';
import { expect, test as journey, texts, type Page } from '../support/test.ts';

const text = texts('fr');
export const RUSH_HOUR = new Date('2026-03-18T17:42:10+01:00');

/** Journeys that start on a Wednesday at 17:42, both in the app and in the backend. */
export const test = journey.extend<{ openAtRushHour: (path: string, visit?: Visit) => Promise<Page> }>({
  openAtRushHour: async ({ app, backend, page }, use) => {
    await backend.clock(RUSH_HOUR.toISOString());
    // Runs before the page's own scripts, and again after a reload. The shift is the distance from
    // the real time to the rush hour, less the offset shared with the clock tool.
    await page.context().addInitScript(shiftClock, RUSH_HOUR.getTime() - Date.now() - ahead);
    await use((path, visit) => app.open(path, visit));
  },
});

export async function findStop(page: Page, letters: string, name: string): Promise<void> {
  await page.getByRole('textbox', { name: text('favourite.searchStop') }).click();
  await page.keyboard.type(letters);
  // Typed as real key presses into the field that the click has focused; Enter submits the search.
  await page.keyboard.press('Enter');
  await page.getByRole('link', { name }).click();
  await expect(page.getByRole('heading', { name, level: 1 })).toBeVisible();
}
