/*
 * Renders the real footer with a real router and checks which tabs appear, which one is active and
 * what a tap does. Connectivity, analytics, user and sheets are replaced by small fakes, of which
 * the connectivity signal and the sheet spy are shared by all tests and reset in setUp. That
 * function opens "/home" and returns helpers that read the drawn tabs or act on them and then
 * wait. No translations are loaded, so tabs are found by their translation keys.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, withRouterConfig } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { of } from 'rxjs';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { aNetwork, aService, provideNetwork } from '@core/foundation/network/network.fixture';
import { UserService } from '@core/identity/user/user.service';
import { FooterComponent } from './footer.component';

/**
 * There is no route for the map, so a tap on its tab can't open a page. The test of failed
 * openings relies on that.
 */
const PAGES = ['home', 'success', 'mobility/home', 'mobility/tuto', 'schedules/:tab', 'shop/:tab/:service'];
const HOME = 'footer.home';
const TICKETS = 'footer.tickets';
const MENU = 'quenvo.core.footer.more';

/**
 * Starts without a status, which the footer counts as connected. Tests go offline by setting it
 * after setUp.
 */
const connectivity = signal<{ networkAvailable?: boolean }>({});
const openSheet = vi.fn(async () => undefined);

/** Draws the tabs on "/home", for a network with this number of services. */
async function setUp(serviceCount: number, { hasShop = true, config = {} } = {}) {
  connectivity.set({});
  openSheet.mockReset();
  // The ids count from zero, so a single service is "ostrel:0", as in the shop's address expected
  // below.
  const services = Array.from({ length: serviceCount }, (_, index) => aService(`ostrel:${index}`));
  const user = { current: signal(null), getPictureState: () => of(null), getProfilPicture: async () => null };
  const routes = PAGES.map((path) => ({ path, children: [] }));
  TestBed.configureTestingModule({
    providers: [
      provideRouter(routes, withRouterConfig({ resolveNavigationPromiseOnError: true })),
      provideTranslateService(),
      provideNetwork(aNetwork({ services, ...(hasShop ? {} : { shops: [] }) })),
      { provide: InternetService, useValue: { current: connectivity } },
      { provide: AnalyticsService, useValue: { sendEvent: async () => undefined } },
      { provide: UserService, useValue: user satisfies Partial<UserService> },
      { provide: ModalService, useValue: { open: openSheet, closeAll: async () => undefined } },
    ],
  });
  // Must come before the footer is created, which reads the menu's component from the
  // configuration in a field. The test's own settings are spread last and win.
  TestBed.inject(ConfigService).set({ 'footer.menu.component': async () => class Menu {}, ...config });
  const fixture = TestBed.createComponent(FooterComponent);
  const router = TestBed.inject(Router);
  const tabs = () => [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')];
  const settle = async () => {
    // A timer runs after the promises that are already settled, so a navigation or a failed sheet
    // gets its turn before the view is awaited.
    await new Promise((resolve) => setTimeout(resolve));
    await fixture.whenStable();
  };
  // Only now, with the footer listening: it learns the address from the router's events, and would
  // show no tabs if this navigation had ended before it was created.
  await router.navigateByUrl('/home');
  await settle();
  return {
    router,
    names: () => tabs().map((tab) => tab.ariaLabel),
    active: () => tabs().find((tab) => tab.ariaCurrent)?.ariaLabel,
    isLocked: () => !!(fixture.nativeElement as HTMLElement).querySelector('nav[inert]'),
    goTo: (url: string) => router.navigateByUrl(url).then(settle),
    tap: async (name: string) => {
      // A name that matches no tab taps nothing and raises no error, so names must be exact.
      tabs()
        .find((tab) => tab.ariaLabel === name)
        ?.click();
      await settle();
    },
  };
}

// The last row has the same single service as the second, but the configuration overrides the
// count and brings the tabs for several services.
it.each([
  [0, {}, ['footer.home', 'other.schedule', 'quenvo.core.footer.account', 'footer.map', MENU]],
  [1, {}, ['footer.home', 'other.schedule', 'footer.tickets', 'footer.map', MENU]],
  [2, {}, ['footer.home', 'quenvo.core.footer.mobility', 'quenvo.core.footer.account', 'footer.map', MENU]],
  [
    1,
    { 'multiple-services-footer': true },
    [HOME, 'quenvo.core.footer.mobility', 'quenvo.core.footer.account', 'footer.map', MENU],
  ],
])('shows the tabs for a network with %i services and the configuration %j', async (count, config, expected) => {
  const { names } = await setUp(count, { config });
  expect(names()).toEqual(expected);
});

it('marks the tab of the open page, and hides all tabs on full-screen pages', async () => {
  const { active, goTo, names } = await setUp(2);
  expect(active()).toBe(HOME);
  // This address also begins with "/mobility", so it shows that the list of full-screen pages wins
  // over the active tab.
  await goTo('/mobility/tuto');
  expect(names()).toEqual([]);
  await goTo('/mobility/home');
  expect(active()).toBe('quenvo.core.footer.mobility');
});

// Without a shop the tab is still drawn, but its tap is ignored, so the address stays "/home".
it.each([
  [true, '/shop/buy/ostrel:0'],
  [false, '/home'],
])('opens the shop from the tab "tickets" if there is one (%s): %s', async (hasShop, expected) => {
  const { router, tap } = await setUp(1, { hasShop });
  await tap(TICKETS);
  expect(router.url).toBe(expected);
});

it('reacts to further taps after a page or the menu couldn’t be opened', async () => {
  const { router, tap } = await setUp(1);
  await tap('footer.map');
  // Only the next opening fails. The second tap on the menu must therefore reach the spy again,
  // which makes two calls.
  openSheet.mockRejectedValueOnce(new Error('No such chunk'));
  // The footer logs the failed opening. This keeps the expected error out of the test's output.
  vi.spyOn(console, 'error').mockReturnValue();
  await tap(MENU);
  await tap(MENU);
  expect(openSheet).toHaveBeenCalledTimes(2);
  await tap('other.schedule');
  expect(router.url).toBe('/schedules/Line');
});

// In both rows the menu stays shut. The setting only decides whether the whole bar becomes inert
// as well.
it.each([
  [{}, false],
  [{ 'offline.purchase.allow': true }, true],
])('doesn’t open the menu without a connection, and with %j locks all tabs: %s', async (config, expected) => {
  const { isLocked, tap } = await setUp(1, { config });
  connectivity.set({ networkAvailable: false });
  await tap(MENU);
  expect(openSheet).not.toHaveBeenCalled();
  expect(isLocked()).toBe(expected);
});
