/*
 * Drives the wallet in a browser and checks what a passenger sees between pressing a ticket's
 * button and showing its code, also without a connection, with late or lost answers and on small
 * screens. Most tests take the same path: open `WALLET` with an account, press a button in the
 * list, swipe, then look into the `app-valid-ticket` elements. Codes are decoded from screenshots,
 * so one that is drawn but can't be scanned fails. The `backend` fixture has to be told to hold or
 * disturb an answer before the step that asks for it.
 */
import { swipe } from '../shop/paying.ts';
import { acceptNewTerms } from '../support/passenger.ts';
import { enlargeLetters, setSafeAreas } from '../support/phone.ts';
import { readCode } from '../support/read-code.ts';
import { expect, test, type Locator } from '../support/test.ts';

const WALLET = '/shop/buy/ydv2-ostrel:plume;tab=wallet';

/**
 * Waits for the picture and for the spinner to go, since an earlier screenshot could show the
 * spinner in place of the code. The screenshot is of the code's element alone, so it doesn't prove
 * that the code fits on the screen.
 */
const read = async (ticket: Locator) => {
  await expect(ticket.getByRole('img', { name: 'Code du titre' })).toBeVisible();
  await expect(ticket.locator('app-qrcode app-spinner')).toHaveCount(0);
  return readCode(await ticket.locator('app-qrcode').screenshot());
};

test.describe('on a train that enters a tunnel', () => {
  test.use({ serviceWorkers: 'allow' });

  test('a ticket is validated by a swipe, shown with a code that reads, and still there without a connection', async ({
    app,
    context,
  }) => {
    const page = await app.open(WALLET, { account: 'complete' });
    await app.waitUntilKept();
    // A locator is looked up anew at each use. So `inUse` finds 6 buttons here and 7 once the
    // validated ticket has joined them.
    const inUse = page.locator('app-wallet').getByRole('button', { name: /Voir$/ });
    await expect(inUse).toHaveCount(6);

    const toUse = page.getByRole('button', { name: /Centre > Val des Roses.*Valider/ });
    await toUse.first().click();
    await swipe(page);
    const ticket = page.locator('app-valid-ticket').first();
    await expect(ticket).toContainText('Camille Morvan');
    await expect(ticket.getByRole('img', { name: 'Code du titre' })).toBeInViewport({ ratio: 1 });
    expect(await read(ticket)).toMatchObject({ format: 'QRCode', text: expect.stringMatching(/^complete-ydv2-ostrel-\d+$/) });

    await page.getByRole('button', { name: 'Fermer' }).last().click();
    await expect(inUse).toHaveCount(7);
    await expect(toUse).toHaveCount(1);
    // The connection is cut only after the list shows the new ticket. From here on, the ticket
    // opens as `app-offline-ticket`, a different element from the one above.
    await context.setOffline(true);
    await inUse.first().click();
    expect((await read(page.locator('app-offline-ticket').first())).format).toBe('QRCode');
  });
});

test('the QR and Aztec codes of other operators’ tickets can be scanned', async ({ app }) => {
  const page = await app.open(WALLET, { account: 'complete' });
  await page.getByRole('button', { name: /^Ticket journée.*Voir$/ }).click();
  // Places count from 0, so these are the fourth to sixth tickets on the page. Another ticket
  // before them in the account's data would shift them.
  const [picture, bytes, asked] = [3, 4, 5].map((place) => page.locator('app-valid-ticket').nth(place));
  await expect(picture.getByRole('heading').first()).toBeInViewport({ ratio: 1 });
  expect(await read(picture)).toMatchObject({ format: 'QRCode', text: expect.stringMatching(/^KUBA:/) });
  const aztec = await read(bytes);
  // The Aztec code holds the byte values 0 to 255 in order. Comparing bytes instead of text shows
  // that none gets lost or changed on the way to the picture.
  expect([aztec.format, [...aztec.bytes]]).toEqual(['Aztec', Array.from({ length: 256 }, (_, byte) => byte)]);
  expect(await read(asked)).toMatchObject({ format: 'QRCode', text: expect.stringMatching(/^ACTOLL:/) });
});

test('a ticket that was validated again shows its operator’s new code as soon as that has come', async ({ app }) => {
  const page = await app.open(WALLET, { account: 'complete' });
  await page
    .getByRole('listitem')
    .filter({ hasText: 'Ticket journée' })
    .getByRole('button', { name: 'Valider une correspondance' })
    .click();
  await swipe(page);
  const ticket = page.locator('app-valid-ticket').first();
  await expect(ticket.locator('.earlier')).toHaveCount(3);
  // Polls because the ticket can be open before the new code is there: `read` runs again until the
  // text starts with "KUBA:".
  await expect.poll(async () => (await read(ticket)).text).toMatch(/^KUBA:/);
});

test('an open ticket shows its end only once the backend has sent it after the validation', async ({ app, backend }) => {
  const page = await app.open(WALLET, { account: 'complete' });
  await page
    .getByRole('button', { name: /Centre > Val des Roses.*Valider/ })
    .first()
    .click();
  await backend.hold('getTickets');
  await swipe(page);
  const dates = page.locator('app-valid-ticket').first().locator('app-ticket-dates');
  // This text has to come first: the check below for a missing "Expire" would also pass on dates
  // that are still empty.
  await expect(dates).toContainText('Dernière validation');
  await expect(dates).not.toContainText('Expire');
  await backend.letGo();
  await expect(dates).toContainText('Expire le 18/03/26');
});

test('a validation that is answered late leaves the ticket open that an inspector is reading', async ({ app, backend }) => {
  const page = await app.open(WALLET, { account: 'complete' });
  await page.getByRole('button', { name: /^Carnet de 10 tickets.*Valider$/ }).click();
  await backend.hold(); // also the tickets, which would show that the trip counts
  await swipe(page);
  const sheet = page.locator('app-mticket-validation');
  // Presses Escape again until the sheet is gone, as one press may come too early. The short
  // timeout ends a failed round after a second; with the default one, the next press would wait
  // longer.
  await expect(async () => {
    await page.keyboard.press('Escape');
    await expect(sheet).toHaveCount(0, { timeout: 1000 });
  }).toPass();
  await page.getByRole('button', { name: /^Ticket journée.*Voir$/ }).click();
  const close = page.locator('app-valid').getByRole('button', { name: 'Fermer' }).first();
  await expect(close).toBeVisible();
  await backend.letGo();
  const told = page.getByText('Ton titre est validé');
  await expect(told).toBeVisible();
  await expect(told).toBeHidden(); // by then, the validated ticket would have opened
  await close.click();
  // A single press on "Fermer" must leave no `app-valid`, which also shows that the late answer
  // opened no second one.
  await expect(page.locator('app-valid')).toHaveCount(0);
});

test.describe('on a sharp screen', () => {
  test.use({ deviceScaleFactor: 2 });

  test('the code of an open ticket can be scanned at once on every screen size, also with large text', async ({ app, page }) => {
    // Triples the time limit: nine screens with two text sizes make 18 scans.
    test.slow();
    await app.open(WALLET, { account: 'complete' });
    await page
      .getByRole('button', { name: /Centre > Val des Roses.*Valider/ })
      .first()
      .click();
    await swipe(page);
    const close = page.locator('app-valid').getByRole('button', { name: 'Fermer' }).first();
    // Closed before the loop, so that each round opens the ticket anew with the size and the
    // covered edges already set.
    await close.click();
    await expect(page.locator('app-valid')).toHaveCount(0);
    // Width and height of the screen, and the heights that the phone covers at the top and at the foot.
    for (const [width, height, above, below] of [
      [390, 844, 47, 34],
      [375, 812, 50, 34],
      [375, 667, 20, 0],
      [320, 568, 20, 0],
      [430, 932, 59, 34],
      [360, 800, 24, 48],
      [360, 800, 24, 16],
      [412, 915, 32, 48],
      [360, 640, 24, 0],
    ] as const) {
      await page.setViewportSize({ width, height });
      await setSafeAreas(page, above, below);
      await page.getByRole('button', { name: /Centre > Val des Roses.*Voir/ }).click();
      for (const text of ['100%', '130%']) {
        // Changes the root's font size while the ticket is open, so sizes in rem follow. The 130%
        // stays when the next round opens its ticket, until that round sets 100% again.
        await page.evaluate((size) => (document.documentElement.style.fontSize = size), text);
        // Takes the visible page, not the code's element, so a code that is cut off or lies below
        // the fold can't be read. Nothing scrolls before it.
        const onScreen = async () => (await readCode(await page.screenshot())).text;
        await expect.poll(onScreen, `${width} × ${height}, text at ${text}`).toBe('complete-ydv2-ostrel-7');
      }
      await close.click();
      await expect(page.locator('app-valid')).toHaveCount(0);
    }
  });

  test('the code of a ticket can be scanned when the text is twice as large, and on a phone held sideways', async ({ app }) => {
    const page = await app.open(WALLET, { account: 'complete' });
    await page.setViewportSize({ width: 844, height: 390 });
    await page.getByRole('button', { name: /^Ticket 1 heure.*Voir$/ }).click();
    const code = page.locator('app-valid-ticket').nth(2).getByRole('img', { name: 'Code du titre' });
    // Scrolling is allowed here, unlike in the test above: at a height of 390, the code only has
    // to be reachable.
    await code.scrollIntoViewIfNeeded();
    const onScreen = async () => (await readCode(await page.screenshot())).text;
    await expect.poll(onScreen).toBe('complete-ydv2-ostrel-1');

    await page.setViewportSize({ width: 360, height: 800 });
    await enlargeLetters(page, 2);
    await expect.poll(onScreen).toBe('complete-ydv2-ostrel-1');
  });
});

test('a ticket for which the passenger is too old opens the form for documents instead of the validation', async ({ app }) => {
  const page = await app.open(WALLET, { account: 'complete' });
  await page
    .getByRole('button', { name: /Corriger$/ })
    .first()
    .click();
  await expect(page.locator('app-supporting-document')).toBeVisible();
  // Checked after the form is visible, since a count of 0 would also hold before anything has
  // opened.
  await expect(page.locator('app-swipe-to-action')).toHaveCount(0);
});

// Each row makes one test: the first item completes its title, the second is merged into the order
// for the next `validateItem` answer.
for (const [what, fault] of [
  // Three times, since the browser itself repeats a request after a broken connection.
  ['gets lost', { isLost: true, times: 3 }],
  ['comes after 8 seconds', { delayMs: 8000 }],
  ['is an error, though the ticket is in use', { isCut: true, error: 'Gave up' }],
] as const)
  test(`a validation whose answer ${what} uses only one trip`, async ({ app, backend }) => {
    const page = await app.open(WALLET, { account: 'complete' });
    await page.getByRole('button', { name: /^Carnet de 10 tickets.*Valider$/ }).click();
    await backend.next({ name: 'validateItem', ...fault });
    await swipe(page);
    const ticket = page.locator('app-valid-ticket').first();
    // The limit of 15 seconds leaves room for the answer that takes 8.
    await expect(ticket.locator('.earlier')).toHaveCount(5, { timeout: 15_000 });
    const sent = (await backend.log('validateItem')).map(({ variables }) => variables['currentDate']);
    // A lost answer must lead to more than one request, the other faults to just one. In each case
    // there is one distinct `currentDate`, so a repeat carries the date of the first attempt:
    // [true, 1] for the lost answer, else [false, 1].
    expect([sent.length > 1, new Set(sent).size]).toEqual(['isLost' in fault, 1]);
  });

test('a bus ticket is validated by a scan, and a car-pooling ticket by a swipe', async ({ app, backend }) => {
  const visit = { edition: 'full', network: 'ydv2-aubrane', account: 'subscribed' } as const;
  const page = await app.open('/shop/buy/aubrane:vosca;tab=wallet', visit);
  await acceptNewTerms(page);
  await page.getByRole('button', { name: /Ticket 1 trajet.*Valider$/ }).click();
  await page.getByRole('button', { name: 'Scanner le code' }).click();
  await page.locator('app-valid .back').click();
  // Takes the first logged request, the one from the scan. It has to be read after leaving the
  // ticket and before the swipe below adds another validation.
  const [{ variables }] = await backend.log('validateItem');
  expect(variables['input']).toMatchObject({ qrCodeId: expect.stringMatching(/^https:/) });

  await page.getByRole('button', { name: /^Place en covoiturage.*Valider$/ }).click();
  await swipe(page);
  expect(await read(page.locator('app-valid-ticket').first())).toMatchObject({ format: 'Aztec', text: 'CB2D SAMPLE' });
  // Compares the whole list, so a second enrolment would fail as well as a missing one.
  expect((await backend.log('Enrollment')).map((request) => request.variables['service'])).toEqual(['aubrane:covoit']);
});
