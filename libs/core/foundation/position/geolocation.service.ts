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
/** A browser may wait for an answer to its question for ever. */
const PATIENCE_MS = 15_000;

@Service()
export class GeolocationService {
  private readonly device = inject(DeviceService);
  private readonly localDb = inject(LocalDbService);
  private readonly toaster = inject(ToasterService);

  readonly currentPosition = new BehaviorSubject<DevicePosition | null>(null);
  readonly fakePositionIsActivate = new BehaviorSubject(false);
  readonly timeToRefreshPosition = inject(ConfigService).getConfig('global.geolocation.timeToRefreshPosition');
  private refreshTimer?: ReturnType<typeof setInterval>;
  /** The passenger shares only where they roughly are: to ask for more would bring up the phone's question at each fix. */
  private isApproximate = false;
  /** The phone's question, while it stands on the screen: several parts of a page may ask at once, and share its answer. */
  private question?: Promise<PermissionStatus>;
  /** The passenger has said no to the phone's question since the app was started. */
  private isRefused = false;

  constructor() {
    // Whoever followed the passenger last night learns at once where they are now.
    whenAppReturns(() => this.refreshTimer && void this.getCurrentPosition());
  }

  /** A browser asks by itself when the position is read. */
  async getIfGPSisAvailable(): Promise<boolean> {
    if (this.question) return this.readPermission(await this.question);
    if (await this.isAllowed()) return true;
    this.question ??= Geolocation.requestPermissions().finally(() => (this.question = undefined));
    const isGranted = this.readPermission(await this.question);
    this.isRefused = !isGranted;
    return isGranted;
  }

  /**
   * Once refused, the phone's question comes again only when the passenger presses a button that needs the position (`isWanted`):
   * on newer phones a second "no" is final.
   */
  async watchPosition(isWanted = true): Promise<void> {
    if (this.fakePositionActivated()) return;
    const mayAsk = isWanted || !this.isRefused;
    // A phone whose location services are off refuses the question itself.
    if (!(await (mayAsk ? this.getIfGPSisAvailable() : this.isAllowed()).catch(() => false))) {
      this.toaster.enabled({ content: 'quenvo.core.toaster.message.errorGeoloc', time: 7000, onlyAlone: true });
      return;
    }
    void this.readPosition();
    clearInterval(this.refreshTimer);
    this.refreshTimer = setInterval(() => void this.getCurrentPosition(), this.timeToRefreshPosition);
  }

  /** Null when there is no fix; the last published position then stays. Never brings up the phone's question. */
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
      // Refused, no signal or too late: callers show what they can without a position.
      return null;
    }
  }

  /** Where the passenger is, not where they got on the train: a fix of the last minute, else a new one. Null when none comes. */
  async getPresentPosition(): Promise<DevicePosition | null> {
    const last = this.currentPosition.value;
    const isPresent = last && (this.fakePositionActivated() || !isOlderThan(last.timestamp, PRESENT_MS));
    return isPresent ? last : inTime(this.getCurrentPosition(), PATIENCE_MS).catch(() => null);
  }

  /** Warns at the first imprecise check, and again only a whole day after the last one. */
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

  /** The simulated position stays published until the next real fix. */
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
