/*
 * Walks through planning a journey and buying, validating and showing a ticket with the keyboard
 * alone. reach moves the focus to an element, press also triggers it, and after each change of
 * view the test checks where the focus has landed. These checks are more than proof of arrival:
 * the next keys start from that place, so a lost focus would leave the passenger nowhere.
 */
import { standNear } from '../map/town-map.ts';
import { test } from '../schedules/rush-hour.ts';
import { press, reach } from '../support/keyboard.ts';
import { findByLetters } from '../support/passenger.ts';
import { expect, texts } from '../support/test.ts';

const text = texts('fr');

test.slow(); // maps are drawn without a graphics processor

test('a passenger plans a journey, and buys, validates and shows a ticket by keyboard, with the focus on each new title', async ({
  openAtRushHour,
  page,
}) => {
  await standNear(page, 'Les Vignes');
  await openAtRushHour('/home', { account: 'complete' });
  const { keyboard } = page;
  const button = (name: string | RegExp) => page.getByRole('button', { name });

  await press(button(text('home.goItinerary')));
  await expect(page.getByRole('heading', { name: text('itinerary.whereGoing') })).toBeFocused();
  await reach(page.getByRole('textbox', { name: text('itinerary.arrival') }));
  await keyboard.type('campus');
  // The letters are typed at the field of the planner, yet the search box must hold all of them.
  // None may get lost while one takes the place of the other.
  await expect(page.getByRole('searchbox', { name: text('itinerary.searchArrival') })).toHaveValue('campus');
  await press(await findByLetters(page, 'campus', 'Campus Sciences'));
  const journeys = page.getByRole('region', { name: text('aria.itinerary.journeys') });
  await expect(journeys).toBeFocused();
  // The number of journeys is meant for screen readers and may be invisible, so it only has to be
  // in the document.
  await expect(page.getByRole('status').filter({ hasText: /^\s*\d trajets\s*$/ })).toBeAttached();

  const steps = button(/^Voir les étapes.: Ligne .*, départ à 17:\d\d$/).first();
  await press(steps);
  await expect(page.getByRole('dialog', { name: text('aria.itinerary.detail') })).toBeFocused();
  // While the dialog is open, inert takes the journeys behind it out of the tab order.
  await expect(journeys).toHaveAttribute('inert');
  await keyboard.press('Escape');
  // Closing gives the focus back to the very button that opened the dialog, so the passenger goes
  // on from the same journey.
  await expect(steps).toBeFocused();

  await press(page.getByRole('navigation').getByRole('button', { name: text('footer.tickets') }));
  await press(button(`${text('quenvo.core.item.addToShoppingCard')} Ticket 1 heure`));
  await expect(page.getByRole('dialog', { name: text('tickets.cart.title') })).toBeFocused();
  await press(button(text('tickets.cart.scrollToBuy')));
  await expect(page.getByRole('heading', { name: text('purchase.confirmed.title') })).toBeFocused();
  await press(button(text('purchase.confirmed.activate')));
  await expect(page.getByRole('dialog', { name: text('tickets.validation.modal.title') })).toBeFocused();
  await press(button(text('tickets.validation.modal.scroll')));
  await expect(page.getByRole('dialog', { name: 'Camille Morvan' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Ticket 1 heure' }).first()).toBeVisible();
  await expect(page.getByRole('img', { name: text('aria.ticket.code') }).first()).toBeVisible();
  await keyboard.press('Escape');
  // Here Escape leads to the main heading of the shop rather than back to a button of the
  // purchase.
  await expect(page.getByRole('heading', { name: text('quenvo.core.shop.title'), level: 1 })).toBeFocused();
});
