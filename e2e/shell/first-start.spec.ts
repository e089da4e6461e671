import { expect, test, texts } from '../support/test.ts';
import { acceptTerms } from '../support/passenger.ts';

const t = texts('fr');
const start = { name: t('firstStep.tuto.useYondra') };

test('a first start asks for the terms before the home page, and the next start opens the home page at once', async ({
  app,
  backend,
  page,
}) => {
  // Holds back the gateway's answers until the welcome page is shown, which must not wait for them.
  let welcome: Promise<void> | undefined;
  await page.route('**/graphql', async (route) => {
    await (welcome ??= page.getByRole('heading', { name: t('firstStep.title') }).waitFor());
    await route.continue();
  });
  await app.open('/', { terms: false });
  await expect(page).toHaveURL(/\/chatbot$/);
  await expect(page.getByRole('navigation')).toHaveCount(0);
  await page.getByRole('checkbox').first().click();
  await expect(page.getByRole('button', start)).toHaveCount(0);
  await page.getByRole('checkbox').last().click();
  await page.getByRole('button', start).click();
  await expect(page).toHaveURL(/\/home$/);

  // Compares only the last answers: each change sends one for both kinds of agreement, and the form may be shown before the
  // network's own terms are loaded.
  const answers = async () => (await backend.log('CreateConsent')).map(({ variables }) => variables).slice(-2);
  await expect.poll(answers).toEqual([
    { agreementId: 'app:CGU', consent: true },
    { agreementId: 'ydv2-ostrel:RGPD', consent: true },
  ]);
  await app.go('/');
  await expect(page).toHaveURL(/\/home$/);
});

test('a first start while the backend is down can be retried, and asks for the terms', async ({ app, backend, expectErrors }) => {
  expectErrors(/NO NETWORK FOUND/, /no network to ask/);
  await backend.down();
  const page = await app.open('/', { terms: false });
  const retry = page.getByRole('button', { name: t('other.retry') });
  await expect(retry).toBeVisible();
  await backend.down(false);
  await retry.click();
  await acceptTerms(page);
});

test('an address that leads nowhere opens the home page', async ({ app }) => {
  const page = await app.open('/nowhere');
  await expect(page).toHaveURL(/\/home$/);
});
