/*
 * Runs RecentTripsService against an in-memory store and checks which trips remain, and in what
 * order.
 */
import { TestBed } from '@angular/core/testing';
import type { AddressMap, Trip } from '@core/foundation/addresses/address-map';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { RecentTripsService } from './recent-trips.service';

it('keeps the last three trips without duplicates, and compares "my position" without its coordinates', async () => {
  let stored: Trip[] | null = null;
  // The assignment keeps the trips for the next read, and the double negation turns it into the
  // boolean answer.
  const localDb = { get: async () => stored, set: async (_: string, __: string, trips: Trip[]) => !!(stored = trips) };
  TestBed.configureTestingModule({ providers: [{ provide: LocalDbService, useValue: localDb }] });
  const service = TestBed.inject(RecentTripsService);
  const place = (x: number) => ({ type: 'Geocoder', coord: [x, 47] }) as AddressMap;
  const here = (x: number) => ({ ...place(x), type: 'Position' }) as AddressMap;
  for (const [departure, arrival] of [
    [place(1), place(2)],
    [here(1), place(3)],
    [place(2), place(1)],
    [here(4), place(3)],
    [place(1), place(4)],
  ]) {
    // Awaited one by one, so the order is certain. The fourth trip replaces the second, and the
    // fifth pushes out 1 to 2. The way back, 2 to 1, counts as another trip.
    await service.addNewRecentTrips({ departure, arrival });
  }
  const trips = await service.loadRecentsTrips();
  expect(trips.map(({ departure, arrival }) => [departure.coord?.[0], arrival.coord?.[0]])).toEqual([
    [1, 4],
    [4, 3],
    [2, 1],
  ]);
});
