/*
 * Checks the documents and data that a passenger has stored for mobility services, and the sheet
 * for sending a new document. The first test switches between the cards of the services; the
 * second fills the sheet step by step, with an unreadable file on the way, and compares the
 * request that is sent at the end.
 */
import { join } from 'node:path';
import { acceptNewTerms } from '../support/passenger.ts';
import { expect, test, texts, type Page } from '../support/test.ts';

const text = texts('fr');
const SERVICES = 'quenvo.core.account.mobilityData.services.';
/**
 * Found relative to the folder of the test, so the working directory doesn't matter. It has to be
 * a real picture, since it passes through the window for cropping.
 */
const PHOTO = join(import.meta.dirname, '../../assets/images/tuto/accueil.png');
const aubrane = { edition: 'full', network: 'ydv2-aubrane' } as const;

/**
 * The cards of the other services stay in the document but are inert, so they are left out here.
 */
const shownCard = (page: Page) => page.locator('app-mobility-carding-service:not([inert])');

test('the page of mobility data shows the passenger’s documents and data for each active service', async ({ app }) => {
  const page = await app.open('/account/mobility-data', { ...aubrane, account: 'subscribed' });
  await acceptNewTerms(page);
  await expect(page.locator('.tabs').getByRole('button')).toHaveCount(3);
  await expect(shownCard(page)).toContainText('Vosca');
  await expect(shownCard(page).getByText(text(`${SERVICES}typeDocuments.ID_CARD`))).toHaveCount(2);

  await page.getByRole('button', { name: 'Citiz' }).click();
  await expect(shownCard(page)).toContainText(text('account.document.NEW'));
  await expect(shownCard(page).getByRole('checkbox')).toHaveCount(0);

  await page.getByRole('button', { name: 'Covoit' }).click();
  // The number is hidden until the passenger asks for it.
  await expect(shownCard(page)).not.toContainText('0482');
  await shownCard(page)
    .getByRole('button', { name: text('other.show') })
    .click();
  await expect(shownCard(page)).toContainText('0482');
});

test('a document is sent with a file for each page, and not with an unreadable one', async ({ app, backend, expectErrors }) => {
  const page = await app.open('/account/mobility-data', { account: 'complete' });
  await page.getByRole('button', { name: text(`${SERVICES}button`) }).click();
  const sheet = page.locator('app-supporting-document');
  // The choices open in an element outside the sheet, so they are looked up on the whole page.
  await sheet.locator('ion-select').click();
  await page
    .locator('ion-action-sheet')
    .getByText(text(`${SERVICES}typeDocuments.ID_CARD`))
    .click();

  const send = sheet.getByRole('button', { name: text('quenvo.core.modal.supportingDocument.send') });
  await expect(send).toHaveAttribute('aria-disabled', 'true');
  // A file that isn't a picture closes only the window for cropping.
  expectErrors(/could not be decoded|cannot be decoded/);
  const cropper = page.locator('app-my-picture');
  const front = sheet.getByLabel(text(`${SERVICES}rectoID`));
  // The name and the type are those of a picture, but the content isn't, so it fails only when it
  // is decoded.
  await front.setInputFiles({ name: 'broken.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('x') });
  await expect(page.getByText(text('errors.picture.unreadable'))).toBeVisible();
  await expect(cropper).toHaveCount(0);

  await front.setInputFiles(PHOTO);
  // The second click of the double click must not add the picture again: the request below holds
  // it once.
  await cropper.getByRole('button', { name: text('other.validate') }).dblclick();
  await expect(page.getByText(text('account.waitingOther'))).toBeVisible();
  const scan = { name: 'verso.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.7') };
  await sheet.getByLabel(text(`${SERVICES}versoID`)).setInputFiles(scan);

  await send.click();
  await expect(sheet).toHaveCount(0);
  const [{ variables }] = await backend.log('addDocument');
  const { files, type } = (variables as { input: { files: string[]; type: string } }).input;
  // Only the type and the endings of the names are compared, in the order front, back. The cropped
  // picture arrives as a jpeg although a png was chosen, while the PDF keeps its format.
  expect([type, ...files.map((name) => name.split('.').at(-1))]).toEqual(['ID_CARD', 'jpeg', 'pdf']);
});
