/*
 * Checks the rules of the menu as tables: which entries are shown, which are greyed out, and which
 * service a title names. The rows of the first two tables lay a few fields over a basic entry made
 * by `menuEntry`, and pair it with one of the situations below.
 */
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { menuEntry } from '@core/foundation/config/menu-items';
import { isInactive, shouldDisplayElement, serviceOfTitle } from './menu-entry';

const visitor = {
  ...{ isConnected: false, isOnline: true, showSwiperShop: true },
  servicesState: { 'aubrane:mob': ServiceSubscriptionState.DISABLED },
};
/**
 * Replaces the visitor's whole `servicesState`, since a spread doesn't merge nested objects.
 */
const user = { ...visitor, isConnected: true, servicesState: { 'aubrane:mob': ServiceSubscriptionState.ENABLED } };
const offline = { ...user, isOnline: false };

// A service missing from `servicesState` gives `undefined`, which isn't ENABLED, so its entry is
// hidden as well.
it.each([
  ['a plain entry', {}, visitor, true],
  ['an entry for signed-in passengers', { needLogin: true }, visitor, false],
  ['an entry for signed-in passengers', { needLogin: true }, user, true],
  ['an entry of a service', { needService: 'aubrane:mob' }, visitor, false],
  ['an entry of a service', { needService: 'aubrane:mob' }, user, true],
  ['an entry of an unknown service', { needService: 'aubrane:citiz' }, user, false],
])('shows %s with %j to %j: %s', (_, entry, situation, expected) =>
  expect(shouldDisplayElement(menuEntry('menu.buy', '/shop', entry), situation)).toBe(expected),
);

// An empty link greys out an entry even if it has a modal. Only a group is exempt, and an empty
// `arrayElements` is enough to count as one, but `needNetwork` still applies to it.
it.each([
  ['/home', {}, offline, false],
  ['/home', { needNetwork: true }, offline, true],
  ['/home', { needNetwork: true }, user, false],
  ['', {}, user, true],
  ['/shop/buy/', {}, user, false],
  ['/shop/buy/', {}, { ...user, showSwiperShop: false }, true],
  ['', { modal: { component: 'HelpMessageComponent' as const, props: {}, cssClass: '' } }, user, true],
  ['', { arrayElements: [] }, user, false],
  ['', { arrayElements: [], needNetwork: true }, offline, true],
])('disables the menu entry "%s" with %j: $3', (link, entry, situation, expected) =>
  expect(isInactive(menuEntry('menu.buy', link, entry), situation)).toBe(expected),
);

it.each([
  ['quenvo.core.plume.title', 'plume'],
  ['menu.buy', 'menu'],
])('takes a menu entry’s service from its title: %s gives %s', (title, service) => expect(serviceOfTitle(title)).toBe(service));
