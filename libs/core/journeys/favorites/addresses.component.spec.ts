/*
 * Draws the tiles with stubbed services, and checks what a tap does and when a time of arrival is
 * asked for. Each test calls draw, which puts the phone at a fixed point and the home address a
 * chosen distance to the north, and gets back the tiles and the stubs to inspect. The date is
 * fixed before each test, because the tiles compare times with the present.
 */
import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { asUnsent } from '@core/api/is-answer';
import { AddressType, type UserAdressInput } from '@core/api/schema.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { AddressService } from '@core/foundation/addresses/address.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { JourneyService } from '@core/journeys/planners/journey.service';
import { provideTranslateService } from '@ngx-translate/core';
import { BehaviorSubject } from 'rxjs';
import { AddressesComponent } from './addresses.component';

/** Draws the tiles. `metres` is the distance from the phone to the home address; work has no address. */
async function draw({ passenger = 'ana', metres = 5000 }: { passenger?: string; metres?: number } = {}) {
  // Coordinates have the longitude first. A degree of latitude is about 111,195 m, so 5000 m moves
  // home by about 0.045 degrees and leaves the longitude alone.
  const home = { coord: [5, 47 + metres / 111_195] };
  const position = { coords: { longitude: 5, latitude: 47 } };
  const openCredentials = vi.fn();
  const ask = vi.fn<() => Promise<UserAdressInput | undefined>>();
  const createUserAddress = vi.fn(async () => undefined);
  const toast = vi.fn();
  const calulateJourneyTravelTime = vi.fn(async () => ({ travelTime: '2026-03-18T14:05:00' }));
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      ...aPassenger(passenger || undefined).providers,
      {
        provide: AddressService,
        useValue: {
          createUserAddress,
          getAllAddress: () => [],
          // Work gets an object without coordinates, which the component treats as no address.
          getAddressForMap: (type: AddressType) => (type === AddressType.HOME ? home : {}),
        },
      },
      { provide: AuthService, useValue: { openCredentials } },
      { provide: GeolocationService, useValue: { currentPosition: new BehaviorSubject(position) } },
      { provide: JourneyService, useValue: { calulateJourneyTravelTime } },
      { provide: ModalService, useValue: { ask } },
      { provide: ToasterService, useValue: { enabled: toast } },
      { provide: UsersFetchService, useValue: {} },
      { provide: UserService, useValue: { getAddresses: async () => null } satisfies Partial<UserService> },
    ],
  });
  const chosen = vi.fn();
  const fixture = TestBed.createComponent(AddressesComponent, {
    bindings: [inputBinding('withItinerary', () => true), outputBinding('callbackClickAddress', chosen)],
  });
  await fixture.whenStable();
  // Relies on home being the first button and work the second, as in the component's list of
  // tiles.
  const [toHome, toWork] = (fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>('.tiles button');
  const tap = async (tile: HTMLElement) => {
    tile.click();
    // A real timer gives the promises that the tap started a chance to settle before the test goes
    // on.
    await new Promise((done) => setTimeout(done));
  };
  const toasts = () => toast.mock.calls.map(([{ content }]) => content);
  return { home, toHome, toWork, tap, chosen, ask, createUserAddress, openCredentials, toasts, calulateJourneyTravelTime };
}

// Only Date is faked, because with a fake setTimeout the wait in tap would never end. At 13:30 the
// stubbed arrival at 14:05 is still ahead.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-18T13:30:00') }));
afterEach(() => void vi.useRealTimers());

it('plans the way home, and shows the time of arrival', async () => {
  const { home, toHome, tap, chosen } = await draw();
  expect(toHome.textContent).toContain('14:05');
  await tap(toHome);
  expect(chosen).toHaveBeenCalledExactlyOnceWith(home);
});

it.each([
  [99, 0],
  [101, 1],
])('plans no way home for less than 100 m: %i m, %i request(s)', async (metres, times) => {
  const { calulateJourneyTravelTime } = await draw({ metres });
  // Work has no address and asks for nothing, so the count is that of home alone.
  expect(calulateJourneyTravelTime).toHaveBeenCalledTimes(times);
});

it('asks for the address of work, and again if it couldn’t be saved', async () => {
  const { toWork, tap, ask, createUserAddress, toasts, chosen } = await draw();
  const address = { street: '4 Rue Haute' };
  // The first tap gets no address, so nothing is saved. The second gets one but saving fails, and
  // the third saves it, which makes two calls with the same arguments and two different toasts.
  ask.mockResolvedValueOnce(undefined).mockResolvedValue(address);
  await tap(toWork);
  expect(createUserAddress).not.toHaveBeenCalled();
  createUserAddress.mockRejectedValueOnce(asUnsent(new Error('no network')));
  await tap(toWork);
  await tap(toWork);
  expect(createUserAddress.mock.calls).toEqual(Array(2).fill([address, AddressType.WORK, true]));
  expect(toasts()).toEqual(['account.addresses.notSaved', 'account.addresses.add']);
  // Saving an address doesn't choose it as a destination.
  expect(chosen).not.toHaveBeenCalled();
});

it('asks a visitor to sign in before planning the way home', async () => {
  const { toHome, tap, openCredentials, ask, chosen } = await draw({ passenger: '' });
  await tap(toHome);
  // Signing in comes before all else: no address is asked for and none is emitted, though the stub
  // has one for home.
  expect([openCredentials, ask, chosen].map(({ mock }) => mock.calls.length)).toEqual([1, 0, 0]);
});
