/*
 * Tests how PoisService requests, groups and draws points, with the fetch service and the address
 * conversion replaced by small fakes. The request tests queue an answer, call the service, and
 * check both the groups and the arguments of the latest request. The drawing test records the
 * calls to a fake map, and the last table checks the percentage by itself.
 */
import { TestBed } from '@angular/core/testing';
import { PoiFetchService } from '@core/api/poi/poi-fetch.service';
import { AddressMapSource, AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import { PoisService, type PoiMap } from './pois.service';
import type { StationFigures } from './station-figures';

/**
 * These mocks are created once for all tests. Answers are therefore queued for a single call, and
 * the checks look at the last call, whatever earlier tests have sent.
 */
const getPOIStations = vi.fn();
const getPOIStationsInRectangle = vi.fn();
const network = { id: 'ydv2-ostrel' };
let service: PoisService;

beforeEach(() => {
  // Keeps nothing but the id. The group keys must therefore come from the raw point, and the
  // expected lists show just the order of the places.
  const convertPOIAddressForMap = ({ id }: { id: string }) => ({ id });
  TestBed.configureTestingModule({
    providers: [
      { provide: PoiFetchService, useValue: { getPOIStations, getPOIStationsInRectangle } },
      { provide: AddressService, useValue: { convertPOIAddressForMap } },
    ],
  });
  service = TestBed.inject(PoisService);
});

const poi = (id: string, source: string, category: string) => ({ id, poiCategory: { source, category } });

it('groups the places around a position by their type, the nearest first', async () => {
  const around = () => service.getPoisStation(network, { latitude: 47, longitude: 5.3 });
  const pois = [
    poi('1', 'pedralo', 'bicycle_rental'),
    poi('2', 'open-street-map', 'parking'),
    poi('3', 'pedralo', 'bicycle_rental'),
  ];
  getPOIStations.mockResolvedValueOnce({ data: { network: { pois: { pois } } } });
  expect(await around()).toEqual({
    'pedralo/bicycle_rental': [{ id: '1' }, { id: '3' }],
    'open-street-map/parking': [{ id: '2' }],
  });
  // The request has the longitude first, although the caller gives the latitude first. Sources and
  // limit are the defaults, with the network's own id as the second source.
  expect(getPOIStations.mock.lastCall?.[0]).toMatchObject({
    coord: [5.3, 47],
    sources: ['open-street-map', 'ydv2-ostrel'],
    limit: 25,
  });

  // An empty answer has to give undefined and not an empty object, so callers can tell that
  // nothing was found.
  getPOIStations.mockResolvedValueOnce({ data: { network: { pois: { pois: [] } } } });
  expect(await around()).toBeUndefined();
});

it('requests each category of places only once for an area of the map', async () => {
  // Here navitia is an object and only its area is null. That means an area without points, so the
  // search around the middle must not start.
  getPOIStationsInRectangle.mockResolvedValueOnce({ data: { network: { navitia: { area: null } } } });
  const box = { swCornerCoord: [5, 46], neCornerCoord: [6, 47] } as const;
  const types = ['parking', 'museum', 'parking'].map((category) => ({ category }));
  const rectangle = { swCornerCoord: [...box.swCornerCoord], neCornerCoord: [...box.neCornerCoord] } as never;
  expect(await service.getPoiInRectangle(rectangle, types, ['designa'], network)).toBeUndefined();
  expect(getPOIStationsInRectangle.mock.lastCall?.[0]).toMatchObject({ poiTypes: ['parking', 'museum'], sources: ['designa'] });
});

it('loads the places around the map’s centre if the network has no timetable', async () => {
  // With navitia itself null, the service makes a second request around a position, which the next
  // mock answers.
  getPOIStationsInRectangle.mockResolvedValueOnce({ data: { network: { navitia: null } } });
  getPOIStations.mockResolvedValueOnce({ data: { network: { pois: { pois: [poi('1', 'pedralo', 'bicycle_rental')] } } } });
  const rectangle = { swCornerCoord: [5, 46] as [number, number], neCornerCoord: [6, 47] as [number, number] };
  const found = await service.getPoiInRectangle(rectangle, [{ category: 'bicycle_rental' }], ['pedralo'], network);
  expect(found).toEqual({ 'pedralo/bicycle_rental': [{ id: '1' }] });
  // The middle of the rectangle is (5 + 6) / 2 = 5.5 and (46 + 47) / 2 = 46.5, and the given
  // sources are kept.
  expect(getPOIStations.mock.lastCall?.[0]).toMatchObject({ coord: [5.5, 46.5], sources: ['pedralo'] });
});

it('draws the places of active types, and only stations with their gauge', async () => {
  const map = { addClusters: vi.fn(), addPoiInterest: vi.fn() };
  const type = (id: string, kind: PoiCategoryConfig['type'], active = true) => {
    const [source, category] = id.split('/');
    return { id, source, category, type: kind, active, error: null };
  };
  const types = [
    type('pedralo/bicycle_rental', 'mobility'),
    type('open-street-map/parking', 'mobility'),
    type('open-street-map/museum', 'interest'),
    type('citiz/car_sharing', 'mobility', false),
    type('izivia/charging', 'mobility'),
  ];
  const groups = Object.fromEntries(types.map(({ id, source, category }) => [id, [poi(id, source, category) as AddressMap]]));
  // This type is active but has no places, so it must not reach the map, just like the inactive
  // type that does have one.
  groups['izivia/charging'] = [];
  expect(await service.displayPoiInRectangle(groups, map as unknown as PoiMap, network, types)).toBe(groups);
  // Takes the gauge of the first place and the layer id from each call. The bike station has no
  // figures and gets -1, while the car park's source has no gauge, so the field is missing.
  const drawn = (draw: typeof map.addClusters) => draw.mock.calls.map(([[{ percentCapacity }], id]) => [id, percentCapacity]);
  expect(drawn(map.addClusters)).toEqual([
    ['pedralo/bicycle_rental', -1],
    ['open-street-map/parking', undefined],
  ]);
  expect(drawn(map.addPoiInterest)).toEqual([['open-street-map/museum', undefined]]);
});

// For shared cars, the free ones are the capacity minus those in use: (4 - 1) / 4 gives 75. Zero
// in use must count as a known number and give 100, while null gives -1. The last source has no
// rule for free vehicles, so its four free spaces don't count.
it.each<[string, StationFigures, number]>([
  ['pedralo', { capacity: 20, availableSlots: 5 }, 25],
  ['pedralo', { capacity: 20, availableSlots: 20 }, 100],
  ['pedralo', { capacity: 20, availableSlots: 0 }, -1],
  ['pedralo', { capacity: 20, availableSlots: null }, -1],
  ['citiz', { capacity: 4, closed: 1 }, 75],
  ['citiz', { capacity: 4, closed: 0 }, 100],
  ['citiz', { capacity: 4, closed: 4 }, -1],
  ['citiz', { capacity: 4, closed: null }, -1],
  ['designa', { capacity: 4, available: 4 }, -1],
])('computes the gauge of a station (%s with %o): %d percent', (source, data, percent) => {
  const station = {
    type: AddressMapType.POI,
    source: AddressMapSource.Map,
    data: data as AddressMap['data'],
    poiCategory: { source, category: '' },
  };
  expect(service.getPercentCapacity(station)).toBe(percent);
});
