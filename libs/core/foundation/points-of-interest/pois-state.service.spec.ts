/*
 * Tests how the service builds its list of categories from one file each, and what it does when a
 * file comes late, gets lost or doesn't exist. `load` sends the requests before it returns its
 * promise, so `answer` can pick up each one straight away and end it in one of three ways. `shown`
 * then reads the signal that views use.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { EnvService } from '@core/foundation/environment/env.service';
import type { Network } from '@core/foundation/network/network';
import { PoisStateService } from './pois-state.service';

const bikes = { source: 'pedralo', category: 'bicycle_rental' };
const carParks = { source: 'open-street-map', category: 'parking' };

let service: PoisStateService;
const answer = (name: string) => {
  // `expectOne` fails unless exactly one open request matches, and takes it off the open ones. A
  // second `answer` for the same category therefore finds only a repeated request.
  const file = TestBed.inject(HttpTestingController).expectOne(({ url }) =>
    url.includes(`/pois/ydv2-ostrel/${name}/config.json?t=`),
  );
  return {
    found: () => file.flush({ name, color: '#000', type: 'mobility' }),
    missing: () => file.flush('', { status: 404, statusText: 'Not found' }),
    // An error event gives status 0, which the service takes for a lost answer: the file stays
    // wanted.
    lost: () => file.error(new ProgressEvent('error')),
  };
};
const load = (...poiCategories: object[]) => service.getConfigPois({ id: 'ydv2-ostrel', poiCategories } as unknown as Network);
const shown = () => service.current().map(({ id, active }) => `${id} ${active}`);

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  TestBed.inject(EnvService).setEnv({ url_cdn_azure: 'https://cdn/', specificPoi: false } as EnvConfig);
  service = TestBed.inject(PoisStateService);
});
afterEach(() => vi.useRealTimers());

it('shows a category of places as soon as its late file arrives', async () => {
  vi.useFakeTimers();
  const allKnown = vi.fn();
  // No network is loaded yet, so this call requests nothing and only waits until the files are
  // settled.
  void service.askForMissing().then(allKnown);
  const loaded = load(bikes, carParks);
  answer('pedralo/bicycle_rental').found();
  // Exactly the service's patience: `load` resolves with both categories, although the car parks'
  // file is still on its way.
  await vi.advanceTimersByTimeAsync(3000);
  expect(await loaded).toHaveLength(2);
  expect(shown()).toEqual(['pedralo/bicycle_rental true', 'open-street-map/parking false']);
  expect(allKnown).not.toHaveBeenCalled();

  answer('open-street-map/parking').found();
  // Zero milliseconds are enough to let the pending promise callbacks run, which publish the late
  // file.
  await vi.advanceTimersByTimeAsync(0);
  expect(shown()).toEqual(['pedralo/bicycle_rental true', 'open-street-map/parking true']);
  expect(allKnown).toHaveBeenCalled();
});

it('requests the file of a category again after a broken connection, but not after status 404', async () => {
  const loaded = load(bikes, carParks);
  answer('pedralo/bicycle_rental').lost();
  answer('open-street-map/parking').missing();
  expect(await loaded).toMatchObject([{ error: 'pedralo/bicycle_rental - CONFIG NOT FOUND' }, { active: false }]);

  const again = service.askForMissing();
  answer('pedralo/bicycle_rental').found();
  await again;
  expect(shown()).toEqual(['pedralo/bicycle_rental true', 'open-street-map/parking false']);
  // Neither file is wanted now, one being read and the other missing on the server, so `verify`
  // must find no open request.
  await service.askForMissing();
  TestBed.inject(HttpTestingController).verify();
});
