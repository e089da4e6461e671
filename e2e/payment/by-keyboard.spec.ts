/*
 * Goes through a purchase and a search for departures with keys instead of taps. `press` and
 * `reach` work from the element that has the focus, so the checks with `toBeFocused` after a
 * dialog or page opens are part of the path: a lost focus would strand a keyboard user there.
 */
import { press, reach } from '../support/keyboard.ts';
import { test } from '../schedules/rush-hour.ts';
import { expect, texts } from '../support/test.ts';

const text = texts('fr');

test('a passenger buys a ticket with a new card and finds departures by keyboard alone', async ({ openAtRushHour, page }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const title = (name: string) => page.getByRole('heading', { name: text(name), level: 1 });
  const { keyboard } = page;

  await openAtRushHour('/shop/buy/ydv2-ostrel:plume', { account: 'complete' });
  await press(button(`${text('quenvo.core.item.addToShoppingCard')} Ticket 1 heure`));
  await expect(page.getByRole('dialog', { name: text('tickets.cart.title') })).toBeFocused();
  const change = button(text('tickets.cart.changeCard')).first();
  await press(change);
  await press(button(text('payments.addNewCard')));
  await expect(page.getByRole('dialog', { name: text('payments.addTitle') })).toBeFocused();
  await press(button(text('payments.addCard')));
  await expect(title('payments.title').last()).toBeFocused();
  // The card fields sit in the provider's frames, which load later than the sheet. Without this
  // wait, Tab could pass them by.
  await page.frameLocator('iframe[title=cardCvc]').getByRole('textbox').waitFor();
  // Card number, expiry 12/30 and security code, with a Tab into each field before typing.
  for (const digits of ['4242424242424242', '1230', '123']) {
    await keyboard.press('Tab');
    await keyboard.type(digits);
  }
  await press(button(text('payments.addCard')));
  // When the sheets close, the focus has to return to the button that opened them.
  await expect(change).toBeFocused();
  await press(button(text('tickets.cart.scrollToBuy')));
  await expect(title('purchase.confirmed.title')).toBeFocused();

  await press(button(text('purchase.confirmed.manage')));
  await press(page.getByRole('navigation').getByRole('button', { name: text('other.schedule') }), 'Shift+Tab');
  await reach(page.getByRole('tab', { name: text('schedule.lines') }));
  await keyboard.press('ArrowRight');
  await keyboard.press('Enter');
  await press(page.getByRole('button', { name: 'Hôtel de Ville', exact: true }));
  await expect(page.getByRole('heading', { name: 'Hôtel de Ville', level: 1 })).toBeFocused();
  // A single digit must follow "dans", so "dans 4 min" matches but "dans 12 min" doesn't. Rush
  // hour makes such a close departure likely.
  await reach(page.getByRole('link', { name: /^Ligne \w+ en direction de .+ dans \d min$/ }).first());
});
