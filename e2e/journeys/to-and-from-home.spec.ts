/*
 * Plans ways between the current position and the passenger's own places, home and work, which the
 * planner offers as buttons. A button that shows a time such as 17:05 has a journey ready; without
 * a usable address, it opens the form for one instead. The tests reach both cases through the
 * account they open and through standNear, without which the position is unknown.
 */
import { standNear } from '../map/town-map.ts';
import { findByLetters } from '../support/passenger.ts';
import { expect, test, texts, type Page } from '../support/test.ts';

const text = texts('fr');
/**
 * Only the start of the button's name has to match, since more text may follow the translated
 * words. Several journeys have the same buttons, so the first one is taken.
 */
const tap = (page: Page, key: string) =>
  page
    .getByRole('button', { name: new RegExp(`^${text(key)}`) })
    .first()
    .click();

test.slow(); // maps are drawn without a graphics processor

test('a passenger saves the planned way home as a favourite, and opens it after a restart', async ({ app, backend, page }) => {
  await standNear(page, 'Gare Centrale', 200, 200);
  await app.open('/map-quenvo', { account: 'complete' });
  await tap(page, 'other.itineraryGo');
  const ownPlaces = page.locator('app-addresses');
  // The time appears once the way home has been calculated, so waiting for it makes sure that the
  // press opens journeys.
  await expect(ownPlaces).toContainText(/\d\d:\d\d/);
  await ownPlaces.getByRole('button', { name: text('itinerary.addrDomicile') }).click();
  await tap(page, 'itinerary.seeSteps');

  // The last step is the destination, here the home address stored in the account.
  await expect(page.getByRole('listitem').last()).toContainText('12 Rue des Tanneurs');
  await tap(page, 'aria.list.addFavorite');
  await expect(page.getByRole('button', { name: text('aria.list.removeFavorite') })).toBeVisible();
  // The button may change before the request has gone out. Restarting without this wait could cut
  // off the saving, and the favourite would be missing afterwards.
  await expect.poll(() => backend.log('CreateFavorite')).toHaveLength(1);

  await app.go('/map-quenvo');
  await tap(page, 'other.itineraryGo');
  await page.locator('app-favorite-routes button', { hasText: '12 Rue des Tanneurs' }).first().click();
  await tap(page, 'itinerary.seeSteps');
  // The journey is searched anew from the favourite and must be recognized as saved, so the button
  // offers to remove it.
  await expect(page.getByRole('button', { name: text('aria.list.removeFavorite') })).toBeVisible();
});

test('the planner shows the way to work after the passenger has entered the address', async ({ app, page }) => {
  await standNear(page, 'Gare Centrale', 200, 200);
  await app.open('/map-quenvo', { account: 'complete' });
  await tap(page, 'other.itineraryGo');
  // A locator is looked up afresh at each use, so the same one serves before and after the address
  // is entered. The first click opens the form, the second shows the journeys.
  const work = page.locator('app-addresses').getByRole('button', { name: 'travail' });
  await work.click();
  const sheet = page.locator('app-address-map');
  // Typing key by key sets off the suggestions as a passenger would. The last word is left
  // unfinished, and the first suggestion completes it.
  await sheet.getByRole('textbox').pressSequentially('40 boulevard de l’univ');
  await sheet.getByRole('listitem').getByRole('button').first().click();
  await tap(page, 'other.validate');
  await expect(page.getByText(text('account.addresses.add'))).toBeVisible();
  await expect(work).toContainText(/\d\d:\d\d/);
  await work.click();
  await expect(page.getByRole('button', { name: text('itinerary.seeSteps') }).first()).toBeVisible();
});

test('a passenger whose home address has no coordinates enters it again, and then sees the way home', async ({ app, page }) => {
  await standNear(page, 'Gare Centrale', 200, 200);
  await app.open('/home', { account: 'vague-home' });
  // The second button is the one for home. Its address exists but can't be placed on the map, so
  // the click has to ask for it instead of starting a search.
  const home = page.locator('app-home-cta button').nth(1);
  await home.click();
  const sheet = page.locator('app-address-map');
  await sheet.getByRole('textbox').pressSequentially('12 rue des tann');
  await sheet.getByRole('listitem').getByRole('button').first().click();
  await tap(page, 'other.validate');
  // A time on the button proves that the new address has coordinates, as no way could be
  // calculated without them.
  await expect(home).toContainText(/\d\d:\d\d/);
});

test('the planner asks for the starting point of the way home if the position isn’t known', async ({ app, page }) => {
  // standNear is left out on purpose here, so the app has no position to start from.
  await app.open('/map-quenvo', { account: 'complete' });
  await tap(page, 'other.itineraryGo');
  await page
    .locator('app-addresses')
    .getByRole('button', { name: text('itinerary.atHome') })
    .click();
  // The arrival is settled by the choice of home, so only the departure is asked for. Once "Les
  // Halles" is chosen, the search runs without a further step.
  await expect(page.getByRole('searchbox', { name: text('itinerary.searchDeparture') })).toBeVisible();
  await expect(page.getByText(text('interactiveMap.activeGeolocation'))).toBeVisible();
  await (await findByLetters(page, 'halles', 'Les Halles')).click();
  await expect(page.getByRole('button', { name: text('itinerary.seeSteps') }).first()).toBeVisible();
});
