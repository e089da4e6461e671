/*
 * Checks that feature flags are read only on a phone with a key, and that a failed refresh doesn't
 * spoil them. The ConfigCat client is replaced by a mock, while the rest of its module stays real.
 * `start` sets the environment, initializes the service and then reports a finished navigation,
 * for which the service waits before it creates the client.
 */
import { NavigationEnd, Router } from '@angular/router';
import { Subject } from 'rxjs';
import { TestBed } from '@angular/core/testing';
import { DeviceService } from '@core/foundation/device/device.service';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { EnvService } from '@core/foundation/environment/env.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { ConfigCatService } from './config-cat.service';

/**
 * `vi.mock` is moved above the imports, so what its factory uses has to be hoisted as well.
 */
const getValue = vi.hoisted(() => vi.fn());
const client = vi.hoisted(() => ({ forceRefreshAsync: vi.fn(), waitForReady: vi.fn(), snapshot: () => ({ getValue }) }));
vi.mock('@configcat/sdk/browser', async (original) => ({ ...(await original<object>()), getClient: () => client }));

describe('ConfigCatService', () => {
  const events = new Subject<NavigationEnd>();
  const start = (configcat: string | undefined, isNative: boolean) => {
    vi.clearAllMocks();
    vi.spyOn(console, 'log').mockReturnValue();
    TestBed.configureTestingModule({
      providers: [
        { provide: Router, useValue: { events } },
        { provide: DeviceService, useValue: { isNative } },
        { provide: LocalDbService, useValue: { get: () => Promise.resolve('device-1') } },
      ],
    });
    // Must come before `initialize`, which reads the key at once.
    TestBed.inject(EnvService).setEnv({ configcat } as EnvConfig);
    const service = TestBed.inject(ConfigCatService);
    service.initialize();
    // A `Subject` doesn't repeat past events to new subscribers, so this one is sent after
    // `initialize`.
    events.next(new NavigationEnd(1, '/', '/home'));
    return service;
  };

  it('returns a feature flag from the last run’s values, and loads new ones for the next run', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    client.forceRefreshAsync.mockRejectedValueOnce(new Error('no network'));
    getValue.mockReturnValue(true);
    expect(await start('key', true).getKey('abTesting')).toBe(true);
    expect(getValue).toHaveBeenCalledWith('abTesting', false, expect.objectContaining({ identifier: 'device-1' }));
    expect(client.forceRefreshAsync).toHaveBeenCalledOnce();
  });

  // The first case lacks the key, the second runs in a browser; either is enough to leave the
  // client alone.
  it.each([
    [undefined, true],
    ['key', false],
  ])('knows no feature flags with key %s on a phone: %s', async (key, isNative) => {
    expect(await start(key, isNative).getKey('abTesting')).toBeUndefined();
    expect(client.forceRefreshAsync).not.toHaveBeenCalled();
  });
});
