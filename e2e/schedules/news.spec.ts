/*
 * Follows messages about traffic from a disrupted line, the notifications page and its settings.
 * The tests cover the filter by line, the way back, the mark for new messages, the reports to the
 * backend, subscriptions to lines and the verification of a phone number. What counts as read is
 * checked in the browser's storage for a visitor and in the backend's log for a signed-in
 * passenger. Most tests start at the shared rush hour, so that the same disruptions apply.
 */
import { openLine, openMenu } from '../support/passenger.ts';
import { expect, texts, type Page } from '../support/test.ts';
import { stored } from '../support/storage.ts';
import { test } from './rush-hour.ts';

const text = texts('fr');
const button = (page: Page, key: string) => page.getByRole('button', { name: text(key), exact: true });
const link = (page: Page, key: string) => page.getByRole('link', { name: text(key), exact: true });
/**
 * More than one page with a back arrow can be in the document, and a click on several matches
 * fails. The last one is taken.
 */
const goBack = (page: Page) => link(page, 'aria.header.goBack').last().click();
const messages = (page: Page) => page.locator('app-notifications-page').getByRole('article');
/**
 * Finds the mark inside the first message with this title. A count of 0 also results if the
 * message itself is missing, so wait for the list before checking that.
 */
const isNew = (page: Page, title: string) =>
  messages(page).filter({ hasText: title }).first().getByText(text('notifications.notRead'), { exact: true });
/**
 * Stored before the app starts, it marks the tutorial as seen. Tests of the notifications page
 * without it have to click through the tutorial first.
 */
const KNOWN = { TUTO_NOTIFICATIONS: true };
const FARE = 'Samedi, un ticket pour deux';
const LATE = 'Ligne C3 : jusqu’à 10 minutes de retard';

/**
 * Returns once the message's own heading is shown, so a caller can go back or leave straight away.
 */
async function openMessage(page: Page, title: string): Promise<void> {
  await messages(page).filter({ hasText: title }).first().getByRole('button').click();
  await expect(page.getByRole('heading', { name: title, level: 2 })).toBeVisible();
}

test('a disrupted line has a link to its messages, from which the back arrow returns to the line', async ({ openAtRushHour }) => {
  const page = await openAtRushHour('/schedules/Line', { stored: KNOWN });
  await openLine(page, 'C3');
  await link(page, 'schedule.learnMore').click();
  await expect(page.getByText(text('notifications.lineFiltersWarning', { lines: 'C3' }))).toBeVisible();
  // The filter leaves one message, the one about the delay on C3.
  await expect(messages(page)).toHaveCount(1);
  await expect(messages(page)).toContainText(LATE);
  await button(page, 'notifications.resetFilters').click();
  // An eleventh message proves that the filter is gone. It may lie below the visible part, so it
  // only has to be attached.
  await expect(messages(page).nth(10)).toBeAttached();
  // One step back must reach the line, although the filter was changed in between.
  await goBack(page);
  await expect(page.getByRole('heading', { name: 'Ligne C3', level: 1 })).toBeVisible();
});

test('the link of a disrupted line opens its messages, also after the tutorial or a message', async ({ openAtRushHour }) => {
  const page = await openAtRushHour('/schedules/Line');
  const filter = page.getByText(text('notifications.lineFiltersWarning', { lines: 'C3' }));
  const line = page.getByRole('heading', { name: 'Ligne C3', level: 1 });
  await openLine(page, 'C3');
  await link(page, 'schedule.learnMore').click();
  // Nothing is stored here, so the tutorial comes between the link and the messages. The filter
  // must survive it, and going back must skip it.
  await button(page, 'aria.swiper.next').click();
  await button(page, 'quenvo.core.mobility.tuto.ok').click();
  await expect(filter).toBeVisible();
  await goBack(page);
  await expect(line).toBeVisible();

  await page.getByRole('navigation').getByText(text('footer.home'), { exact: true }).click();
  await page.getByRole('button', { name: /notifications/i }).click();
  // Leaves a message open in the notifications before changing to the schedules. The link of the
  // line must then show the filtered list and not this message.
  await openMessage(page, FARE);
  await page.getByRole('navigation').getByText(text('other.schedule'), { exact: true }).click();
  await openLine(page, 'C3');
  await link(page, 'schedule.learnMore').click();
  await expect(filter).toBeVisible();
});

test('after a sign-out, the back button doesn’t show the message that the passenger was reading', async ({ openAtRushHour }) => {
  const page = await openAtRushHour('/notifications', { account: 'watched', stored: KNOWN });
  // The message stays open during the sign-out, so the browser's history still leads to it.
  await openMessage(page, FARE);
  const { entry } = await openMenu(page);
  await entry('menu.disconnect').click();
  await expect(page.getByText(text('account.logoutSuccess'))).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/\/notifications$/);
  // Waits for the list first: the count of 0 below would also hold on a page that is still empty.
  await expect(messages(page).first()).toBeVisible();
  await expect(page.locator('app-notification-detail')).toHaveCount(0);
});

test('a visitor sees the tutorial about notifications once, and messages shown earlier are no longer marked as new', async ({
  openAtRushHour,
  app,
}) => {
  const page = await openAtRushHour('/notifications');
  await button(page, 'aria.swiper.next').click();
  await button(page, 'quenvo.core.mobility.tuto.ok').click();
  // The message is new on the first visit, which gives the final check of this test its meaning.
  await expect(isNew(page, FARE)).toBeVisible();
  // The first page of the backend's answer only has messages of this tab.
  await page.getByRole('tab', { name: text('notifications.activity') }).click();
  await expect(messages(page).first()).toContainText('Enquête');
  await page.getByRole('tab', { name: text('notifications.info') }).click();
  // Leaves the page, after which the messages shown there are expected in the storage.
  await button(page, 'other.schedule').click();
  // The list must be stored before the app is opened again, as the second visit depends on it. The
  // optional access covers the time in which nothing is stored yet.
  await expect.poll(async () => ((await stored(page, 'NOTIFICATIONS')) as object[] | undefined)?.length).toBeGreaterThan(10);
  await app.go('/notifications');
  await expect(messages(page).first()).toBeVisible();
  await expect(isNew(page, FARE)).toHaveCount(0);
});

test('messages seen by a signed-in passenger are reported to the backend as read', async ({ openAtRushHour, backend }) => {
  const page = await openAtRushHour('/notifications', { account: 'watched', stored: KNOWN });
  await expect(isNew(page, FARE)).toBeVisible();
  await openMessage(page, FARE);
  // Opening one message reports that one alone; the others wait until the list is left.
  await expect.poll(async () => (await backend.log('ReadNotification')).length).toBe(1);
  await goBack(page);
  // Back in the list, a message that was seen but not opened still has its mark.
  await expect(isNew(page, LATE)).toBeVisible();
  // This second step back leaves the list, and the remaining messages are then reported: the log
  // grows from 1 to more than 10.
  await goBack(page);
  await expect.poll(async () => (await backend.log('ReadNotification')).length).toBeGreaterThan(10);
});

test('a passenger adds a line to their notifications and removes it', async ({ openAtRushHour, backend, expectErrors }) => {
  const page = await openAtRushHour('/notifications', { account: 'watched', stored: KNOWN });
  expectErrors(/status code 503/);
  // Makes one request for the subscriptions fail, so that the page has to offer "retry", and the
  // next attempt can succeed.
  await backend.next({ name: 'getInfoTrafficSubscriptions', status: 503 });
  await link(page, 'header.settings').click();
  await button(page, 'other.retry').click();
  // The same list shows the search results and the added lines, so its buttons first add and later
  // remove.
  const lines = page.locator('app-notifications-settings app-list').first().getByRole('listitem');
  await expect(page.getByText(text('account.notifications.noAddedLine'))).toBeVisible();
  const search = page.getByRole('textbox', { name: text('favourite.searchLine') });
  await search.fill('nocturne');
  await lines.getByRole('button', { name: `${text('other.add')} Nocturne 1` }).click();
  // Adding a line clears the search, and the list then falls back to the one line that was added.
  await expect(search).toHaveValue('');
  await expect(lines).toHaveText([/Nocturne 1/]);
  // After a reload the line can't come from the page's memory any more.
  await page.reload();
  // The button to remove names the line by its short code, while the one to add used its full
  // name.
  await lines.getByRole('button', { name: `${text('aria.list.remove')} N1` }).click();
  await expect(page.getByText(text('account.notifications.noAddedLine'))).toBeVisible();
});

test('a passenger who corrects their phone number gets the code at the new number', async ({ app, backend }) => {
  const page = await app.open('/account/notifications-settings', { account: 'uncertified-phone', stored: KNOWN });
  const phone = page.getByRole('textbox', { name: text('account.adress.numberPhone') });
  await phone.fill('06 11 22 33 44');
  await button(page, 'account.phone.receiveCode').click();
  const code = page.getByRole('textbox', { name: text('account.phone.verificationCodeTitle') });
  await expect(code).toBeVisible();
  // Corrects the number while the field for the first code is already open.
  await phone.fill('+32 470 12 34 56');
  await button(page, 'account.phone.resendSMSCode').click();
  // Waits for both messages, in order, before the second is read below. The first number was typed
  // in its national form: its leading 0 has become +33.
  await expect.poll(async () => (await backend.outbox()).map(({ to }) => to)).toEqual(['+33611223344', '+32470123456']);
  // Index 1 is the code sent to the corrected number.
  await code.fill((await backend.outbox())[1].code);
  // Once the code is accepted the number is locked, and the field shows it without its country
  // prefix.
  await expect(phone).not.toBeEditable();
  await expect(phone).toHaveValue('470123456');
});

// This edition shows the messages in another component, so the locators of the other tests don't
// fit here.
test('without push messages the news feed opens, and a double tap opens a link once', async ({ openAtRushHour, context }) => {
  const page = await openAtRushHour('/schedules/Line', { edition: 'full' });
  await openLine(page, 'C3');
  await link(page, 'schedule.learnMore').click();
  const items = page.locator('app-carding-notifications article');
  await expect(items.nth(3)).toContainText('Navette Centre & marché');
  const item = items.filter({ hasText: FARE }).first();
  // Opens, closes and opens the item again: the button must change its label each time, and the
  // link has to be visible at the end.
  for (const key of ['other.show', 'other.hide', 'other.show']) await item.getByRole('button', { name: text(key) }).click();
  // Listens before the click, since a page that opens earlier than the listener would be missed.
  const opened = context.waitForEvent('page');
  await item.getByText('En savoir plus').dblclick();
  await expect((await opened).getByRole('heading', { name: FARE })).toBeVisible();
  // The app and one opened page; a double tap that opened the link twice would make three.
  expect(context.pages()).toHaveLength(2);
});
