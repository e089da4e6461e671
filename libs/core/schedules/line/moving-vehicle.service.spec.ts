/*
 * Drives MovingVehicleService on a fake clock, with three plain signals provided in place of
 * LineTripsService. Each test sets these signals through show(), lets the effect run, then
 * advances the clock and reads the offset or counts the pending timers. The signals outlive a
 * single test, so shown goes back to null before each one.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { aRouteSchedule } from '@core/schedules/timetable/route-schedule.fixture';
import { LineTripsService } from './line-trips.service';
import { MovingVehicleService } from './moving-vehicle.service';

const trips = {
  shown: signal<object | null>(null),
  activeIndexSlide: signal(0),
  currentTrip: signal(aRouteSchedule({ Gare: ['10:00', '12:00'], Port: ['10:10>10:10', '12:10'] }).stopSchedules),
};

function show(trip: number) {
  trips.activeIndexSlide.set(trip);
  // A new object is a change even if a trip is already shown, so the effect runs again and
  // restarts the timers.
  trips.shown.set({});
  // Runs the waiting effect. Without it no timer would exist yet.
  TestBed.tick();
}

let vehicle: MovingVehicleService;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-18T10:05:00') });
  trips.shown.set(null);
  TestBed.configureTestingModule({ providers: [MovingVehicleService, { provide: LineTripsService, useValue: trips }] });
  vehicle = TestBed.inject(MovingVehicleService);
});
afterEach(() => void vi.useRealTimers());

it('moves the vehicle every second, and hides it once another trip is shown', () => {
  show(0);
  vi.advanceTimersByTime(250);
  const first = vehicle.offset();
  vi.advanceTimersByTime(30_000);
  // The first step comes at 10:05:00.25, about 300 of the 600 seconds from Gare to Port. Thirty
  // steps later it is 330 of 600, so 0.55.
  expect([first, vehicle.offset()].map((offset) => offset?.toFixed(2))).toEqual(['0.50', '0.55']);
  expect(vehicle.isLive()).toBe(true);
  show(1);
  expect(vehicle.offset()).toBeNull();
  vi.advanceTimersByTime(5000);
  // The second trip starts at 12:00, so its offset stays null, but the interval keeps running to
  // notice the departure.
  expect([vehicle.offset(), vi.getTimerCount()]).toEqual([null, 1]);
});

it.each([
  ['the page is left', () => vehicle.stop()],
  ['no trip is shown', () => (trips.shown.set(null), TestBed.tick())],
  ['the page is removed', () => TestBed.resetTestingModule()],
])('stops its timer when %s', (_, end) => {
  show(0);
  vi.advanceTimersByTime(100);
  end();
  // After 100 ms only the start delay is pending, so this shows that the delay is cancelled before
  // the interval exists.
  expect(vi.getTimerCount()).toBe(0);
});
