/*
 * Tests the position service with a mocked Capacitor plugin, a map in place of the local database,
 * and fake timers that also control the date. Unless a test changes it, the phone grants the
 * permission and reports latitude 1. The tests tell positions apart by their latitude, which shows
 * whether the service holds an old, a new or a simulated one.
 */
import { TestBed } from '@angular/core/testing';
import { DeviceService } from '@core/foundation/device/device.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { DevicePosition } from './device-position';
import { GeolocationService } from './geolocation.service';

/**
 * Vitest moves `vi.mock` above the imports, so the functions it hands out must be created in
 * `vi.hoisted` to exist by then.
 */
const device = vi.hoisted(() => ({ checkPermissions: vi.fn(), requestPermissions: vi.fn(), getCurrentPosition: vi.fn() }));
vi.mock('@capacitor/geolocation', () => ({ Geolocation: device }));

const at = (latitude: number, accuracy = 10): DevicePosition => ({ coords: { latitude, longitude: 5, accuracy }, timestamp: 0 });

describe('GeolocationService', () => {
  let service: GeolocationService;
  const toast = vi.fn();
  const stored = new Map<string, unknown>();

  beforeEach(() => {
    // This also removes the answers set by the previous test, which is why the default ones are
    // set again below for each test.
    vi.resetAllMocks();
    vi.useFakeTimers({ now: new Date('2026-03-10T10:00:00') });
    stored.clear();
    const localDb = {
      get: async (_: string, key: string) => stored.get(key),
      set: async (_: string, key: string, value: unknown) => stored.set(key, value),
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: DeviceService, useValue: { isNative: true } },
        { provide: LocalDbService, useValue: localDb },
        { provide: ToasterService, useValue: { enabled: toast } },
      ],
    });
    device.checkPermissions.mockResolvedValue({ location: 'granted' });
    device.getCurrentPosition.mockResolvedValue(at(1));
    service = TestBed.inject(GeolocationService);
  });
  afterEach(() => vi.useRealTimers());

  const latitude = () => service.currentPosition.value?.coords.latitude;

  it('refreshes the position with a single timer, and keeps the last one after a failure', async () => {
    await service.watchPosition();
    // The second call must replace the timer of the first. With two timers, the phone would be
    // asked twice in the 15 seconds below.
    await service.watchPosition();
    // Forgets the readings that `watchPosition` made itself, so that only the timer's are counted.
    device.getCurrentPosition.mockClear().mockResolvedValue(at(2));
    await vi.advanceTimersByTimeAsync(15_000);
    expect(device.getCurrentPosition).toHaveBeenCalledOnce();
    device.getCurrentPosition.mockRejectedValue(new Error('no signal'));
    expect(await service.getCurrentPosition()).toBeNull();
    expect(latitude()).toBe(2);
  });

  it('shows a message if the passenger refuses the position, and doesn’t ask the phone again', async () => {
    device.checkPermissions.mockResolvedValue({ location: 'prompt' });
    device.requestPermissions.mockResolvedValue({ location: 'denied' });
    await service.watchPosition();
    expect(toast).toHaveBeenCalledWith({ content: 'quenvo.core.toaster.message.errorGeoloc', time: 7000, onlyAlone: true });
    // A refusal ends `watchPosition` before it sets a timer, so a minute passes without any
    // reading.
    await vi.advanceTimersByTimeAsync(60_000);
    expect(await service.getCurrentPosition()).toBeNull(); // reading the position would show the phone's permission prompt again
    // With `false`, the service only checks the permission after a refusal, and doesn't request it
    // a second time.
    await service.watchPosition(false);
    expect(device.requestPermissions).toHaveBeenCalledOnce();
    expect(device.getCurrentPosition).not.toHaveBeenCalled();
  });

  it('uses the approximate position if the passenger allows only that, without another question', async () => {
    // The precise permission is still open, but the coarse one is enough for the service to go on.
    device.checkPermissions.mockResolvedValue({ location: 'prompt', coarseLocation: 'granted' });
    await service.watchPosition();
    expect(device.getCurrentPosition).toHaveBeenCalledWith({ enableHighAccuracy: false });
    expect([device.requestPermissions, toast].flatMap(({ mock }) => mock.calls)).toEqual([]);
  });

  it('uses a simulated position until it is removed and the phone reports the real one', async () => {
    await service.watchPosition();
    service.setFakePosition(at(50));
    // The timer keeps running during the simulation, but its readings return the simulated
    // position without asking the phone.
    await vi.advanceTimersByTimeAsync(15_000);
    expect(latitude()).toBe(50);
    service.removeFakePosition();
    expect(latitude()).toBe(50);
    await vi.advanceTimersByTimeAsync(15_000);
    expect(latitude()).toBe(1);
  });

  it('asks the phone again if the last position is a minute old, unless it is simulated', async () => {
    const now = Date.now();
    // `at` sets the timestamp to 0, which counts as long past, so this position needs the present
    // time to be fresh.
    device.getCurrentPosition.mockResolvedValue({ ...at(1), timestamp: now });
    await service.getCurrentPosition();
    device.getCurrentPosition.mockClear().mockResolvedValue(at(2));
    const isAt = async () => (await service.getPresentPosition())?.coords.latitude;
    vi.setSystemTime(now + 59_000);
    // The array is filled from left to right: the calls are counted after `isAt` has finished.
    expect([await isAt(), device.getCurrentPosition.mock.calls.length]).toEqual([1, 0]);
    vi.setSystemTime(now + 61_000);
    expect(await isAt()).toBe(2);
    device.getCurrentPosition.mockRejectedValue(new Error('no signal'));
    // The position from latitude 2 has timestamp 0 and is therefore old. As the new reading fails,
    // the result is null, not the old position.
    expect(await isAt()).toBeUndefined();
    service.setFakePosition(at(50));
    expect(await isAt()).toBe(50);
  });

  it('warns of an imprecise position once, and again only a day after the last imprecise one', async () => {
    const warnsAt = async (time: string, accuracy = 201) => {
      vi.setSystemTime(new Date(time));
      toast.mockClear();
      // A simulated position is the shortest way to set the accuracy, since `checkAccuracy` looks
      // only at `currentPosition`.
      service.setFakePosition(at(1, accuracy));
      await service.checkAccuracy();
      return toast.mock.calls.length > 0;
    };
    // 200 metres still counts as precise: nothing is shown, and no time is stored.
    expect(await warnsAt('2026-03-10T09:00', 200)).toBe(false);
    expect(await warnsAt('2026-03-10T10:00')).toBe(true);
    expect(await warnsAt('2026-03-11T09:00')).toBe(false);
    // The last warning was 46.5 hours ago, but each imprecise position stores its time anew. Only
    // 23.5 hours have passed since the one before, which truncates to 0 days.
    expect(await warnsAt('2026-03-12T08:30')).toBe(false);
    // Exactly 24 hours after the last imprecise position make 1 day, so the message returns.
    expect(await warnsAt('2026-03-13T08:30')).toBe(true);
  });
});
