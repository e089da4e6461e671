/*
 * Searches for journeys in the planner and checks that they outlast detours, failures and enlarged
 * letters. Every test sets a position with standNear before the app opens; searchEnd then fills in
 * one end of the journey, and an end left out is taken from that position. The button found by
 * stepsOf serves as the sign that journeys have arrived. Window sizes are set before opening, and
 * letters are enlarged only once there are journeys to look at.
 */
import { standNear, toShow } from '../map/town-map.ts';
import { test } from '../schedules/rush-hour.ts';
import { findByLetters } from '../support/passenger.ts';
import { enlargeLetters } from '../support/phone.ts';
import { expect, texts, type Locator, type Page } from '../support/test.ts';

const text = texts('fr');
/**
 * Colour by which toShow finds the line on the drawn map, where there is no text to look for.
 */
const LINE_C3 = '#D8246E';

/** Button to the steps of the first journey. */
const stepsOf = (page: Page) => page.getByRole('button', { name: text('itinerary.seeSteps') }).first();

/**
 * A click on the field opens a separate search, and choosing the place by its name there leads
 * back to the planner.
 */
async function searchEnd(page: Page, end: 'departure' | 'arrival', letters: string, name: string): Promise<void> {
  await page.getByRole('textbox', { name: text(`itinerary.${end}`) }).click();
  await (await findByLetters(page, letters, name)).click();
}

test.slow(); // maps are drawn without a graphics processor

test('a direct journey from here to a searched place is found, and is still there after a look at the news of its line', async ({
  openAtRushHour,
  page,
}) => {
  await standNear(page, 'Les Vignes');
  await openAtRushHour('/map-quenvo', { stored: { TUTO_NOTIFICATIONS: true } });
  await page.getByRole('button', { name: text('other.itineraryGo') }).click();
  await searchEnd(page, 'arrival', 'campus', 'Campus Sciences');
  await page.getByRole('button', { name: text('itinerary.options') }).click();
  // Chosen here, the option must still be in force after the detour to the news, which is why the
  // last line of the test looks for its text in the first journey.
  await page.getByRole('button', { name: text('itinerary.algorithmType.transfertText') }).click();
  await page.getByRole('button', { name: text('other.validate') }).click();
  await toShow(page, LINE_C3, 500);
  await stepsOf(page).click();
  await expect(page.locator('app-journey-sheet')).toContainText('Campus Sciences');
  await page.getByRole('link', { name: text('itinerary.alert.learnMore') }).click();
  await expect(page.getByText('Ligne C3 : jusqu’à 10 minutes de retard')).toBeVisible();
  await page.getByRole('link', { name: text('aria.header.goBack') }).click();
  // The journeys belong to the same search as before: arrival and option are kept, and nothing is
  // entered anew.
  await expect(page.getByRole('textbox', { name: text('itinerary.arrival') })).toHaveValue(/Campus Sciences/);
  await expect(stepsOf(page)).toBeVisible();
  await expect(page.locator('app-navitia-itinerary').first()).toContainText(text('itinerary.algorithmType.transfertText'));
});

test('a failed search for journeys can be repeated with one tap, and is later offered as a recent one', async ({
  app,
  backend,
  expectErrors,
  page,
}) => {
  expectErrors(/503/, /timed out/);
  await standNear(page, 'Hôtel de Ville');
  // Only one request for journeys fails, so the tap on retry further down gets through without any
  // change to the search.
  await backend.next({ name: 'journeysRequestNavitia', status: 503 });
  await app.open('/map-quenvo');
  await page.getByRole('button', { name: text('other.itineraryGo') }).click();
  // The departure is entered although the position is known, so that the recent search can be
  // recognized by the names of both ends.
  await searchEnd(page, 'departure', 'halles', 'Les Halles');
  // The letters lack capitals and the accent, and must still find "Le Vieux Chêne".
  await searchEnd(page, 'arrival', 'vieux chene', 'Le Vieux Chêne');
  await page.getByRole('button', { name: text('other.retry') }).click();
  await expect(stepsOf(page)).toBeVisible();
  // Leaving the search for another destination leads back to the journeys.
  await page.getByRole('textbox', { name: text('itinerary.arrival') }).click();
  await page.getByRole('button', { name: text('aria.header.goBack') }).click();
  await expect(stepsOf(page)).toBeVisible();
  // The first step back only left the search for a place. This second one leaves the journeys, and
  // the planner then offers the search just made.
  await page.getByRole('button', { name: text('aria.header.goBack') }).click();
  await page.getByRole('button', { name: /Les Halles.*Le Vieux Chêne/ }).click();
  await expect(stepsOf(page)).toBeVisible();
});

test('the search options of the planner can still be opened when the text is enlarged', async ({ app, page }) => {
  await standNear(page, 'Hôtel de Ville');
  await page.setViewportSize({ width: 360, height: 640 });
  await app.open('/map-quenvo');
  await page.getByRole('button', { name: text('other.itineraryGo') }).click();
  await searchEnd(page, 'arrival', 'campus', 'Campus Sciences');
  await expect(stepsOf(page)).toBeVisible();
  // Larger letters take more room in a window of 360 by 640, where the button for the options
  // could be pushed out of reach or covered.
  await enlargeLetters(page, 1.5);
  await page.getByRole('button', { name: text('itinerary.options') }).click();
  await expect(page.getByRole('dialog', { name: text('itinerary.optionsAlgorithmTitle') })).toBeVisible();
});

test('the steps of a journey can be read when the text is twice as large', async ({ app, page }) => {
  await standNear(page, 'Hôtel de Ville');
  await page.setViewportSize({ width: 360, height: 740 });
  await app.open('/map-quenvo');
  await page.getByRole('button', { name: text('other.itineraryGo') }).click();
  await searchEnd(page, 'arrival', 'campus', 'Campus Sciences');
  await stepsOf(page).click();
  const steps = page.locator('app-journey-sheet .body');
  // The pattern spans the whole text, so it finds the element with nothing but the time, such as
  // 17:05, and not a longer text that contains one.
  const time = steps
    .getByRole('listitem')
    .first()
    .getByText(/^\d\d:\d\d$/);
  await expect(time).toBeVisible();
  await enlargeLetters(page, 2);
  // boundingBox gives null for an element that isn't visible. The height is then undefined, which
  // fails both comparisons instead of slipping through the upper limit.
  const heightOf = async (part: Locator) => (await part.boundingBox())?.height;
  // Of 740 pixels in height, more than 250, about a third, must be left for the steps when the
  // other parts of the sheet grow too.
  expect(await heightOf(steps)).toBeGreaterThan(250);
  expect(await heightOf(time)).toBeLessThan(50); // the time fits on one line
});
