import { inject, Service } from '@angular/core';
import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';
import { Device } from '@capacitor/device';
import { Platform } from '@ionic/angular/platform';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { PlatformEnum } from './platform';

const WIDE_SCREEN_PX = 768;

/** Answers what kind of device the app runs on, and gives the installation its id. */
@Service()
export class DeviceService {
  private readonly platform = inject(Platform);
  private readonly localDb = inject(LocalDbService);

  /** In the shell of a phone or tablet; false in every browser. */
  readonly isNative = Capacitor.isNativePlatform();
  private readonly platformDevice = this.findPlatformDevice();
  private idKept?: Promise<unknown>;

  getPlatformDevice(): PlatformEnum | undefined {
    return this.platformDevice;
  }

  isGreaterThan(widthPx = WIDE_SCREEN_PX): boolean {
    return this.platform.width() >= widthPx;
  }

  /** Calls `act` whenever the app shows again, also in a browser's tab, until the returned function is called. */
  onReturn(act: () => void): () => void {
    const listening = App.addListener('resume', act);
    return () => void listening.then((listener) => listener.remove());
  }

  /** The start doesn't wait until the id is kept; `readDeviceId` does. */
  initializeDeviceId(): Promise<unknown> {
    const { name, keys } = StorageKeys.DEFAULT;
    return (this.idKept = this.createDeviceId().then((id) => this.localDb.set(name, keys.UUID, id)));
  }

  /** The id that `initializeDeviceId` has set at this start. */
  async readDeviceId(): Promise<string> {
    await this.idKept;
    return (await this.localDb.get<string>(StorageKeys.DEFAULT.name, StorageKeys.DEFAULT.keys.UUID)) ?? '';
  }

  /** A phone keeps its id; a browser, or a phone that reports none, gets a new one each time. */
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
