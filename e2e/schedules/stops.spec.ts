/*
 * Tests the lists of stops and lines and the departures of a stop, from the search to the return
 * to the list. They cover what must be kept or reset on the way, favourites while the backend is
 * slow, a change of network, and departures while the backend is down. Most tests open the app at
 * the shared rush hour and reach a stop through the shared search helper. Where a state lasts
 * briefly, the backend's answer is held back so that the state can be checked.
 */
import { openMenu, planButton, signIn } from '../support/passenger.ts';
import { expect, texts, type Page } from '../support/test.ts';
import { findStop, RUSH_HOUR, test } from './rush-hour.ts';

const text = texts('fr');
const STOPS = '/schedules/StopArea';

/**
 * Departures count here only if they can be opened, which is what their link role says.
 */
const next = (page: Page) => page.locator('app-carding-one-passage[role=link]');

test('the search for a stop leads to its next departures, and on to those of the next day', async ({ openAtRushHour }) => {
  const page = await openAtRushHour(STOPS);
  await findStop(page, 'hot', 'Hôtel de Ville');
  await expect(next(page)).toHaveCount(3);
  // A single digit: at rush hour the next departure is less than ten minutes away.
  await expect(next(page).first()).toHaveAccessibleName(/^Ligne \w+ en direction de .+ dans \d min$/);

  const line = page.getByRole('group', { name: 'Ligne A - Ligne A' });
  await line.getByRole('button', { name: text('detailStop.showNextPassage') }).click();
  const sheet = page.locator('app-more-detail-stop');
  await expect(sheet.getByRole('tab')).toHaveCount(2);
  const passages = sheet.getByRole('button', { name: new RegExp(`^${text('aria.stop.passageAt')}`) });
  // Counted before scrolling; reaching the last departure must load more.
  const first = await passages.count();
  await passages.last().scrollIntoViewIfNeeded();
  await expect.poll(() => passages.count()).toBeGreaterThan(first);
  // Each try scrolls to the departure that is last by then, which loads further ones, until the
  // heading of the next day appears. The short timeout makes a try give up quickly so that the
  // next can scroll again.
  await expect(async () => {
    await passages.last().scrollIntoViewIfNeeded();
    await expect(sheet.getByRole('heading', { name: text('detailStop.tomorrow') })).toHaveCount(1, { timeout: 500 });
  }).toPass();
});

test('the menu entry for lines shows the lines, also if the page shows the stops', async ({ openAtRushHour }) => {
  const page = await openAtRushHour('/schedules/Line');
  const tab = (key: string) => page.getByRole('tab', { name: text(key) });
  // Changes to the stops within the page of the lines, so the menu entry below leads to a page
  // that is already open and still has to change its tab.
  await tab('schedule.stops').click();
  await expect(page.getByRole('link', { name: 'Aérodrome' })).toBeVisible();
  const { entry } = await openMenu(page);
  await entry('schedule.lines').click();
  await expect(tab('schedule.lines')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('button', { name: `${text('other.line')} A - Ligne A`, exact: true })).toBeVisible();
});

test('the list of stops keeps its search after going back, and resets it when opened by the menu', async ({ openAtRushHour }) => {
  const page = await openAtRushHour(STOPS, { account: 'watched' });
  const search = page.getByRole('textbox', { name: text('favourite.searchStop') });
  // A filter by mode, which must be kept and reset together with the search text.
  const tram = page.getByRole('group').getByRole('button', { name: 'tramway' });
  const stop = page.getByRole('heading', { name: 'Hôtel de Ville', level: 1 });
  const goBack = () => page.getByLabel(text('aria.header.goBack')).last().click();
  await tram.click();
  await findStop(page, 'hot', 'Hôtel de Ville');
  // A tutorial opens before the settings, the first time.
  await (await openMenu(page)).entry('account.notifications.settings.title').click();
  await page.getByRole('button', { name: text('aria.swiper.next'), exact: true }).click();
  await page.getByRole('button', { name: text('quenvo.core.mobility.tuto.ok'), exact: true }).click();
  await expect(page).toHaveURL(/notifications-settings$/);
  // Back from the settings must reach the stop and skip the tutorial that was shown in between.
  await goBack();
  await expect(stop).toBeVisible();
  // Goes one page deeper, so that the return to the list is also tested from a line.
  await next(page).first().click();
  await expect(page.getByRole('heading', { name: /^Ligne/, level: 1 })).toBeVisible();
  // The phone's back button does the same as the arrow in the header.
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await expect(stop).toBeVisible();
  await goBack();
  // Text and filter are both still there after several pages in between.
  await expect(search).toHaveValue('hot');
  await expect(tram).toHaveAttribute('aria-pressed', 'true');
  // The menu opens the list afresh, unlike the way back, so both are empty again.
  await (await openMenu(page)).entry('schedule.stops').click();
  await expect(search).toHaveValue('');
  await expect(tram).toHaveAttribute('aria-pressed', 'false');
});

test('the list of lines shows those of the new network after a change of network', async ({ app }) => {
  const page = await app.open('/schedules/Line', { edition: 'full' });
  const footer = (key: string) => page.getByRole('navigation').getByText(text(key), { exact: true });
  // Lines of the first network must have been shown, or the empty list at the end would prove
  // little.
  await expect(page.getByText('Ligne C3', { exact: true })).toBeVisible();
  await footer('footer.home').click();
  await page.getByRole('button', { name: 'Ostrel' }).click();
  await page.locator('app-network-picker').getByRole('textbox').fill('corsanne');
  await page.locator('app-network-picker').getByRole('button', { name: 'Corsanne' }).click();
  const terms = page.locator('app-agreements-client');
  // Waits for the first box, because all() takes what is there at that moment and would return an
  // empty list too early.
  await terms.getByRole('checkbox').first().waitFor();
  // The number of terms isn't fixed here, so whatever boxes are shown get ticked.
  for (const box of await terms.getByRole('checkbox').all()) await box.click();
  await terms.getByRole('button', { name: text('quenvo.core.agreements.button') }).click();
  // The new network is ready once the home page shows this button; changing the page earlier could
  // interrupt the switch.
  await expect(planButton(page)).toBeVisible();
  await footer('other.schedule').click();
  await expect(page.getByText(text('schedule.noLines'))).toBeVisible();
});

test('a favourite stop comes first, and is greyed out until its removal is confirmed', async ({ openAtRushHour, backend }) => {
  const page = await openAtRushHour(STOPS, { account: 'watched' });
  await findStop(page, 'aer', 'Aérodrome');
  await page.getByRole('button', { name: text('aria.list.addFavorite'), exact: true }).click();
  await expect(page.getByRole('button', { name: text('aria.list.removeFavorite'), exact: true })).toBeVisible();
  await page
    .getByRole('button', { name: text('aria.header.goBack') })
    .last()
    .click();

  const kept = page.locator('app-selected').getByRole('listitem');
  await expect(kept).toHaveText(['Aérodrome']);
  // Held before the click, so that the state between the press and the backend's answer lasts long
  // enough to be seen.
  await backend.hold('DeleteBookmark');
  await kept.getByRole('button', { name: text('aria.list.removeFavorite') }).click();
  // Still in the list, but marked as leaving; it disappears after the answer is let go.
  await expect(kept).toHaveClass(/is-leaving/);
  await backend.letGo();
  await expect(kept).toHaveCount(0);
  await expect(page.getByText(text('schedule.favoriteStopTextNo'))).toBeVisible();
});

test('the list of lines keeps room for the favourites while these are loading', async ({ openAtRushHour, backend }) => {
  const page = await openAtRushHour('/schedules/Line', { account: 'complete' });
  const rows = page.locator('app-selected .row');
  // Compared one by one in this order, so /1/ stands for the third row although it would also
  // match "10" or "12".
  await expect(rows).toHaveText([/A/, /C3/, /1/, /10/, /12/, /30/, /47/]);
  // Must be held before the reload, or the favourites could arrive before the placeholders are
  // counted.
  await backend.hold('Favorites');
  await page.reload();
  // Seven placeholders for the seven rows above: their number is known before the answer arrives,
  // so the list below doesn't jump.
  await expect(page.locator('app-selected .loading')).toHaveCount(7);
});

test('a visitor who adds a favourite stop is asked to sign in, and then sees that it is a favourite already', async ({
  openAtRushHour,
}) => {
  const page = await openAtRushHour(STOPS);
  await findStop(page, 'aer', 'Aérodrome');
  // The press leads to the sign-in. This account already has the stop as a favourite, so the star
  // must end up offering to remove it, and the press from before must not take it away.
  await page.getByRole('button', { name: text('aria.list.addFavorite'), exact: true }).click();
  await signIn(page, 'complete');
  await expect(page.getByRole('button', { name: text('aria.list.removeFavorite'), exact: true })).toBeVisible();
});

test('the departures of a stop stay on screen while the backend is down, and are loaded again afterwards', async ({
  openAtRushHour,
  page,
  backend,
  expectErrors,
}) => {
  // Installed before the app opens, so that the refresh of the departures can be triggered below
  // without a real wait.
  await page.clock.install({ time: RUSH_HOUR });
  await openAtRushHour(STOPS);
  await findStop(page, 'hot', 'Hôtel de Ville');
  await expect(next(page)).toHaveCount(3);
  expectErrors(/Http failure response/);
  await backend.down();
  // Long enough for the page to ask for the departures again, which now fails. The start at
  // 17:42:10 leaves the clock within the same minute.
  await page.clock.runFor(31_000);
  await expect(page.getByText(text('schedule.loadedAt', { time: '17:42' }))).toBeVisible();
  // The old departures remain, together with the time at which they were loaded.
  await expect(next(page)).toHaveCount(3);

  // After a reload there are no earlier departures to fall back on, so the page shows the error
  // instead.
  await page.reload();
  await expect(page.getByRole('heading', { name: text('schedule.notLoaded') })).toBeVisible();
  await backend.down(false);
  // The button may be gone: the page also asks again by itself.
  const retry = page.getByRole('button', { name: text('other.retry') });
  // A failed click is ignored, as the page may have recovered first. The departures below are the
  // actual check.
  await retry.click({ timeout: 5000 }).catch(() => undefined);
  await expect(next(page)).toHaveCount(3);
});
