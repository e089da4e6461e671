/*
 * Runs the real NearestService against a faked backend, connection, translation and toaster, so
 * that the tests see the query that goes out and the result that comes back. The helpers build
 * places at a measured distance from one fixed position, and answers with just the nesting that
 * the service reads. The fakes are shared by all tests and reset before each one, so a test sets
 * up its own answers first.
 */
import { TestBed } from '@angular/core/testing';
import { DeparturesFetchService } from '@core/api/departures/departures-fetch.service';
import type { FragmentPoiStationsFragment } from '@core/api/fragments.generated';
import { AddressMapSource, AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { StopAreasAround } from './nearest-element';
import { NearestService } from './nearest.service';

const network = { id: 'ydv2-ostrel', name: 'Ostrel' };
const position: DevicePosition = { coords: { latitude: 47, longitude: 5.3, accuracy: 10 }, timestamp: 0 };
const fetch = { getMainDepartures: vi.fn(), getStopAreas: vi.fn(), getFavoritesLines: vi.fn() };
const enabled = vi.fn();
/**
 * The fake InternetService reads this variable at each call, so a test can go offline after the
 * service has been created.
 */
let networkAvailable = true;
let nearest: NearestService;

/** A place this far north of the passenger. */
const north = (metres: number) => [5.3, 47 + metres / 111_195];
/**
 * One departure per mode, holding only the path to the mode's id. Without arguments the list is
 * empty.
 */
const leaving = (...modes: string[]) => modes.map((id) => ({ route: { line: { commercialMode: { id } } } }));
const aStop = (name: string, metres: number, departures: unknown = leaving('BUS')) => ({
  name,
  coord: { type: 'Point', coordinates: north(metres) },
  departures,
});
/**
 * Without arguments the network is present but its list of stops is empty, which is not the same
 * as a failed request.
 */
const answerOf = (...stopAreas: object[]) => ({ data: { network: { navitia: { stopAreas: { stopAreas } } } } });

// The reset also drops answers that were queued but not used, so none leaks into the next test.
beforeEach(() => {
  vi.resetAllMocks();
  networkAvailable = true;
  TestBed.configureTestingModule({
    providers: [
      { provide: DeparturesFetchService, useValue: fetch },
      { provide: InternetService, useValue: { current: () => ({ networkAvailable }) } },
      { provide: I18nService, useValue: { instant: () => '$line is lost' } },
      { provide: ToasterService, useValue: { enabled } },
    ],
  });
  // With this flag the network's own id joins the default sources.
  TestBed.inject(EnvService).setEnv({ specificPoi: true } as EnvConfig);
  nearest = TestBed.inject(NearestService);
});

it('loads the requested data around the passenger, and returns null after a failure', async () => {
  // The answers are used up in this order: the first call succeeds, the second is rejected.
  fetch.getMainDepartures.mockResolvedValueOnce({ data: { network: null } }).mockRejectedValueOnce(new Error('lost'));
  // An answer without a network is still an answer, and is passed on unchanged.
  expect(await nearest.getNearestElements(network, position, { withDepartures: true })).toEqual({ network: null });
  expect(fetch.getMainDepartures.mock.lastCall?.[0]).toMatchObject({
    coord: [5.3, 47],
    sources: ['open-street-map', 'ydv2-ostrel'],
    withDepartures: true,
    withPoi: false,
  });
  expect(await nearest.getNearestElements(network, position)).toBeNull();
});

it('lists nearby stops that have departures, and places within 1000 m', () => {
  // Only Gare stays: Port has an empty list of departures and Halles has null. Its second BUS adds
  // no second entry to typeTab.
  const stopAreas = [aStop('Gare', 100, leaving('BUS', 'TRAM', 'BUS')), aStop('Port', 200, []), aStop('Halles', 300, null)];
  const around = { stopAreas } as unknown as StopAreasAround;
  expect(nearest.manageDepartures(around, position)).toMatchObject([
    { name: 'Gare', type: 'stops', typeTab: ['BUS', 'TRAM'], distance: expect.closeTo(100, 0) as number },
  ]);
  // One place on each side of the limit of 1000 m.
  const pois = [999, 1001].map((metres) => ({ coord: north(metres), poiCategory: { source: 'pedralo' } }));
  expect(nearest.managePois(pois as unknown as FragmentPoiStationsFragment[], position)).toMatchObject([
    { type: 'pedralo', distance: expect.closeTo(999, 0) as number },
  ]);
});

describe('the departures of favourites', () => {
  // The name contains markup, to show that it is escaped in a toast but left as it is in the
  // result.
  const favorite = (type: AddressMapType, id: string): AddressMap => ({
    type,
    id,
    name: `<b>${id}</b>`,
    coord: [5, 47],
    source: AddressMapSource.Favorite,
    line: { code: id },
  });
  // The stop stands between the lines, so the result must be split by type while the lines keep
  // their order.
  const favorites = [
    favorite(AddressMapType.Line, 'C1'),
    favorite(AddressMapType.StopArea, 'Gare'),
    favorite(AddressMapType.Line, 'C2'),
    favorite(AddressMapType.Line, 'C3'),
  ];
  // Runs after the outer beforeEach, whose reset would otherwise remove these answers.
  beforeEach(() => {
    fetch.getStopAreas.mockResolvedValue(answerOf(aStop('Gare', 50)));
    // C1 has a stop nearby, C2 fails and C3 has no stop.
    fetch.getFavoritesLines.mockImplementation(async ({ line }: { line: string }) => {
      if (line === 'C2') throw new Error('lost');
      return line === 'C1' ? answerOf(aStop('Halles', 20)) : answerOf();
    });
  });

  it('keep their order, with a gap for a line that can’t be loaded', async () => {
    const found = await nearest.getFavorites(network, favorites, position);
    expect(found.StopArea).toMatchObject([{ name: 'Gare', type: 'stops', distance: expect.closeTo(50, 0) as number }]);
    expect(found.Line).toMatchObject([
      { code: 'C1', type: 'lines', stopArea: { name: 'Halles' } },
      undefined as never,
      { code: 'C3', name: '<b>C3</b>', stopArea: null },
    ]);
    // The whole list of calls is compared, so C3, which merely has no stop, must not cause a
    // toast.
    expect(enabled.mock.calls).toMatchObject([[{ id: 'failedGetLine', content: '&lt;b&gt;C2&lt;/b&gt; is lost' }]]);
  });

  it('have no distances without a position, and show no failure without a connection', async () => {
    networkAvailable = false;
    const found = await nearest.getFavorites(network, favorites, null);
    // C2 still leaves its gap: being offline silences the toast but doesn't change the result.
    expect(found.Line).toMatchObject([{ distance: null }, undefined as never, {}]);
    expect(enabled).not.toHaveBeenCalled();
  });
});
