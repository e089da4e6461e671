/*
 * Checks the favourites on a demo page with a stop, a line and a bike station. One test signs in,
 * adds one favourite of each type, reloads, removes two of them, and then signs in as another
 * passenger on the same running page. The list of kept favourites is compared after each change,
 * including its order, so the steps depend on those before them.
 */
import { expect, test, type Page } from '../support/components.ts';
import { signIn, signInWindow } from '../support/passenger.ts';
import { texts } from '../support/test.ts';

const text = texts('fr');
const kept = (page: Page) => page.getByRole('list', { name: 'Favourites' }).getByRole('listitem');
/**
 * The accessible name combines the action and the favourite, so finding a star also proves its
 * state. Without the exact match, "A" would also find "Aérodrome".
 */
const star = (page: Page, action: 'addFavorite' | 'removeFavorite', name: string) =>
  page.getByRole('button', { name: `${text(`aria.list.${action}`)} ${name}`, exact: true });

async function enter(page: Page, account: string): Promise<void> {
  await page.getByRole('button', { name: 'Sign in' }).click();
  await signIn(page, account);
  await expect(page.getByRole('heading', { name: `Signed in: ${account}` })).toBeVisible();
  // The window must be gone too, or it could still cover the stars that are clicked next.
  await expect(signInWindow(page)).toHaveCount(0);
}

test('favourites of each type stay after a reload, can be removed, and aren’t shown to the next passenger', async ({
  page,
  backend,
}) => {
  await page.goto('/demo/schedules/favorites');
  await enter(page, 'watched');
  await star(page, 'addFavorite', 'Aérodrome').click();
  await expect(kept(page)).toHaveText(['StopArea: Aérodrome']);
  await star(page, 'addFavorite', 'A').click();
  await expect(kept(page)).toHaveText(['StopArea: Aérodrome', 'Line: Ligne A']);
  // The same button adds the station here and removes it further down, so it is found by position
  // and not by a label that depends on its state.
  const station = page.locator('section', { hasText: 'Stations' }).getByRole('listitem').first().getByRole('button').last();
  await station.click();

  await expect(kept(page)).toHaveText(['StopArea: Aérodrome', 'Line: Ligne A', /^POI: Vélos /]);
  // Waits for the requests: the stars change before these are sent.
  await expect.poll(() => backend.log('CreateFavorite')).toHaveLength(3);
  await page.reload();
  await expect(kept(page)).toHaveText(['StopArea: Aérodrome', 'Line: Ligne A', /^POI: Vélos /]);
  await star(page, 'removeFavorite', 'Aérodrome').click();
  await expect(kept(page)).toHaveText(['Line: Ligne A', /^POI: Vélos /]);
  await station.click();
  await expect(kept(page)).toHaveText(['Line: Ligne A']);

  await page.getByRole('button', { name: 'Sign out' }).click();
  // Changes the page without a restart, which would forget everything anyway.
  await page.getByRole('button', { name: 'Back' }).click();
  await enter(page, 'unmigrated');
  // An empty list alone could also mean that nothing has loaded yet. The star of line A, which the
  // first passenger still kept, must first offer to add it.
  await expect(star(page, 'addFavorite', 'A')).toBeVisible();
  await expect(kept(page)).toHaveCount(0);
});
