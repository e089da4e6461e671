import { inject, Service } from '@angular/core';
import { Geolocation, type PermissionStatus } from '@capacitor/geolocation';
import { DateTime } from 'luxon';
import { BehaviorSubject } from 'rxjs';
import { ConfigService } from '@core/foundation/config/config.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { DeviceService } from '@core/foundation/device/device.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { DevicePosition } from './device-position';

const { name: STORE, keys } = StorageKeys.DEFAULT;
const PRECISE_METRES = 200;
const PRESENT_MS = 60_000;
/** Limit for a new position: the browser's permission prompt may stay unanswered. */
const PATIENCE_MS = 15_000;

/**
 * Knows where the passenger is. `currentPosition` holds the last position, and is null until one was read. The home page and the
 * map call `watchPosition` when they open; code that may run before them uses `getPresentPosition`. Departures and journeys use
 * `placeOfPassenger`, which changes only after some distance, so that the gateway isn't asked at each step.
 */
@Service()
export class GeolocationService {
  private readonly device = inject(DeviceService);
  private readonly localDb = inject(LocalDbService);
  private readonly toaster = inject(ToasterService);

  readonly currentPosition = new BehaviorSubject<DevicePosition | null>(null);
  readonly fakePositionIsActivate = new BehaviorSubject(false);
  readonly timeToRefreshPosition = inject(ConfigService).getConfig('global.geolocation.timeToRefreshPosition');
  private refreshTimer?: ReturnType<typeof setInterval>;
  /**
   * Whether the passenger shares only an approximate position. Reading a precise one would show the phone's permission prompt
   * each time.
   */
  private isApproximate = false;
  /**
   * Pending while the phone's permission prompt is on the screen. Several parts of a page may ask at once, and share its answer.
   */
  private question?: Promise<PermissionStatus>;
  /** Whether the passenger has refused the phone's permission prompt since the start of the app. */
  private isRefused = false;

  constructor() {
    // After a night in the background the position is old: it is read at once, not only at the next interval.
    whenAppReturns(() => this.refreshTimer && void this.getCurrentPosition());
  }

  /**
   * Returns whether the position may be read, after the phone's permission prompt if needed. Always true in a browser, which asks
   * by itself when the position is read.
   */
  async getIfGPSisAvailable(): Promise<boolean> {
    if (this.question) return this.readPermission(await this.question);
    if (await this.isAllowed()) return true;
    this.question ??= Geolocation.requestPermissions().finally(() => (this.question = undefined));
    const isGranted = this.readPermission(await this.question);
    this.isRefused = !isGranted;
    return isGranted;
  }

  /**
   * Reads the position, and again at regular intervals. Shows the phone's permission prompt if needed, and a toast if the
   * position may not be read.
   *
   * `isWanted`: the passenger has pressed a button that needs the position. Without that, a refused prompt isn't shown again:
   * newer phones take a second refusal as final.
   */
  async watchPosition(isWanted = true): Promise<void> {
    if (this.fakePositionActivated()) return;
    const mayAsk = isWanted || !this.isRefused;
    // If the phone's location services are off, requesting the permission rejects.
    if (!(await (mayAsk ? this.getIfGPSisAvailable() : this.isAllowed()).catch(() => false))) {
      this.toaster.enabled({ content: 'quenvo.core.toaster.message.errorGeoloc', time: 7000, onlyAlone: true });
      return;
    }
    void this.readPosition();
    clearInterval(this.refreshTimer);
    this.refreshTimer = setInterval(() => void this.getCurrentPosition(), this.timeToRefreshPosition);
  }

  /**
   * Reads the position, and never shows the permission prompt. Null if there is none; then `currentPosition` keeps the last one.
   */
  async getCurrentPosition(): Promise<DevicePosition | null> {
    const isAllowed = this.fakePositionActivated() || (await this.isAllowed().catch(() => false));
    return isAllowed ? this.readPosition() : null;
  }

  private async readPosition(): Promise<DevicePosition | null> {
    if (this.fakePositionActivated()) return this.currentPosition.value;
    try {
      const position: DevicePosition = await Geolocation.getCurrentPosition({ enableHighAccuracy: !this.isApproximate });
      if (this.fakePositionActivated()) return this.currentPosition.value;
      this.currentPosition.next(position);
      return position;
    } catch {
      // Not allowed, no signal or too late: callers work without a position.
      return null;
    }
  }

  /**
   * The last position if it is less than a minute old, else a new one. Null if none comes. For a page that can be opened by its
   * address, before any position was read.
   */
  async getPresentPosition(): Promise<DevicePosition | null> {
    const last = this.currentPosition.value;
    const isPresent = last && (this.fakePositionActivated() || !isOlderThan(last.timestamp, PRESENT_MS));
    return isPresent ? last : inTime(this.getCurrentPosition(), PATIENCE_MS).catch(() => null);
  }

  /** Tells the passenger that their position is imprecise, at most once a day. */
  async checkAccuracy(): Promise<void> {
    const accuracy = this.currentPosition.value?.coords.accuracy;
    if (accuracy === undefined || accuracy <= PRECISE_METRES) return;
    const nearest = (await this.localDb.get<{ nearest?: string }>(STORE, keys.GEOLOCATION))?.nearest;
    const days = nearest ? Math.trunc(DateTime.now().diff(DateTime.fromISO(nearest)).as('days')) : undefined;
    if (days !== 0) this.toaster.enabled({ content: 'other.impreciseLocalization' });
    await this.localDb.set(STORE, keys.GEOLOCATION, { nearest: DateTime.now().toISO() });
  }

  setFakePosition(position: DevicePosition): void {
    this.fakePositionIsActivate.next(true);
    this.currentPosition.next(position);
  }

  /** Ends the simulation. `currentPosition` keeps the simulated position until the next real one. */
  removeFakePosition(): void {
    this.fakePositionIsActivate.next(false);
  }

  fakePositionActivated(): boolean {
    return this.fakePositionIsActivate.value;
  }

  private async isAllowed(): Promise<boolean> {
    return !this.device.isNative || this.readPermission(await (this.question ?? Geolocation.checkPermissions()));
  }

  private readPermission({ location, coarseLocation }: PermissionStatus): boolean {
    this.isApproximate = location !== 'granted' && coarseLocation === 'granted';
    return location === 'granted' || this.isApproximate;
  }
}
