/*
 * Checks what the home page keeps on the device and what it shows of tickets, widgets and the
 * shop. The first test goes offline, comes back with the backend held, and then changes the
 * passenger, so that kept data is seen when it should be and gone when it shouldn't. The others
 * arrange the widgets, and use a network without a shop with two different accounts.
 */
import { openMenu, signIn } from '../support/passenger.ts';
import { expect, test, texts } from '../support/test.ts';

const t = texts('fr');

test.describe('in flight mode', () => {
  // Only a service worker can deliver the page itself when it is opened without a connection.
  test.use({ serviceWorkers: 'allow' });

  test('the home page shows the ticket in use, also after a restart in flight mode, but not to the next passenger', async ({
    app,
    backend,
    context,
    signInAs,
    expectErrors,
  }) => {
    expectErrors(/Failed to fetch|ERR_INTERNET_DISCONNECTED|Unknown Error|50[04]|Signed out while/);
    const page = await signInAs('commuter');
    // Going offline before everything is stored would leave nothing to show after the restart.
    await app.waitUntilKept();
    const greeting = page.getByText('Hey Idris,');
    const ticket = page.getByRole('button', { name: new RegExp(t('quenvo.core.other.ticketInProcess')) });
    await expect(ticket).toBeVisible();
    await expect(greeting).toBeVisible();

    await context.setOffline(true);
    await app.go('/');
    await expect(page.getByText(t('home.headerInternet'))).toBeVisible();
    await ticket.click();
    await expect(page.locator('app-valid-ticket').getByRole('img', { name: t('aria.ticket.code') })).toBeInViewport();
    await context.setOffline(false);

    // The home page shows what it has kept, before the backend answers.
    await backend.hold();
    await app.go('/');
    await expect(greeting).toBeVisible();
    await expect(ticket).toBeVisible();
    // Until here no answer has come through, so the greeting and the ticket above were taken from
    // what was kept.
    await backend.letGo();
    await (await openMenu(page)).entry('menu.disconnect').click();
    await expect(page.getByText(t('account.logoutSuccess'))).toBeVisible();
    await expect(greeting.or(ticket)).toHaveCount(0);
    await (await openMenu(page)).entry('menu.connect').click();
    await signIn(page, 'many-addresses');
    // The greeting and the shop's card show that the next passenger's page has loaded. Without
    // them, the check for the missing ticket could pass on a page that is still empty.
    await expect(page.getByText('Hey Alix,')).toBeVisible();
    await expect(page.locator('app-swiper-shop')).toContainText(t('specific.yondra.cardingSwiperShop.shop'));
    await expect(ticket).toHaveCount(0);
  });
});

test('the home page keeps its widgets as the passenger has arranged them, also after a restart', async ({ app }) => {
  const page = await app.open();
  const titles = page.locator('app-home h2');
  await page.getByRole('button', { name: t('widget.manadgeWidget') }).click();
  const chooser = page.locator('app-widget');
  await chooser.getByRole('button', { name: `${t('aria.list.remove')} ${t('widget.nearest')}` }).click();
  // One widget is removed and the tickets move down by one, which leaves the favourites above the
  // tickets.
  await chooser.getByRole('button', { name: t('aria.list.moveName', { name: t('widget.tickets') }) }).press('ArrowDown');
  await page.keyboard.press('Escape');
  const order = [t('home.favouriteTitle'), t('quenvo.core.home.swiperShop.title')];
  // Sorts the titles by their place on the screen, since the order in the document can differ from
  // it. Titles at 600 and 200 pixels come out with the one at 200 first.
  const inOrder = () =>
    titles.evaluateAll((all) =>
      all.sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top).map(({ textContent }) => textContent),
    );
  await expect.poll(inOrder).toEqual(order);
  await app.go('/');
  await expect.poll(inOrder).toEqual(order);
});

test('a network without a shop has no link to one, but still shows the tickets that a passenger has', async ({ app }) => {
  const corsanne = { edition: 'full', network: 'ydv2-corsanne' } as const;
  const page = await app.open('/home', { ...corsanne, account: 'commuter' });
  await page.locator('app-swiper-shop').getByRole('button', { name: 'Ticket 1 trajet' }).click();
  await expect(page.locator('app-wallet')).toContainText('Ticket 1 trajet');
  // A list with one text demands exactly one tab, so a tab for the shop would fail here.
  await expect(page.locator('app-shop').getByRole('tab')).toHaveText([t('quenvo.core.shop.wallet.title')]);

  await app.open('/home', { ...corsanne, account: 'complete' });
  await expect(page.getByText('Hey Camille,')).toBeVisible();
  // Waits for a widget that has to be there, before the next line checks that another one is
  // missing.
  await expect(page.getByRole('heading', { name: t('home.favouriteTitle') })).toBeVisible();
  await expect(page.getByRole('heading', { name: t('quenvo.core.home.swiperShop.title') })).toHaveCount(0);
  await app.go('/wallet');
  await expect(page.getByText(t('quenvo.core.shop.wallet.emptyNetwork'))).toBeVisible();
  await expect(page.locator('app-wallet-page app-ds-button')).toHaveCount(0);
});
