/*
 * Checks the stops, departures and favourites on the home page, from the first permission to use
 * the position up to a change of passenger. Most of it depends on the order of steps: whether the
 * permission comes before or after the page is opened decides whether departures or a message
 * appear first. The last test loads everything while the backend works, then takes the backend
 * down and compares what is still shown.
 */
import { openMenu, signIn, signInWindow } from '../support/passenger.ts';
import { test } from '../schedules/rush-hour.ts';
import { expect, texts, type Locator, type Page } from '../support/test.ts';

const text = texts('fr');
const around = (page: Page) => page.locator('app-swiper-home');
const favorites = (page: Page) => page.locator('app-home-favorites');
/** The departures of a card, without its skeleton rows. */
const rows = (page: Page, index = 0) => around(page).locator('.slide').nth(index).locator('app-carding-one-passage[role=link]');

/** Checks only the horizontal position: the click on a row that is covered by the tabs scrolls the page vertically. */
const expectInView = (row: Locator) =>
  expect
    .poll(() =>
      row.evaluate((element) => {
        // A row counts as visible only if both edges lie within the window. At a width of 400
        // pixels, a row from 410 to 790 on the next card fails; polling gives the cards time to
        // slide.
        const { left, right } = element.getBoundingClientRect();
        return left >= 0 && right <= innerWidth;
      }),
    )
    .toBe(true);

// A few steps from the stop "Hôtel de Ville".
test.use({ geolocation: { longitude: 5.3046, latitude: 47.052, accuracy: 10 } });

test('the home page shows the next departures at the nearest stop, with links to their line and stop', async ({
  openAtRushHour,
  context,
}) => {
  // Granted before the page opens, so the departures need no further click.
  await context.grantPermissions(['geolocation']);
  const page = await openAtRushHour('/home');
  await expect(rows(page)).toHaveCount(3);
  await expect(rows(page).last()).toBeInViewport({ ratio: 1 });
  // Read before the click, because the row is left behind with the home page.
  const next = await rows(page).first().locator('.destination').innerText();
  await rows(page).first().click();
  await expect(page).toHaveURL(/detail-line$/);
  await expect(page.locator('app-detail-line')).toContainText(next.trim());

  await page.goBack();
  await around(page).locator('.bullets button').nth(1).click();
  await expectInView(rows(page, 1).first());
  const card = around(page).locator('.slide').nth(1);
  const name = await card.getByRole('heading').innerText();
  await card.getByRole('link', { name: text('aria.home.moreInfo') }).click();
  await expect(page).toHaveURL(/detail-stop$/);
  // The card's heading puts the word for a stop before the name, so it is removed before the
  // comparison.
  await expect(page.locator('app-detail-stop')).toContainText(name.replace(`${text('other.stop')} `, ''));
  await page.goBack();
  // Going back has to return to the second card, not to the first one.
  await expectInView(rows(page, 1).first());
});

test('the home page shows the nearest stops once the passenger allows the use of their position', async ({ app, context }) => {
  const page = await app.open();
  const problem = around(page).locator('app-no-data');
  await expect(problem).toContainText(text('widget.noPosition'));
  await context.grantPermissions(['geolocation']);
  // The permission alone isn't relied on: the button in the message makes the page ask for the
  // position again.
  await problem.getByRole('button').click();
  await expect(rows(page)).toHaveCount(3);
  // The map was loaded before the position was known.
  await around(page).locator('.map').scrollIntoViewIfNeeded();
  await expect(around(page).locator('.maplibregl-popup')).toHaveText('Hôtel de Ville');
});

test('a network without a timetable shows its bike stations, and has no lines', async ({ app, context }) => {
  await context.grantPermissions(['geolocation']);
  // Replaces the position set for the other tests.
  await context.setGeolocation({ longitude: 4.6125, latitude: 46.8036 });
  const page = await app.open('/home', { network: 'ydv2-brumeval' });
  await expect(around(page)).toContainText('Vélos Mairie');
  await page.getByRole('navigation').getByText(text('other.schedule'), { exact: true }).click();
  await expect(page.getByText(text('schedule.noLines'))).toBeVisible();
});

test('the home page shows the passenger’s last data while the backend is down, and none of it to the next passenger', async ({
  app,
  context,
  backend,
  expectErrors,
}) => {
  expectErrors(/Http failure|Failed to fetch/);
  await context.grantPermissions(['geolocation']);
  const page = await app.open('/home', { account: 'complete' });
  const home = page.getByRole('button', { name: new RegExp(`^${text('home.backHome')}`) });
  // These checks also wait until the data has arrived. Without them, the backend could go down
  // before there is anything to keep.
  await expect(favorites(page).getByRole('heading', { level: 3 }).first()).toBeVisible();
  await expect(home).toContainText(/\d\d:\d\d/);

  await backend.down();
  await app.go('/home');
  await expect(favorites(page).getByRole('heading', { level: 3 }).first()).toBeVisible();
  await expect(rows(page).first().locator('app-passage-time')).toBeVisible();
  await expect(home).toContainText(/\d\d:\d\d/);

  // The backend answers again from here on, so data missing after the sign-out is missing because
  // of the sign-out and not because of a failed request.
  await backend.down(false);
  await app.go('/home');
  await (await openMenu(page)).entry('menu.disconnect').click();
  await expect(page.getByText(text('account.logoutSuccess'))).toBeVisible();
  await expect(favorites(page)).toContainText(text('home.noFavouriteText'));
  await expect(home).not.toContainText(/\d\d:\d\d/);
  await favorites(page).getByText(text('home.addFavourite')).click();
  await signIn(page, 'watched');
  // Waits for the end of the sign-in. The text about missing favourites is already there while
  // nobody is signed in, so checking it earlier would prove nothing about the next passenger.
  await expect(signInWindow(page)).toHaveCount(0);
  await expect(favorites(page)).toContainText(text('home.noFavouriteText'));
});
