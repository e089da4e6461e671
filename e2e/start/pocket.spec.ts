/*
 * Checks that a page left open overnight shows the new day when the app comes back. For each entry
 * of LEFT_OPEN, a test opens the page, remembers the text that depends on the day, calls passNight
 * and expects another text.
 */
import { shiftClock } from '../../tools/run/clock.ts';
import type { Backend } from '../support/backend.ts';
import { expect, test, texts, type Locator, type Page } from '../support/test.ts';

const text = texts('fr');

/** Hides the app until eight the next morning. */
async function passNight(page: Page, backend: Backend): Promise<void> {
  const setHidden = (isHidden: boolean) =>
    page.evaluate((hidden) => {
      // An own property hides the read-only one that the document inherits. It must be
      // configurable, or the second call couldn't set it back to false.
      Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, isHidden);
  await setHidden(true);
  // Hour 32 runs over into the next day: at 21:15 on the 3rd this gives 8:00 on the 4th.
  const [now, morning] = await page.evaluate(() => [Date.now(), new Date().setHours(24 + 8, 0)] as const);
  // Both clocks move while the app is hidden, so whatever it loads on its return belongs to the
  // new day.
  await backend.clock(new Date(morning).toISOString());
  await page.evaluate(shiftClock, morning - now);
  await setHidden(false);
}

const press = (page: Page, key: string) =>
  page
    .getByRole('button', { name: text(key) })
    .first()
    .click();

/** Name of what is left open, its address, how it is opened, the part that depends on the day, and the text there. */
const LEFT_OPEN: [string, string, (page: Page) => Promise<void>, (page: Page) => Locator, RegExp][] = [
  [
    'the shop, with a ticket that was sold until last night',
    '/shop/buy/ydv2-ostrel:plume',
    (page) => page.getByLabel(text('quenvo.core.shop.buy.search')).fill('match'),
    (page) => page.locator('app-carding-shop').first(),
    /match/,
  ],
  [
    'the calendar of the planner',
    '/map-quenvo',
    async (page) => {
      await press(page, 'other.itineraryGo');
      await press(page, 'itinerary.leaveNow');
    },
    (page) => page.locator('app-itinerary-calendar ion-picker-column-option').nth(1),
    /\d/,
  ],
];

for (const [what, path, open, part, shown] of LEFT_OPEN) {
  test(`after a night in the background, this shows the new day: ${what}`, async ({ app, backend }) => {
    const page = await app.open(path, { account: 'complete' });
    await open(page);
    // innerText reads only once, so the part has to be filled first; otherwise its mere loading
    // would pass as a new day.
    await expect(part(page)).toHaveText(shown);
    const before = await part(page).innerText();
    await passNight(page, backend);
    await expect(part(page)).not.toHaveText(before);
  });
}
