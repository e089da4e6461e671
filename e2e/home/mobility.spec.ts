/*
 * Checks the page of mobility services: its introduction, the order of its tabs and the way from a
 * card to the planner. Both tests have to accept the new terms and skip the introduction before
 * they reach the tabs. The choice of a favourite is followed from the card to the tabs, to the
 * home page and through another opening of the page.
 */
import { acceptNewTerms, findByLetters } from '../support/passenger.ts';
import { expect, test, texts } from '../support/test.ts';

const text = texts('fr');

test('the mobility services are explained at the first visit only, and the favourite service comes first', async ({ app }) => {
  const page = await app.open('/home', { edition: 'full', network: 'ydv2-aubrane', account: 'subscribed' });
  const tab = (key: string) => page.getByRole('navigation').getByRole('button', { name: text(key), exact: true });
  await acceptNewTerms(page);
  const onHome = page.locator('app-swiper-shop');
  await expect(onHome.locator('.mark').first()).toBeVisible();
  await tab('quenvo.core.footer.mobility').click();
  await expect(page).toHaveURL(/mobility\/tuto$/);
  await page.getByRole('button', { name: text('quenvo.core.mobility.tuto.skip') }).click();
  await expect(page).toHaveURL(/mobility\/home$/);

  const tabs = page.locator('.tabs').getByRole('button');
  // Builds the accessible name of a tab from the title and the state of its service, joined by a
  // comma. It has to match completely in `toHaveAccessibleName`, so a change of state fails too.
  const name = (service: string, state: string) =>
    `${text(`quenvo.core.${service}.title`)}, ${text(`quenvo.core.mobility.states.${state}`)}`;
  await expect(tabs.first()).toHaveAccessibleName(name('vosca', 'available'));
  await page.getByRole('button', { name: name('covoit', 'available') }).click();
  // The cards of all services may be present at once, so the slide is found by what it contains.
  const card = page.locator('.slide', { has: page.locator('app-covoit-mobility-card') });
  await expect(card).toBeInViewport({ ratio: 1 });
  await card.getByRole('button', { name: text('favoriteService.addFavorite') }).click();
  await page.getByRole('switch', { name: text('favoriteService.toggle') }).click();
  // The first tab was `vosca` before; the favourite has now taken its place.
  await expect(tabs.first()).toHaveAccessibleName(name('covoit', 'available'));
  await tab('footer.home').click();
  await expect(onHome.getByRole('switch')).toBeChecked();

  // Opening the page again shows the tabs without the introduction, and the favourite is still
  // first.
  await app.go('/mobility/home');
  await expect(tabs.first()).toHaveAccessibleName(name('covoit', 'available'));
});

test.describe('at the foot of the citadel', () => {
  // The test fills in only the arrival, with the passenger's position shared.
  test.use({ permissions: ['geolocation'], geolocation: { longitude: 5.9871, latitude: 47.2846 } });

  test('the car-pooling service’s card opens the planner with car pooling selected, for one search only', async ({ app }) => {
    const page = await app.open('/mobility/home', { edition: 'full', network: 'ydv2-aubrane', account: 'subscribed' });
    await acceptNewTerms(page);
    await page.getByRole('button', { name: text('quenvo.core.mobility.tuto.skip') }).click();
    // The pattern ends after the comma, so the tab is found whatever its state.
    await page.getByRole('button', { name: new RegExp(`^${text('quenvo.core.covoit.title')},`) }).click();
    await page.locator('app-covoit-mobility-card').getByRole('button').click();
    const arrival = page.getByRole('textbox', { name: text('itinerary.arrival') });
    await arrival.click();
    await (await findByLetters(page, 'charmilles', 'Les Charmilles')).click();
    const mode = page.getByRole('button', { name: text('mobilityType.RIDE_SHARING'), exact: true });
    await expect(mode).toHaveAttribute('aria-pressed', 'true');

    // A second arrival starts another search on the same page. Car pooling was selected by the
    // card for the first search only, so its button must no longer be pressed.
    await arrival.click();
    await (await findByLetters(page, 'rive haute', 'Rive Haute')).click();
    await expect(mode).toHaveAttribute('aria-pressed', 'false');
  });
});
