/*
 * Runs the real BatchService against a fake SDK, permission plugin and phone. `create` builds the
 * service for one combination of status, device and keys, and the tests then check which calls
 * reach the fakes. The fakes are shared by all tests, so their recorded calls are cleared before
 * each one.
 */
import { TestBed } from '@angular/core/testing';
import { ConfigService } from '@core/foundation/config/config.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { EnvService } from '@core/foundation/environment/env.service';
import { NotificationStatus } from '@core/foundation/patterns/constants';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { BatchService } from './batch.service';

/**
 * `vi.mock` is moved above the imports, so the object that its factory returns must be hoisted as
 * well.
 */
const phone = vi.hoisted(() => ({ checkPermissions: vi.fn(), requestPermissions: vi.fn() }));
vi.mock('@capacitor/push-notifications', () => ({ PushNotifications: phone }));

describe('BatchService', () => {
  // The service chains `setIdentifier(...).save()`, so the first call has to return the editor
  // itself.
  const editor = { setIdentifier: vi.fn().mockReturnThis(), save: vi.fn() };
  const push = { setiOSShowForegroundNotifications: vi.fn(), refreshToken: vi.fn() };
  const sdk = { setConfig: vi.fn(), start: vi.fn(), push, user: { getEditor: () => editor } };
  const toast = vi.fn();
  const keys = { iOSAPIKey: 'i', androidAPIKey: 'a' };

  const create = (status = NotificationStatus.PUSH, isNative = true, batch: EnvConfig['batch'] = keys) => {
    const device = { isNative, getPlatformDevice: () => PlatformEnum.IOS };
    TestBed.configureTestingModule({
      providers: [
        { provide: DeviceService, useValue: device },
        { provide: ToasterService, useValue: { enabled: toast } },
      ],
    });
    // The service reads the status at each call, so setting it here, before any method runs, is
    // early enough.
    TestBed.inject(ConfigService).set({ 'global.notification.status': status });
    TestBed.inject(EnvService).setEnv({ batch } as EnvConfig);
    return TestBed.inject(BatchService);
  };

  beforeEach(() => {
    // Clears only the recorded calls. `mockReturnThis` on the shared editor stays in force.
    vi.clearAllMocks();
    // The service uses `batch` as a global and doesn't inject it, so the fake has to be placed
    // there.
    vi.stubGlobal('batch', sdk);
  });
  afterEach(() => vi.unstubAllGlobals());

  it('starts push messages with both keys, and throws if one is missing', () => {
    create().batchStarter();
    expect(sdk.setConfig).toHaveBeenCalledWith(keys);
    expect(sdk.start).toHaveBeenCalledOnce();
    // A TestBed that has already created services refuses new providers, so it is reset before the
    // second `create`.
    TestBed.resetTestingModule();
    const service = create(NotificationStatus.PUSH, true, { ...keys, androidAPIKey: '' });
    expect(() => service.batchStarter()).toThrow('Batch token not defined');
  });

  // The former answer decides about the toast, the new one about the registration. With "granted"
  // twice, the passenger is told about the settings and is still registered; with "denied" twice,
  // there is a toast and no registration.
  it.each([
    ['prompt', 'granted', { toasts: 0, identified: 1 }],
    ['granted', 'granted', { toasts: 1, identified: 1 }],
    ['denied', 'denied', { toasts: 1, identified: 0 }],
  ])('registers the phone for push messages if allowed: was "%s", is "%s"', async (former, answer, { toasts, identified }) => {
    phone.checkPermissions.mockResolvedValue({ receive: former });
    phone.requestPermissions.mockResolvedValue({ receive: answer });
    await create().showPopUpPermission('me');
    expect(toast).toHaveBeenCalledTimes(toasts);
    // Comparing the whole list of calls checks their number and the id together.
    expect(editor.setIdentifier.mock.calls).toEqual(identified ? [['me']] : []);
    // The count equals that of the registrations because the fake phone reports iOS; the service
    // refreshes the token only there.
    expect(push.refreshToken).toHaveBeenCalledTimes(identified);
  });

  it('takes push messages for not allowed if the permission can’t be read', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    phone.checkPermissions.mockRejectedValue(new Error('plugin'));
    const service = create();
    expect(await service.getPermissionStatus()).toBe(false);
    await service.showPopUpPermission('me');
    expect(editor.save).not.toHaveBeenCalled();
  });

  // Each row breaks one half of the service's condition: first the status, then the native device.
  // Either is enough to make every method return early.
  it.each([
    [NotificationStatus.XML, true],
    [NotificationStatus.PUSH, false],
  ])('leaves push messages alone with status "%s" and a phone: %s', async (status, isNative) => {
    const service = create(status, isNative);
    service.batchStarter();
    service.setCustomId('me');
    await service.showPopUpPermission('me');
    // Undefined means that the edition sends none, unlike the false of a failed check.
    expect(await service.getPermissionStatus()).toBeUndefined();
    expect([sdk.start, editor.save, phone.checkPermissions].flatMap((call) => call.mock.calls)).toEqual([]);
  });
});
