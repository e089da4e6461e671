import { TestBed } from '@angular/core/testing';
import { DeviceService } from '@core/foundation/device/device.service';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { EnvService } from '@core/foundation/environment/env.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { ConfigCatService } from './config-cat.service';

const client = vi.hoisted(() => ({ forceRefreshAsync: vi.fn(), getValueAsync: vi.fn() }));
vi.mock('@configcat/sdk/browser', async (original) => ({ ...(await original<object>()), getClient: () => client }));

describe('ConfigCatService', () => {
  const start = async (configcat: string | undefined, isNative: boolean) => {
    vi.clearAllMocks();
    vi.spyOn(console, 'log').mockReturnValue();
    TestBed.configureTestingModule({
      providers: [
        { provide: DeviceService, useValue: { isNative } },
        { provide: LocalDbService, useValue: { get: () => Promise.resolve('device-1') } },
      ],
    });
    TestBed.inject(EnvService).setEnv({ configcat } as EnvConfig);
    const service = TestBed.inject(ConfigCatService);
    await service.initialize();
    return service;
  };

  it('answers for this device, false by default', async () => {
    client.getValueAsync.mockResolvedValue(true);
    const service = await start('key', true);
    expect(client.forceRefreshAsync).toHaveBeenCalledOnce();
    expect(await service.getKey('abTesting')).toBe(true);
    expect(client.getValueAsync).toHaveBeenCalledWith('abTesting', false, expect.objectContaining({ identifier: 'device-1' }));
  });

  it('lets the app start when the flags cannot be had', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    client.forceRefreshAsync.mockRejectedValueOnce(new Error('no network'));
    await expect(start('key', true)).resolves.toBeDefined();
  });

  it.each([
    [undefined, true],
    ['key', false],
  ])('answers nothing with key %s on a phone: %s', async (key, isNative) => {
    expect(await (await start(key, isNative)).getKey('abTesting')).toBeUndefined();
    expect(client.forceRefreshAsync).not.toHaveBeenCalled();
  });
});
