import { computed, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { aLine, aStop } from '@core/home/cards/home-element.fixture';
import { NearestService } from '@core/map/nearby/nearest.service';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import { FavoriteDeparturesService } from './favorite-departures.service';

const favorite = (type: AddressMapType, id: string) => ({ type, id });
const { StopArea, Line, POI } = AddressMapType;
const getFavorites = vi.fn();
const position: DevicePosition = { coords: { longitude: 5, latitude: 47, accuracy: 10 }, timestamp: 0 };

function open() {
  const passenger = aPassenger('anna');
  const saved = signal([
    favorite(StopArea, 'Gare'),
    favorite(StopArea, 'Port'),
    favorite(Line, 'A'),
    favorite(Line, 'B'),
    favorite(POI, 'Bikes'),
  ]);
  const list = { value: computed(() => (passenger.owner() === 'anna' ? saved() : undefined)), state: () => 'loaded' };
  TestBed.configureTestingModule({
    providers: [
      passenger.providers,
      { provide: FavoritesService, useValue: { getFavorites: () => list } },
      { provide: NearestService, useValue: { getFavorites } },
      { provide: GeolocationService, useValue: { currentPosition: new BehaviorSubject(position) } },
    ],
  });
  const service = TestBed.inject(FavoriteDeparturesService);
  const cards = () => service.cards()?.map(({ id, element }) => `${id}: ${element.name}`);
  const settle = (ms = 20) => vi.advanceTimersByTimeAsync(ms);
  return { service, cards, passenger, saved, settle };
}

beforeEach(() => {
  vi.useFakeTimers();
  getFavorites.mockReset().mockResolvedValue({
    StopArea: [aStop({ name: 'Gare', distance: 300 }), aStop({ name: 'Port', distance: 120 })],
    Line: [aLine({ name: 'Ligne A', distance: 200 }), aLine({ name: 'Ligne B' })],
  });
});
afterEach(() => void vi.useRealTimers());

it('shows the nearest first, and brings up to date what is in view; what got lost stays', async () => {
  const { service, cards, saved, settle } = open();
  await settle();
  expect(cards()).toEqual(['StopArea Port: Port', 'Line A: Ligne A', 'StopArea Gare: Gare', 'Line B: Ligne B']);
  await settle(60_000);
  expect(getFavorites).toHaveBeenCalledTimes(1);

  service.idsInView.set(['StopArea Port', 'Line A']);
  getFavorites.mockResolvedValue({ StopArea: [aStop({ name: 'Port (new)' })], Line: [undefined] });
  await settle(100);
  expect(getFavorites.mock.lastCall?.[1]).toEqual([favorite(StopArea, 'Port'), favorite(Line, 'A')]);
  expect(cards()).toEqual(['StopArea Port: Port (new)', 'Line A: Ligne A', 'StopArea Gare: Gare', 'Line B: Ligne B']);

  service.idsInView.set([]);
  saved.update((all) => [...all.slice(1), favorite(StopArea, 'Halles')]);
  getFavorites.mockResolvedValue({ StopArea: [aStop({ name: 'Halles', distance: 10 })], Line: [] });
  await settle(100);
  expect(getFavorites.mock.lastCall?.[1]).toEqual([favorite(StopArea, 'Halles')]);
  expect(cards()?.[0]).toBe('StopArea Halles: Halles');
  expect(cards()).not.toContain('StopArea Gare: Gare');
});

it('shows nothing of the former passenger', async () => {
  const { cards, passenger, settle } = open();
  await settle();
  passenger.owner.set('ben');
  await settle();
  expect(cards()).toBeUndefined();
});

it('has failed when no favourite can be had: that is not the same as having none', async () => {
  getFavorites.mockResolvedValue({ StopArea: [], Line: [] });
  const { service, cards, settle } = open();
  await settle();
  expect([cards(), service.hasFailed()]).toEqual([undefined, true]);
});
