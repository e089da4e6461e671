/*
 * Follows one passenger through their past orders: scrolling through the list, filtering it by
 * date and opening an invoice. Imitated Filesystem and FileOpener plugins collect what the app
 * writes and opens, so the stored file can be compared with the one that is opened.
 */
import { expect, test, texts } from '../support/test.ts';

const text = texts('fr');

test('past orders are filtered by date, and an invoice opens on the phone', async ({ app, backend, expectErrors }) => {
  expectErrors(/not implemented|not available|Firebase|Batch token/i);
  const written: { path: string; data: string }[] = [];
  const opened: object[] = [];
  const plugins = {
    Filesystem: {
      writeFile: (file: { path: string; data: string }) => {
        written.push(file);
        return { uri: `file:///data/${file.path}` };
      },
    },
    FileOpener: { open: (file: object) => void opened.push(file) },
  };
  const page = await app.open('/account/orders', { account: 'complete', phone: { plugins } });
  const orders = page.locator('app-ds-order-card');
  // The wheel scrolls what lies under the pointer, so the pointer is first moved over the page.
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    // The short timeout makes toPass scroll again soon instead of waiting long for cards that need
    // another turn of the wheel.
    await expect(orders).toHaveCount(25, { timeout: 200 });
  }).toPass();
  // All 25 orders come with one request; scrolling must not ask the backend again.
  expect(await backend.log('getOrders')).toHaveLength(1);

  await page.getByRole('button', { name: text('account.filter') }).click();
  const sheet = page.locator('app-filter-consumption');
  const choose = async (field: number) => {
    await sheet.locator('ion-input').nth(field).click();
    const calendar = page.locator('ion-datetime:visible');
    await calendar.getByRole('button', { name: text('other.validate') }).click();
    await expect(calendar).toHaveCount(0); // otherwise the next call would find the button of this calendar
  };
  await choose(0);
  // Only the first date is set here, so the filter has to be refused until the second one is
  // chosen.
  await sheet.getByRole('button', { name: text('other.filter') }).click();
  await expect(page.getByText(text('quenvo.core.account.consumption.filter.errorDate'))).toBeVisible();
  await choose(1);
  await sheet.getByRole('button', { name: text('other.filter') }).click();
  await expect(page.getByText(text('account.order.emptyPeriod'))).toBeVisible();

  await app.go('/account/orders');
  await orders.filter({ hasText: 'OSTREL-1024' }).click();
  const detail = page.locator('app-order-detail');
  await expect(detail).toContainText('12 Rue des Tanneurs');
  await detail.getByRole('button', { name: text('account.order.download') }).click();
  await expect.poll(() => opened).toHaveLength(1);
  expect(written[0]?.path).toMatch(/^facture_ydv2-ostrel_\d{10}\.pdf$/);
  // The content follows the comma of a data address, in base64, and has to begin like a PDF file.
  expect(Buffer.from(written[0]?.data.split(',')[1] ?? '', 'base64').toString()).toMatch(/^%PDF/);
  expect(opened[0]).toMatchObject({ filePath: `file:///data/${written[0]?.path}`, contentType: 'application/pdf' });
});
