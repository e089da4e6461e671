/*
 * Checks which favourites FavoriteDeparturesService shows and in what order, when it asks for
 * departures, and how it reacts to failures. The function open() builds the service on fakes for
 * the saved list, the last visit, the position and the requests, and returns helpers that read the
 * cards and move the fake clock. The mocks getFavorites and places are shared by all tests, so
 * they are reset before each one. In an answer, an undefined or absent entry stands for a place
 * that couldn't be loaded, null for one that the network doesn't have.
 */
import { computed, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { FavoritePtObject } from '@core/api/schema.generated';
import { AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { aLine, aStop } from '@core/home/cards/home-element.fixture';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { NearestService } from '@core/map/nearby/nearest.service';
import { FavoritePlacesService } from '@core/schedules/favorites/favorite-places.service';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import { FavoriteDeparturesService, type FavoriteCard } from './favorite-departures.service';

const { StopArea, Line } = AddressMapType;
const position: DevicePosition = { coords: { longitude: 5, latitude: 47, accuracy: 10 }, timestamp: 0 };
/** Coordinates this many hundred metres north of the passenger. */
const at = (hundreds: number) => [5, 47 + hundreds * 0.0009];
const favorite = (ptObject: FavoritePtObject, value: string, coords?: number[]) => ({
  ptObject,
  fullValue: { value, label: value, coords },
});
const stop = (value: string, hundreds: number) => favorite(FavoritePtObject.STOP, value, at(hundreds));

const getFavorites = vi.fn();
const places = { find: () => Promise.resolve(true), get: vi.fn() };
/**
 * Names of the places asked for so far, in the order of the calls, so slice(2) leaves out the
 * first two requests.
 */
const asked = () => getFavorites.mock.calls.map(([, [place]]) => (place as AddressMap).name);

/**
 * Both the saved list and the kept cards belong to anna: once the owner changes, the fakes return
 * undefined for them.
 */
function open(kept?: FavoriteCard[], isListLost = false) {
  const passenger = aPassenger('anna');
  // Saved out of order: 3 km, 1.2 km and 4 km away, then a line without coordinates. The line's
  // distance comes only with its answer, which puts its stop 2 km away.
  const saved = signal([stop('Gare', 30), stop('Port', 12), stop('Halles', 40), favorite(FavoritePtObject.LINE, 'Ligne A')]);
  const list = {
    value: computed(() => (passenger.owner() === 'anna' && !isListLost ? saved() : undefined)),
    state: () => (isListLost ? 'failed' : 'loaded'),
  };
  TestBed.configureTestingModule({
    providers: [
      passenger.providers,
      { provide: FavoritesService, useValue: { getSaved: () => list, catchUp: () => undefined } },
      { provide: FavoritePlacesService, useValue: places },
      { provide: NearestService, useValue: { getFavorites } },
      { provide: LastSeenService, useValue: { get: () => (passenger.owner() === 'anna' ? kept : undefined) } },
      { provide: GeolocationService, useValue: { currentPosition: new BehaviorSubject(position) } },
    ],
  });
  const service = TestBed.inject(FavoriteDeparturesService);
  // A question mark is added to a card without an element: 'STOP Gare?' has its place in the list
  // but no departures yet.
  const cards = () => service.cards()?.map(({ id, element }) => `${id}${element ? '' : '?'}`);
  // Also lets promises resolve between timers, so that the mocked answers reach the service before
  // the test goes on.
  const settle = (ms = 20) => vi.advanceTimersByTimeAsync(ms);
  return { service, cards, passenger, settle };
}

beforeEach(() => {
  // Has to come before open(), so that the timers started by the service follow the fake clock.
  vi.useFakeTimers();
  places.get.mockReset().mockReturnValue({ type: Line, name: 'Ligne A' });
  // Fills only the list that fits the type of the place. A stop comes back with the coordinates it
  // was asked with.
  getFavorites.mockReset().mockImplementation((_, [{ type, id, name, coord }]: AddressMap[]) =>
    Promise.resolve({
      StopArea: type === StopArea ? [aStop({ id, name, coord: { coordinates: coord } as never })] : [],
      Line: type === Line ? [aLine({ name, stopArea: { name: 'Musée', coord: { coordinates: at(20) } } })] : [],
    }),
  );
});
afterEach(() => void vi.useRealTimers());

it('sorts favourites by distance, and loads only those in view and the next one', async () => {
  const { service, cards, settle } = open();
  await settle();
  expect(cards()).toEqual(['STOP Port', 'LINE Ligne A', 'STOP Gare?', 'STOP Halles?']);
  await settle(60_000);
  // A further minute with no card in view brings no new request.
  expect(asked().toSorted()).toEqual(['Ligne A', 'Port']);

  service.idsInView.set(['LINE Ligne A']);
  await settle();
  // After the first two calls come the card in view and the one below it, Gare.
  expect(asked().slice(2).toSorted()).toEqual(['Gare', 'Ligne A']);
  await settle(60_000);
  // In the next minute the card in view is refreshed twice, while Gare isn't asked for again.
  expect(asked().slice(4)).toEqual(['Ligne A', 'Ligne A']);
});

it('shows the favourites of the last visit until newer departures come', async () => {
  getFavorites.mockResolvedValue({ StopArea: [], Line: [] });
  const element = aStop({ id: 'Halles', coord: { coordinates: at(40) } as never }) as FavoriteCard['element'];
  const { service, cards, settle } = open([{ id: 'STOP Halles', element }]);
  // Read before the clock moves, so no answer has come yet. The line still has no distance and
  // therefore stands last.
  expect([cards()?.at(-1), service.isOld('STOP Halles')]).toEqual(['LINE Ligne A?', true]);
  service.idsInView.set(['STOP Halles']);
  await settle();
  // The answer had no entry for Halles, so the card keeps its former element, but no longer counts
  // as old.
  expect([cards()?.includes('STOP Halles'), service.isOld('STOP Halles')]).toEqual([true, false]);
});

it('marks no favourite as loading if the list of favourites can’t be loaded', async () => {
  const { service, cards, settle } = open([{ id: 'STOP Halles', element: aStop({}) as FavoriteCard['element'] }], true);
  await settle();
  expect([cards(), service.isOld('STOP Halles')]).toEqual([['STOP Halles'], false]);
});

it('shows no favourites of the former passenger', async () => {
  const { cards, passenger, settle } = open();
  await settle();
  passenger.owner.set('ben');
  await settle();
  expect(cards()).toBeUndefined();
});

it('keeps the place of a favourite that can’t be loaded, and retries regularly and when the connection returns', async () => {
  const { service, cards, settle } = open();
  // One-time answers are used up in the order of the calls, so this one has to meet the first
  // request, which is for Port.
  getFavorites.mockResolvedValueOnce({ StopArea: [undefined], Line: [] });
  service.idsInView.set(['STOP Port']);
  await settle();
  expect(cards()).toContain('STOP Port?');
  getFavorites.mockResolvedValueOnce({ StopArea: [undefined], Line: [] });
  await settle(30_000);
  window.dispatchEvent(new Event('online'));
  await settle();
  expect(cards()).toContain('STOP Port');
  const ofPort = getFavorites.mock.calls.filter(([, [place]]) => (place as AddressMap).name === 'Port');
  // The first request isn't quiet. The retries, one after 30 seconds and one after the online
  // event, are.
  expect(ofPort.map(([, , , isQuiet]) => isQuiet as boolean)).toEqual([false, true, true]);

  // A stop is kept when an answer doesn't have it: all its vehicles may have left.
  getFavorites.mockResolvedValueOnce({ StopArea: [undefined], Line: [] });
  await settle(30_000);
  // Forgets the calls so far but keeps the implementation, so Port can only come from the request
  // that follows the event.
  getFavorites.mockClear();
  window.dispatchEvent(new Event('online'));
  await settle();
  expect(asked()).toContain('Port');
});

it('reports a failure if no favourite can be loaded, until one is', async () => {
  // Remembers the answers set in beforeEach, because mockResolvedValue replaces them.
  const answer = getFavorites.getMockImplementation()!;
  getFavorites.mockResolvedValue({ StopArea: [], Line: [] });
  const { service, cards, settle } = open();
  await settle(200);
  expect([cards(), service.hasFailed()]).toEqual([undefined, true]);
  getFavorites.mockImplementation(answer);
  await settle(40_000);
  expect([cards()?.includes('STOP Port'), service.hasFailed()]).toEqual([true, false]);
});

it('shows an empty list while the network has none of the favourites, and shows them once it has them again', async () => {
  const answer = getFavorites.getMockImplementation()!;
  places.get.mockReturnValue(null);
  getFavorites.mockResolvedValue({ StopArea: [null], Line: [] });
  const { service, cards, settle } = open();
  await settle(200);
  expect([cards(), service.hasFailed()]).toEqual([[], false]);
  // Requests that fail from now on must not turn the known empty list into a failure.
  getFavorites.mockResolvedValue({ StopArea: [undefined], Line: [] });
  await settle(11 * 60_000);
  expect([cards(), service.hasFailed()]).toEqual([[], false]);
  getFavorites.mockImplementation(answer);
  await settle(11 * 60_000);
  // The line stays out, as places.get still returns null.
  expect(cards()).toEqual(['STOP Port', 'STOP Gare', 'STOP Halles']);
});
