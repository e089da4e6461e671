/*
 * Takes the service through a start in a browser, on a phone with a stored environment, and on a
 * phone without one. Sign-in, the local database, the router's events and the page reload are
 * mocks, while the HTTP client is real and has a testing backend. Each test prepares
 * `localStorage` before it creates the service, and the phone tests then answer the request for
 * the list by hand.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { DOCUMENT } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NavigationEnd, Router } from '@angular/router';
import { Subject } from 'rxjs';
import { AuthService } from '@core/identity/token/auth.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { EDITION } from '@core/foundation/environment/edition.token';
import { EnvService } from '@core/foundation/environment/env.service';
import { SwitchEnvService } from './switch-env.service';

/**
 * The service compares only the part after the dash, so a list entry must say `10.0.9` to match.
 */
const environment = (name: string) => ({ name, version: 'production-10.0.9', url_cdn_azure: 'https://cdn/' });

describe('SwitchEnvService', () => {
  const auth = { resetAll: vi.fn(), initKeycloak: vi.fn() };
  const localDb = { clear: vi.fn() };
  const events = new Subject<NavigationEnd>();
  const reload = vi.fn();

  function start(isNative: boolean): SwitchEnvService {
    // The mocks are shared by all tests, so the calls of the test before would otherwise be
    // counted again.
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: Router, useValue: { events } },
        { provide: DOCUMENT, useValue: Object.create(document, { location: { value: { reload } } }) as Document },
        { provide: AuthService, useValue: auth },
        { provide: LocalDbService, useValue: localDb },
        { provide: DeviceService, useValue: { isNative } },
        {
          provide: EDITION,
          useValue: {
            build: { defaultEnvironment: 'production', editionName: 'ostrel', remoteEnvironmentSwitch: 'true' },
            environments: { production: environment('production'), preprod: environment('preprod') },
          },
        },
      ],
    });
    return TestBed.inject(SwitchEnvService);
  }

  it('doesn’t load the list of environments in a browser', async () => {
    localStorage.setItem('env', 'preprod');
    const service = start(false);
    await service.initializeEnv();
    expect(service.getEnv()).toBe('production');
    // Fails if a request is still open, which shows that the stored `preprod` led to no look at
    // the list either.
    TestBed.inject(HttpTestingController).verify();
  });

  const listed = (environment: string, version = '10.0.9') => ({ version, environment });
  const answer = async (list: object[] | null) => {
    const isList = ({ url }: { url: string }) => url.startsWith('https://cdn/versions/environments/ostrel.json?time=');
    // The request goes out only after some promises have settled. `expectOne` throws until then,
    // and `waitFor` tries again.
    const request = await vi.waitFor(() => TestBed.inject(HttpTestingController).expectOne(isList));
    if (list) request.flush(list);
    else request.error(new ProgressEvent('offline'));
  };
  const nameOf = (service: SwitchEnvService) => [service.getEnv(), TestBed.inject(EnvService).getEnv()];

  it.each([
    ['a changed list signs out and restarts the app', 'production', [listed('preprod'), listed('production')], 'preprod'],
    ['an unchanged list changes nothing', 'preprod', [listed('preprod')], 'preprod'],
    ['the environment of another version is ignored', 'production', [listed('preprod', '10.0.9-beta')], 'production'],
    ['an unknown environment leads to production', 'preprod', [listed('violet')], 'production'],
    ['a list that can’t be loaded changes nothing', 'preprod', null, 'preprod'],
  ])('starts with the environment of the last run, and then follows the list: %s', async (_case, told, list, expected) => {
    localStorage.setItem('env', told);
    const service = start(true);
    await service.initializeEnv();
    // Checked before the list is answered: the app already runs on the stored environment.
    expect(nameOf(service)).toEqual([told, environment(told)]);
    // Lets `afterNextPage` resolve. Without this event the list would not be requested.
    events.next(new NavigationEnd(1, '/', '/home'));
    await answer(list);
    // With `preprod` stored and `violet` listed, the result is `production`, so one sign-out, one
    // clearing and one reload are expected. With `10.0.9-beta` no entry matches, which gives the
    // `production` that already runs, so none is expected.
    const isChanged = expected === told ? 0 : 1;
    await vi.waitFor(() => expect(reload).toHaveBeenCalledTimes(isChanged));
    expect([auth.resetAll, localDb.clear].map(({ mock }) => mock.calls.length)).toEqual([isChanged, isChanged]);
    expect(localStorage.getItem('env')).toBe(expected);
  });

  it('waits for the list of environments at the first start', async () => {
    localStorage.clear();
    const service = start(true);
    // Not awaited yet: the start ends only after the list is answered, which happens in the next
    // step.
    const done = service.initializeEnv();
    await answer([listed('preprod')]);
    await done;
    expect(nameOf(service)).toEqual(['preprod', environment('preprod')]);
    expect(auth.resetAll).not.toHaveBeenCalled();
  });
});
