/*
 * Renders a home card with its child components and checks the rows it shows and the page that a
 * tap opens. The clock, page navigation, address conversion and configuration are replaced before
 * each test, and show draws the card from a fixture. A test that needs other configuration or
 * modules sets them before it calls show.
 */
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { AddressService } from '@core/foundation/addresses/address.service';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { CardingSwiperHomeComponent } from './carding-swiper-home.component';
import type { HomeElement } from './home-element';
import { aDeparture, aLine, aStation, aStop } from './home-element.fixture';

/**
 * Shared by the tests, hence the reset in beforeEach: calls left from an earlier test would break
 * the exact list of calls expected below.
 */
const open = vi.fn();
/**
 * Answer of getConfig whatever key is asked for. With null, a charging station opens on the map.
 */
let chargingPath: string | null;

async function show(data: HomeElement) {
  const element = signal(data);
  // Type and data come from one signal, so they can't contradict each other.
  const fixture = TestBed.createComponent(CardingSwiperHomeComponent, {
    bindings: [inputBinding('type', () => element().type), inputBinding('data', element)],
  });
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  // Queries again on each call, so that rows are counted as they are after an update.
  const rows = () => [...host.querySelectorAll<HTMLElement>('app-carding-one-passage')];
  return { host, rows, element, settle: () => fixture.whenStable() };
}

beforeEach(() => {
  // Only Date and setInterval are faked; promises and setTimeout stay real, so that waiting for
  // the fixture still works. The late hour puts a departure in 90 minutes past midnight.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval'], now: new Date('2026-03-18T23:00:00') });
  open.mockReset();
  chargingPath = null;
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      provideTexts(),
      { provide: PagesService, useValue: { open } },
      { provide: AddressService, useValue: { convertAddressForMap: ({ id }: { id: string }) => ({ id }) } },
      { provide: ConfigService, useValue: { getConfig: () => chargingPath } },
    ],
  });
});
afterEach(() => void vi.useRealTimers());

it('always shows three rows, names the day of departures after 24 hours, and removes those that have left', async () => {
  // From 23:00 on the 18th, 90 minutes lead to 00:30 on the 19th: within 24 hours, so no day is
  // named. 25 hours lead to midnight on the 20th, two calendar days ahead, hence the 2 at the end.
  const { host, rows, settle } = await show(aStop({ departures: [aDeparture(3), aDeparture(90), aDeparture(25 * 60)] }));
  expect(rows().map((row) => row.querySelector('.day')?.textContent.trim())).toEqual([
    undefined,
    undefined,
    expect.stringMatching(/2$/),
  ]);
  expect(host.querySelector('footer')?.textContent).toContain('Arrêt situé à 120\u00a0m');
  // Ten minutes later the first departure, due at 23:03, has left. Setting the time fires no
  // timer, so the clock is also advanced to let the interval run and the card filter again.
  vi.setSystemTime(new Date('2026-03-18T23:10:00'));
  vi.advanceTimersByTime(10_000);
  await settle();
  // The two remaining departures move up, and the third row stays without a time.
  expect(rows().map((row) => !!row.querySelector('app-passage-time'))).toEqual([true, true, false]);
});

it.each([
  [
    'a row of a stop, the line at that stop',
    () => aStop({ departures: [aDeparture(3)] }),
    '/schedules/detail-line',
    { stopInfos: { stopPoint: { id: 'gare' } } },
  ],
  [
    'a row of a line, the line',
    () => aLine({ stopArea: { name: 'Gare', departures: [aDeparture(3)] } }),
    '/schedules/detail-line',
    { line: { id: 'line-A' } },
  ],
])('opens, from %s, and nothing else', async (_, create, address, given) => {
  const { rows } = await show(create());
  rows()[0].click();
  await vi.waitFor(() => expect(open).toHaveBeenCalled());
  // The outer array must match in length, so a second page opened by the same tap would fail here.
  // In a stop's card, this depends on the row stopping the event before it reaches the card.
  expect(open.mock.calls).toMatchObject([[{ address }, given]]);
});

// The configured path matters only for the charging station: the car sharing station opens on the
// map although a path is set.
it.each([
  [aStop({ departures: [] }), null, '/schedules/detail-stop', { stop: { id: 'gare' } }],
  [aStation('izivia', 'charging-station'), null, '/map-quenvo', { type: 'POI', data: { id: 'izivia' }, service: 'izivia' }],
  [aStation('izivia', 'charging-station'), '/charging', '/charging', { type: 'POI', service: 'izivia' }],
  [aStation('citiz', 'car_sharing'), '/charging', '/map-quenvo', { type: 'POI', service: 'citiz' }],
])('opens the page that belongs to a card (%#): $2', async (element, path, address, given) => {
  chargingPath = path;
  const { host } = await show(element);
  host.click();
  await vi.waitFor(() => expect(open.mock.lastCall).toMatchObject([{ address }, given]));
});

it('shows only the title if two modules provide the same type of card', async () => {
  // Silences the expected error and counts it: the body logs the failed lookup instead of
  // throwing.
  const told = vi.spyOn(console, 'error').mockReturnValue();
  const modules = TestBed.inject(SharedComponentService);
  // Both modules claim the type by cardingTypeIds alone, as their sourceId is null. They are
  // registered before the card is drawn, because the body is looked up then.
  for (const serviceId of ['one', 'other']) {
    modules.addSharedComponentConfig({ serviceId, sourceId: null, cardingTypeIds: ['stops'], availableComponents: {} });
  }
  const { host, rows } = await show(aStop({ departures: [aDeparture(3)] }));
  expect([rows().length, host.textContent.includes('Gare'), told.mock.calls.length]).toEqual([0, true, 1]);
});
