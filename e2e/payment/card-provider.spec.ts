/*
 * Adds a card while requests to the provider's address are caught and answered by the test
 * backend, the first of them being cut off. The app has to offer a retry that loads the script
 * again, after which the card is typed and saved as usual.
 */
import { typeCard } from '../shop/paying.ts';
import { changeSettings } from '../support/app.ts';
import { expect, test, texts } from '../support/test.ts';

const text = texts('fr');

// The test server's security policy would block the card provider's own address, from which a release loads the script.
test.use({ bypassCSP: true });

test('a card can be typed after the provider’s script failed to load once, as in a release', async ({
  app,
  page,
  backend,
  expectErrors,
}) => {
  expectErrors(/js\.stripe\.com|Failed to load Stripe\.js/);
  await changeSettings(page, { cardScript: '' });
  // The backend answers in place of the provider.
  await page.route('https://js.stripe.com/**', async (route) => {
    const { pathname } = new URL(route.request().url());
    // The script has another path on the backend, while other paths are kept, so `/v3/stripe.js`
    // becomes `/provider/script.js`.
    const path = pathname.endsWith('/stripe.js') ? '/provider/script.js' : pathname;
    await route.fulfill({ response: await route.fetch({ url: backend.url + path }) });
  });
  // Registered last, so it is asked first. It aborts one request and then leaves the rest to the
  // route above.
  await page.route('https://js.stripe.com/**', (route) => route.abort(), { times: 1 });
  await app.open('/account/payments', { account: 'subscribed' });
  await page.getByRole('button', { name: text('payments.addNewCard') }).click();
  const save = page.getByRole('button', { name: text('payments.addCard') });
  await save.click();
  await page.getByRole('button', { name: text('other.retry') }).click();
  await typeCard(page, '4242424242424242');
  await save.click();
  await expect(page.locator('app-credit-card')).toContainText(['4242']);
});
