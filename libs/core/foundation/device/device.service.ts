import { inject, Service } from '@angular/core';
import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';
import { Device } from '@capacitor/device';
import { Platform } from '@ionic/angular/platform';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { PlatformEnum } from './platform';

const WIDE_SCREEN_PX = 768;

/** Tells what kind of device the app runs on, and gives this installation its id. */
@Service()
export class DeviceService {
  private readonly platform = inject(Platform);
  private readonly localDb = inject(LocalDbService);

  /** Whether this is the app installed on a phone or tablet. False in every browser, also on a phone. */
  readonly isNative = Capacitor.isNativePlatform();
  private readonly platformDevice = this.findPlatformDevice();
  private idKept?: Promise<unknown>;

  getPlatformDevice(): PlatformEnum | undefined {
    return this.platformDevice;
  }

  isGreaterThan(widthPx = WIDE_SCREEN_PX): boolean {
    return this.platform.width() >= widthPx;
  }

  /**
   * Calls `act` whenever the app returns to the screen, in a browser also its tab, until the returned function is called. A
   * component that does so for its whole life uses `whenAppReturns`.
   */
  onReturn(act: () => void): () => void {
    const listening = App.addListener('resume', act);
    return () => void listening.then((listener) => listener.remove());
  }

  /** Stores the id of this installation. The start doesn't wait for that; `readDeviceId` does. */
  initializeDeviceId(): Promise<unknown> {
    const { name, keys } = StorageKeys.DEFAULT;
    return (this.idKept = this.createDeviceId().then((id) => this.localDb.set(name, keys.UUID, id)));
  }

  /** The id that `initializeDeviceId` has stored at this start. */
  async readDeviceId(): Promise<string> {
    await this.idKept;
    return (await this.localDb.get<string>(StorageKeys.DEFAULT.name, StorageKeys.DEFAULT.keys.UUID)) ?? '';
  }

  /** A phone always reports the same id. A browser, or a phone that reports none, gets a new one at each call. */
  async createDeviceId(): Promise<string> {
    const identifier = this.isNative
      ? await Device.getId().then(
          (id) => id.identifier,
          () => '',
        )
      : '';
    return identifier || `web_${Math.floor(Math.random() * 1_000_000_000)}`;
  }

  async getOsVersion(): Promise<string> {
    return (await Device.getInfo()).osVersion;
  }

  private findPlatformDevice(): PlatformEnum | undefined {
    if (!this.isNative) return PlatformEnum.DESKTOP;
    const name = Capacitor.getPlatform();
    return name === 'ios' ? PlatformEnum.IOS : name === 'android' ? PlatformEnum.ANDROID : undefined;
  }
}
