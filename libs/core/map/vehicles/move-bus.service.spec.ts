/*
 * Runs the service on a fake clock, with a fake map that keeps just the latest coordinates under
 * each layer id. A missing id therefore means that the layer was removed.
 */
import { TestBed } from '@angular/core/testing';
import { MoveBusService, type VehicleMap } from './move-bus.service';

const line = { id: '1', color: '000000', commercialMode: { id: 'BUS' } };
const NOON = Date.parse('2026-03-18T12:00:00Z') / 1000;

/** A vehicle that arrives at its stops this many seconds after noon. Each stop is one degree farther. */
const aTrip = (...arrivals: number[]) => ({
  wayPoints: arrivals.map((after) => ({ arrival: NOON + after })),
  lineString: { coordinates: arrivals.map((_, degrees) => [degrees, 0]) },
});

it('moves the vehicles on the map from stop to stop, and removes them at their last one', async () => {
  vi.useFakeTimers({ now: NOON * 1000 });
  const places = new Map<string, number[]>();
  const map = {
    addItem: async ({ coord }: { coord: number[] }, id: string) => void places.set(id, coord),
    movePoint: async (coord: number[], id: string) => void places.set(id, coord),
    removeLayerSource: async (id: string) => void places.delete(id),
  } as unknown as VehicleMap;
  const service = TestBed.inject(MoveBusService);
  const longitude = () => places.get('bus_1_1')?.[0];

  // At noon the first trip is over and the third hasn't begun. The second has left stop 1, so one
  // layer appears, at longitude 1.
  await service.prepareMoveBus(map, [aTrip(-20, -10), aTrip(-20, -10, 10, 10, 20), aTrip(10, 20)], line);
  expect([...places]).toEqual([['bus_1_1', [1, 0]]]);
  service.startMoveBus();
  // One second of delay, then 10 of the 20 seconds between stops 1 and 2: halfway, 1.5.
  await vi.advanceTimersByTimeAsync(11_000);
  expect(longitude()).toBeCloseTo(1.5, 1);
  // After 26.3 seconds, the leap between the two equal times is done and half of the last section
  // too.
  await vi.advanceTimersByTimeAsync(15_300);
  expect(longitude()).toBeCloseTo(3.5, 1);
  await vi.advanceTimersByTimeAsync(6000);
  expect(places.size).toBe(0);

  await service.prepareMoveBus(map, [aTrip(0, 100)], line);
  const still = places.get('bus_1_0');
  service.removeMoveBus();
  await vi.advanceTimersByTimeAsync(10_000);
  expect([places.get('bus_1_0'), vi.getTimerCount()]).toEqual([still, 0]);
  vi.useRealTimers();
});
