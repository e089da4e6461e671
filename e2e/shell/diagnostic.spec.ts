/*
 * Runs the self-checks and the hidden tools for the staff: the diagnostics of position and camera,
 * the simulated position with the deletion of data, and the quick test behind the version.
 * Outcomes are read from two sides, the state shown on the page and the messages that the app
 * writes to the console. The listeners for the console must be attached before the action that
 * reports, since they don't see earlier messages. The camera test replaces the phone's plugin with
 * one that records its calls.
 */
import { expect, test, texts, type Page } from '../support/test.ts';

const t = texts('fr');
const IN_TOWN = { latitude: 47.0212, longitude: 5.3071, accuracy: 30 };

const press = (page: Page, key: string) => page.getByRole('button', { name: t(key) }).click();
const card = (page: Page, key: string) => page.getByRole('button', { name: t(key) });

/** Collects the reports to the support, in order. */
function followReports(page: Page): string[] {
  const reports: string[] = [];
  page.on('console', (message) => {
    // Takes the word after "message: " from an info line. Other lines give no match, and the empty
    // array then leaves report undefined, so they are skipped.
    const [, report] = /- info\].*message: (\w+)/.exec(message.text()) ?? [];
    if (report) reports.push(report);
  });
  return reports;
}

test('the diagnostic of the position fails while it is refused, and passes once it is allowed', async ({ app, context }) => {
  const page = await app.open('/diagnostic', { account: 'complete' });
  const reports = followReports(page);
  const position = card(page, 'diagnostic.page.geolocation');
  await position.click();
  await press(page, 'diagnostic.geolocation.test');
  const here = page.locator('app-quenvo-map').getByText(t('diagnostic.geolocation.here'));
  await expect(page.locator('app-toaster')).toContainText(t('diagnostic.geolocation.here'));
  // The word "here" appears in the toast too, so the locator is limited to the map, which must not
  // show a position while it is refused.
  await expect(here).toHaveCount(0);
  await page.getByRole('slider').press('ArrowRight');
  await press(page, 'diagnostic.geolocation.validate');
  await page.getByRole('checkbox').click();
  await press(page, 'diagnostic.finish');
  await expect(position).toHaveClass(/is-ko/);
  // Compares the whole list, so a second report for the same failure would also fail the test.
  expect(reports).toEqual(['ERROR_DIAGNOSTIC_GEOLOCATION']);

  await context.grantPermissions(['geolocation']);
  await context.setGeolocation(IN_TOWN);
  await position.click();
  await press(page, 'diagnostic.geolocation.test');
  await expect(here).toBeVisible();
  await expect(page.getByText(t('diagnostic.geolocation.geolocatedAt'))).toContainText('Ostrel');
  await press(page, 'diagnostic.geolocation.validate');
  await expect(position).toHaveClass(/is-ok/);
  // Still the one report from the refusal: the passed run adds none.
  expect(reports).toHaveLength(1);
});

test('the diagnostic of the camera shows its picture, and switches the camera off at the end', async ({ app, expectErrors }) => {
  expectErrors(/not implemented|not available|unavailable|Firebase|Batch/i); // the imitated phone only has the camera's plugins
  // Both plugin methods write here: start adds its place, stop adds an empty object. A length of 1
  // therefore means that the camera runs, and 2 that it was stopped again.
  const calls: object[] = [];
  const CameraPreview = { start: (place: object) => void calls.push(place), stop: () => void calls.push({}) };
  const Camera = { checkPermissions: () => ({ camera: 'granted' }) };
  const page = await app.open('/diagnostic', { phone: { plugins: { CameraPreview, Camera } } });
  const reports = followReports(page);
  const camera = card(page, 'diagnostic.page.validation');
  const begin = async () => {
    await camera.click();
    await press(page, 'diagnostic.camera.test');
    await expect.poll(() => calls.length).toBe(1);
  };
  await begin();
  // boundingBox() gives null for an element that isn't visible. The fallbacks then yield x and y
  // of -1 and a size of 0, which a real preview wouldn't match, so the comparison fails instead of
  // the destructuring.
  const { x, y, width, height } = (await page.locator('app-camera .preview').boundingBox()) ?? {};
  // Rounded to whole pixels for the comparison with the plugin's arguments: a left edge at 12.4 is
  // expected as 12.
  const place = {
    x: Math.round(x ?? -1),
    y: Math.round(y ?? -1),
    width: Math.round(width ?? 0),
    height: Math.round(height ?? 0),
  };
  expect(calls[0]).toMatchObject({ ...place, position: 'rear' });
  // Leaving through the footer without finishing the test has to stop the camera too.
  await press(page, 'other.schedule');
  await expect.poll(() => calls.length).toBe(2);
  await page.goBack();

  // Empties the array in place, because the plugin's methods keep pushing into this same one.
  // Without it, begin() would wait for a length of 1 and find at least 2.
  calls.length = 0;
  await begin();
  await press(page, 'diagnostic.camera.notworking');
  await expect.poll(() => calls.length).toBe(2);
  await press(page, 'other.no');
  await press(page, 'other.yes');
  await press(page, 'diagnostic.finish');
  await expect(camera).toHaveClass(/is-ko/);
  // Unlike the refused position, this failed card goes without a report, because the question
  // about it was answered with no.
  expect(reports).toEqual([]);
});

test('the staff’s settings simulate a position and delete stored data, and are closed to passengers', async ({ app }) => {
  const page = await app.open('/settings-dev');
  await expect(page).toHaveURL(/\/home$/);
  // The same address as before, now with the stored flag: this is what lets the page open instead
  // of leading to the home page.
  await app.open('/settings-dev', { stored: { IS_DEVELOPER: true } });
  await press(page, 'other.choosePosition');
  await page.locator('app-address-map').getByRole('textbox').fill('Gare');
  await page.locator('app-address-map li button').first().click();
  await press(page, 'other.validate');
  await expect(page.getByText('Activé', { exact: true })).toBeVisible();
  await press(page, 'footer.home');
  await expect(page.locator('app-swiper-home')).toContainText('Gare');

  await page.goBack();
  await page.getByRole('button', { name: 'Supprimer les données' }).click();
  await press(page, 'other.yes');
  await expect(page.getByText(/Les données sont supprimées/)).toBeVisible();
  await app.go('/');
  // The deletion takes the accepted terms along, so the next start leads to the welcome page
  // rather than to the home page.
  await expect(page).toHaveURL(/\/chatbot$/);
});

test('a long press on the version opens the quick test, which sends one report and shows its number', async ({
  app,
  context,
  expectErrors,
}) => {
  expectErrors(/DISCONNECTED/); // the app is still loading its pages when the connection breaks
  const page = await app.open('/debuggueur');
  await expect(page).toHaveURL(/\/home$/); // no report was sent, so there is nothing to confirm
  await app.go('/settings');
  const sent: string[] = [];
  page.on('console', (message) => {
    if (message.text().startsWith('[Quick test')) sent.push(message.text());
  });
  const version = page.getByText('(production)');
  await version.click();
  // The delay is the time in milliseconds between pressing and releasing the button, which makes
  // this click a long press.
  await version.click({ delay: 400 });
  await expect(page.locator('app-debuggueur')).toBeVisible();
  await context.setOffline(true);
  await press(page, 'debuggueur.submit');
  await expect(page.getByText(t('other.needConnection'))).toBeVisible();
  await context.setOffline(false);
  await page.getByRole('switch').last().click();
  await press(page, 'debuggueur.submit');
  const number = page.locator('app-debuggueur').getByRole('button', { name: /^web_/ });
  await expect(number).toBeVisible();
  // One entry in total proves that the attempt without a connection sent nothing. If the button
  // had no text, 'no number' would be searched for and not found, whereas an empty string would
  // match any report.
  expect(sent).toEqual([expect.stringContaining((await number.textContent())?.trim() ?? 'no number')]);
});
