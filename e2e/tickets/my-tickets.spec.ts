/*
 * Follows one ticket from its validation through a reload, a change of tab and a change of
 * network, while the backend holds back the list of tickets. What the pages show as in use must
 * therefore come from what the app itself has kept.
 */
import { swipe } from '../shop/paying.ts';
import { acceptNewTerms } from '../support/passenger.ts';
import { expect, test } from '../support/test.ts';

test('a ticket just validated shows as in use on every page while the backend is silent, and not on another network', async ({
  app,
  backend,
}) => {
  test.slow();
  const page = await app.open('/wallet', { edition: 'full', account: 'complete' });
  const inUse = page.locator('app-wallet').getByRole('button', { name: /Voir$/ });
  const card = page.locator('app-yondra-carding-swiper-shop');
  await page.getByRole('button', { name: /^Carnet de 10 tickets.*Valider$/ }).click();
  // Comes after the wallet has loaded, since the ticket to validate is picked from that list.
  await backend.hold('getTickets');
  await swipe(page);
  await expect(page.locator('app-valid-ticket').first()).toContainText('Carnet de 10 tickets');

  const tab = (name: string) => page.getByRole('navigation').getByRole('button', { name }).click();

  await app.go('/home');
  await expect(card.getByRole('button', { name: /^Carnet de 10 tickets.*Voir$/ })).toBeVisible();
  await tab('Mes titres');
  await page.getByRole('tab', { name: 'Mes titres' }).click();
  // Without a validation, offline.spec.ts finds six for this account.
  await expect(inUse).toHaveCount(7);

  await tab('Accueil');
  await page.getByRole('button', { name: 'Ostrel' }).click();
  await page.locator('app-network-picker').getByRole('button', { name: 'Aubrane' }).click();
  await acceptNewTerms(page);
  const network = page.locator('app-header-home').getByRole('button', { name: 'Aubrane' });
  await expect(network).toBeVisible();
  await expect(card.getByRole('button', { name: /Voir$/ })).toHaveCount(0);
  await app.go('/home');
  await expect(network).toBeVisible();
  // Waits for a card first, because a count of zero would also hold on a page that is still empty.
  await expect(card.first()).toBeVisible();
  await expect(card.getByRole('button', { name: /Voir$/ })).toHaveCount(0);
});
