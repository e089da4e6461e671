import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { TripEndsService } from './trip-ends.service';

const [here, there] = ['Position', 'Geocoder'].map((type) => ({ type, name: type, coord: [1, 1] }) as AddressMap);

it('starts where the passenger stands, and moves along', () => {
  const position = new BehaviorSubject<unknown>(null);
  const generateAddressPosition = (coord: number[]) => ({ ...here, coord });
  TestBed.configureTestingModule({
    providers: [
      TripEndsService,
      { provide: GeolocationService, useValue: { currentPosition: position } },
      { provide: AddressService, useValue: { generateAddressPosition } },
    ],
  });
  const ends = TestBed.inject(TripEndsService);
  const read = () => [ends.departureAddress(), ends.arrivalAddress()].map((end) => end?.coord?.[0]);
  ends.update('arrival', there);
  expect([read(), ends.trip()]).toEqual([[undefined, 1], null]);
  position.next([5, 47]);
  expect(read()).toEqual([5, 1]);
  ends.inversePoints();
  position.next([6, 47]);
  expect(read()).toEqual([1, 6]);
  // Nobody goes from where one stands to where one stands.
  ends.update('departure', here);
  expect(read()).toEqual([6, undefined]);
  ends.update('arrival', here);
  expect([read(), ends.trip()]).toEqual([[undefined, 6], null]);
});
