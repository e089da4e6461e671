/*
 * Tests the detail of a journey through its rendered page: the messages for disturbed lines, the
 * favourite star, closing, the names of modes and places, and the price with its tickets. The draw
 * function sets up the component with stubbed services and returns the page, a way to tap a button
 * by name and the mocks to check. No translations are loaded, so the page shows translation keys,
 * and the tests look for these. The price and its tickets are worked out by the real code from the
 * fares below.
 */
import { registerLocaleData } from '@angular/common';
import localeFr from '@angular/common/locales/fr';
import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FaresConfig } from '@core/api/schema.generated';
import { AddressMapSource, AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import type { ConfigOverlay } from '@core/foundation/config/default-config';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { aNetwork } from '@core/foundation/network/network.fixture';
import { NetworkService } from '@core/foundation/network/network.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { ConduentFareService } from '@core/journeys/fares/conduent-fare.service';
import { JourneyService } from '@core/journeys/planners/journey.service';
import type { Journey } from '@core/journeys/planners/planned-journey';
import { adjustValues } from '@core/journeys/results/adjust-values';
import { aJourney, aSection } from '@core/journeys/results/journey.fixture';
import type { Shown } from '@core/journeys/results/shown-journey';
import { FavoriteStarService } from '@core/schedules/favorites/favorite-star.service';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';
import { OrderService } from '@core/shop/order/order.service';
import { Platform } from '@ionic/angular/platform';
import { ShopsService } from '@core/shop/order/shops.service';
import { provideTranslateService } from '@ngx-translate/core';
import { Subscription } from 'rxjs';
import { DetailComponent } from './detail.component';
import { JourneyTicketsService } from './journey-tickets.service';

// Angular can format numbers and prices for French only once this data is registered, and the
// tests expect prices such as "3,10 €".
registerLocaleData(localeFr);

const alerts = [{ alertHeaderText: 'Works' }] as NonNullable<Journey['sections'][number]['alerts']>;
/**
 * Each ride lasts an hour, which matters for the number of tickets. The label follows from the
 * code unless it is given: code A gets "Ligne A".
 */
const ride = (id: string, code: string, isDisturbed = true, label = `Ligne ${code}`) =>
  aSection({ id, code, label, duration: 3600, alerts: isDisturbed ? alerts : [] });
const ticket = (id: string, amount: number) => ({ id, amount, currencyCode: 'EUR', routes: [] });
/**
 * The amount is the sum of both tickets, 150 + 160 = 310. The optimized price has to differ from
 * it, or the tests couldn't tell the two apart.
 */
const fare = { amount: 310, currencyCode: 'EUR', tickets: [ticket('fare:single', 150), ticket('fare:funicular', 160)] };
/**
 * Ride B has no alert and has to be missing from the messages. The third ride has an empty code,
 * so it can be found only by its label.
 */
const disturbed = aJourney({ fare, sections: [ride('1', 'A'), ride('2', 'B', false), ride('3', '', true, 'Funiculaire')] });
const place = (name: string): AddressMap => ({ type: AddressMapType.Geocoder, source: AddressMapSource.Map, name });
const trip = { departure: place('Home'), arrival: place('Work') };

/**
 * Without arguments this draws the disturbed journey with GTFS fares and no switches of its own. A
 * test passes only what it changes.
 */
async function draw(config: ConfigOverlay = {}, fares = FaresConfig.GTFS, shown = disturbed) {
  const [addAllItemsToOrderAndOpenCart, navigateToNotifications, toggle] = [vi.fn(), vi.fn(), vi.fn()];
  // These providers stand before the stubs in the list below, since the last provider for a token
  // wins.
  const { providers } = aPassenger();
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      ...providers,
      {
        provide: NetworkService,
        useValue: { current: signal(aNetwork()), getFareConfig: () => fares } satisfies Partial<NetworkService>,
      },
      { provide: AnalyticsService, useValue: { sendEvent: () => undefined } },
      { provide: FavoriteStarService, useValue: { isFavorite: () => false, toggle } },
      { provide: JourneyTicketsService, useValue: { addAllItemsToOrderAndOpenCart } },
      ...[ConduentFareService, JourneyService, ModalService, PagesService, ShopsService].map((provide) => ({
        provide,
        useValue: {},
      })),
      { provide: Platform, useValue: { backButton: { subscribeWithPriority: () => new Subscription() } } },
      { provide: OrderService, useValue: { getQuantityInCart: () => 2 } },
      { provide: NotificationsService, useValue: { navigateToNotifications } },
    ],
  });
  // Has to come before the component is created, because the component reads its switches while
  // its fields are set up.
  TestBed.inject(ConfigService).set(config);
  // A signal, so that the output below can set it to null and close the detail as a real parent
  // does.
  const journey = signal<Shown<Journey> | null>(adjustValues(shown) as Shown<Journey>);
  const fixture = TestBed.createComponent(DetailComponent, {
    bindings: [
      inputBinding('journey', journey),
      inputBinding('trip', () => trip),
      outputBinding('callbackDetailFn', () => journey.set(null)),
    ],
  });
  // Waits for the first rendering; before that the buttons don't exist.
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  // Finds a button by its whole text or its aria-label, as the buttons with only an icon have no
  // text. If none matches, the click throws and the test fails at that point. It then waits, so
  // the page is up to date when the test goes on.
  const tap = async (name: string) => {
    const names = (button: Element) => [button.textContent.trim(), button.getAttribute('aria-label')];
    [...host.querySelectorAll('button')].find((button) => names(button).includes(name))!.click();
    await fixture.whenStable();
  };
  return { host, tap, addAllItemsToOrderAndOpenCart, navigateToNotifications, toggle };
}

it('opens the messages for disturbed lines, saves the journey as a favourite, and closes', async () => {
  const { host, tap, navigateToNotifications, toggle } = await draw();
  // The plural key, because two of the three lines are disturbed.
  expect(host.textContent).toContain('itinerary.alert.alertOnLines');
  await tap('itinerary.alert.learnMore');
  // B is missing because its ride has no alerts, and "Funiculaire" stands in for the empty code of
  // the third ride.
  const searchParams = { lines: ['A', 'Funiculaire'], hiddenLines: ['Ligne A', 'Funiculaire', '*'] };
  expect(navigateToNotifications).toHaveBeenCalledWith({ searchParams, comingFromItineraryAlert: true });
  await tap('aria.list.addFavorite');
  expect(toggle).toHaveBeenCalledWith(trip, AddressMapType.Itinerary);
  await tap('aria.itinerary.closeDetail');
  // The sheet may stay in the page with the class "leaving" while its closing animation runs, so
  // only a sheet without that class counts as open.
  expect(host.querySelector('app-journey-sheet:not(.leaving)')).toBeNull();
});

it('shows an unknown mode with the planner’s name and without a picture', async () => {
  // With no code and a mode that isn't known, the name of the mode is all there is to show for
  // this ride.
  const sections = [aSection({ code: '', commercialMode: 'Funiculaire', direction: 'Citadelle' })];
  const { host } = await draw({}, FaresConfig.GTFS, aJourney({ sections }));
  // The template breaks its text over several lines, so runs of white space are reduced to one
  // space before comparing.
  expect(host.textContent.replace(/\s+/g, ' ')).toContain('itinerary.takeMode Funiculaire itinerary.direction Citadelle');
  expect(host.querySelector('app-ride-step img')).toBeNull();
});

it('writes "stop" before the names of stops, but not before addresses', async () => {
  // Only the type name marks this place as an address. The coordinates are borrowed from the
  // fixture, as they don't matter here.
  const home = { __typename: 'Address' as const, id: 'home', name: '52 Rue Haute', label: null, coord: aJourney().from.coord };
  // The first section starts at the address and the second at the fixture's own stop, so one
  // journey covers both cases.
  const { host } = await draw({}, FaresConfig.GTFS, aJourney({ sections: [aSection({ from: home }), aSection()] }));
  const places = [...host.querySelectorAll('app-journey-step h3')].map(({ textContent }) => textContent.trim());
  // Only the first two headings are compared, the starts of the two sections. The stop is matched
  // by its beginning, so the rest of its name may vary.
  expect(places.slice(0, 2)).toEqual(['52 Rue Haute', expect.stringMatching(/^other\.stop Les Tanneries/)]);
});

const enabled = { 'shop.itinerary.enabled': true };
/**
 * Includes the switch for the shop, because the optimization alone doesn't make the price appear.
 */
const optimized = { ...enabled, 'shop.itinerary.journey-tickets-optimization.enabled': true };

// The same journey with both ways of pricing. The first row takes the planner's fare, 310 cents
// for two different tickets. The second buys a single ticket for each of the three rides of an
// hour, 3 × 150 = 450.
it.each([
  ['the whole fare', enabled, '3,10 €', ['single', 'funicular']],
  ['a ticket for each hour', optimized, '4,50 €', ['single', 'single', 'single']],
])('shows the price of a journey, and adds its tickets to the cart: %s', async (_, config, price, variants) => {
  const { host, tap, addAllItemsToOrderAndOpenCart } = await draw(config);
  // French prices have a no-break space before the euro sign. It is turned into a plain one, or
  // the expected text wouldn't match.
  expect(host.textContent.replace(/\s/g, ' ')).toContain(price);
  await tap('itinerary.priceEstimationLearnMore');
  // Checks the order and the repeats of the variants too: three equal tickets must reach the cart
  // as three entries, in a single call.
  expect(addAllItemsToOrderAndOpenCart).toHaveBeenCalledExactlyOnceWith(variants);
});

// Each row breaks one of the conditions for a price and keeps the other two: the switch for the
// shop, GTFS fares, and a fare on the journey.
it.each([
  ['if the edition sells no tickets for journeys', {}, FaresConfig.GTFS, disturbed],
  ['if another operator sets the fares', enabled, FaresConfig.CONDUENT, disturbed],
  ['if the journey has no fare', enabled, FaresConfig.GTFS, { ...disturbed, fare: null }],
])('shows no price %s', async (_, config, fares, shown) => {
  const { host } = await draw(config, fares, shown);
  // This key is also the beginning of the key on the button that adds the tickets, so the check
  // covers both the price and that button.
  expect(host.textContent).not.toContain('itinerary.priceEstimation');
});
