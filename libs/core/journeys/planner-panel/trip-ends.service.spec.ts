/*
 * Checks how "my position" behaves as an end of a trip: it follows the phone, can be only one of
 * the two ends, and disappears when the phone loses the passenger. Each test pushes positions
 * through a subject and reads the first coordinate of both ends, where undefined means no end or
 * no coordinates.
 */
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { TripEndsService } from './trip-ends.service';

/**
 * Both have the coordinate 1, so any other number in a result comes from the phone.
 */
const [here, there] = ['Position', 'Geocoder'].map((type) => ({ type, name: type, coord: [1, 1] }) as AddressMap);
const getPresentPosition = vi.fn();

function open() {
  const position = new BehaviorSubject<unknown>(null);
  // Without a position this still returns an address of the type "Position", only without
  // coordinates.
  const generateAddressPosition = (coord: number[] | null) => ({ ...here, coord: coord ?? undefined });
  TestBed.configureTestingModule({
    providers: [
      TripEndsService,
      { provide: GeolocationService, useValue: { currentPosition: position, getPresentPosition } },
      { provide: AddressService, useValue: { generateAddressPosition } },
    ],
  });
  const ends = TestBed.inject(TripEndsService);
  const read = () => [ends.departureAddress(), ends.arrivalAddress()].map((end) => end?.coord?.[0]);
  return { ends, position, read };
}

it('uses the passenger’s position as the start, and follows it', () => {
  const { ends, position, read } = open();
  ends.update('arrival', there);
  expect(read()).toEqual([undefined, 1]);
  position.next([5, 47]);
  expect(read()).toEqual([5, 1]);
  // The start was "my position" with the coordinate 5. As the arrival it still follows the phone,
  // so the next position makes it 6.
  ends.inversePoints();
  position.next([6, 47]);
  expect(read()).toEqual([1, 6]);
  // Both ends can't be "my position".
  ends.update('departure', here);
  expect(read()).toEqual([6, undefined]);
  ends.update('arrival', here);
  expect([read(), ends.trip()]).toEqual([[undefined, 6], null]);
});

it('replaces "my position" of a saved trip by the present one, and has no start if that is unknown', async () => {
  const { ends, position, read } = open();
  ends.choose({ departure: here, arrival: there });
  // The saved coordinate 1 is not shown, as the phone has no position yet. The trip exists all the
  // same, because "my position" counts as an end even without coordinates.
  expect([read(), ends.trip()?.departure.name]).toEqual([[undefined, 1], 'Position']);
  getPresentPosition.mockResolvedValueOnce([7, 47]).mockResolvedValueOnce(null);
  expect((await ends.locate(ends.trip()!))?.departure.coord).toEqual([7, 47]);
  expect(await ends.locate(ends.trip()!)).toBeNull();
  ends.losePosition();
  expect([ends.departureAddress(), ends.trip()]).toEqual([null, null]);
  // Differs from the position that was current at the loss, so "my position" is back.
  position.next([8, 47]);
  expect(read()).toEqual([8, 1]);
  ends.losePosition();
  // Choosing an end forgets the loss, although the phone still reports the same position.
  ends.update('departure', here);
  expect(ends.trip()).not.toBeNull();
});
