/*
 * Checks which environment the service settles on at the start, given the name stored under "env"
 * and, on phones, a list that a fake HTTP backend delivers. Each case stores a name, builds the
 * service through `start` and lets `initializeEnv` finish. The outcome is then read from the
 * service, and the phone cases also look at `EnvService` and at the mocks that count resets.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { AuthService } from '@core/identity/token/auth.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { EDITION } from './edition.token';
import { EnvService } from './env.service';
import { SwitchEnvService } from './switch-env.service';

const environment = (name: string) => ({ name, version: 'production-10.0.9', url_cdn_azure: 'https://cdn/' });

describe('SwitchEnvService', () => {
  const auth = { resetAll: vi.fn(), initKeycloak: vi.fn() };
  const localDb = { clear: vi.fn() };

  function start(isNative: boolean): SwitchEnvService {
    // The mocks are shared by all cases, so calls from an earlier case have to be forgotten before
    // any are counted.
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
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

  it('never asks for the list in a browser', async () => {
    localStorage.setItem('env', 'preprod');
    const service = start(false);
    await service.initializeEnv();
    expect(service.getEnv()).toBe('production');
    // Fails if a request is still open: even with "preprod" stored, a browser must not ask.
    TestBed.inject(HttpTestingController).verify();
  });

  const listed = (environment: string, version = '10.0.9') => ({ version, environment });
  // In the first case both entries carry the matching version, and the earlier one wins.
  it.each([
    ['a listed change signs out', 'production', [listed('preprod'), listed('production')], 'preprod', true],
    ['the same environment keeps the session', 'preprod', [listed('preprod')], 'preprod', false],
    ['another version is not ours', 'production', [listed('preprod', '10.0.9-beta')], 'production', false],
    ['an unknown name means production', 'production', [listed('violet')], 'production', false],
    ['without the list, back to production', 'preprod', null, 'production', true],
  ])('%s', async (_case, stored, list, expected, resets) => {
    localStorage.setItem('env', stored);
    const service = start(true);
    // Not awaited yet: the service is waiting for the list, which the test has to deliver first.
    const done = service.initializeEnv();
    const request = TestBed.inject(HttpTestingController).expectOne(({ url }) =>
      url.startsWith('https://cdn/versions/environments/ostrel.json?time='),
    );
    if (list) request.flush(list);
    else request.error(new ProgressEvent('offline'));
    await done;
    expect(service.getEnv()).toBe(expected);
    expect(TestBed.inject(EnvService).getEnv()).toMatchObject({ name: expected });
    // Session and local data are cleared exactly where the result differs from the stored name, as
    // from "preprod" to "production" when the request fails.
    expect(auth.resetAll).toHaveBeenCalledTimes(resets ? 1 : 0);
    expect(localDb.clear).toHaveBeenCalledTimes(resets ? 1 : 0);
  });
});
