/*
 * Gathers staff tools around two kinds of state: the position that the geolocation service
 * simulates, and the default store of the local database. A chosen address goes to both, first
 * stored and then simulated. Deleting goes through a toast that asks for confirmation, and the
 * versions and settings are loaded separately as a list of labelled values.
 */
import { Component, inject, resource, VERSION } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ADDRESS_MAP } from '@core/account/addresses/address-map.sheet';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ContentComponent } from '@core/design/frames/content.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { type StorageKey, StorageKeys } from '@core/foundation/storage/storage-keys';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { appVersion } from '@core/shell/update/app-version';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * The store that also holds the developer mode flag.
 */
const { name: STORE, keys } = StorageKeys.DEFAULT;
/**
 * Pause in milliseconds between clearing the store and announcing it.
 */
const WRITTEN_MS = 500;
/**
 * Completes the coordinates of a simulated position, which need more than latitude and longitude:
 * a device at rest, accurate to 250 metres.
 */
const STANDING = { accuracy: 250, speed: 0, altitude: 0, altitudeAccuracy: 0, heading: 0 };

/** Tools for staff, in French only: simulate a position, delete the stored data, read versions and addresses. */
@Component({
  selector: 'app-settings-dev',
  imports: [ContentComponent, DsButtonComponent, DsButtonLightComponent, HeaderPageClassicComponent, IonContent, TranslatePipe],
  templateUrl: './settings-dev.page.html',
  styleUrl: './settings-dev.page.scss',
})
export class SettingsDevPage {
  private readonly geolocation = inject(GeolocationService);
  private readonly modals = inject(ModalService);
  private readonly localDb = inject(LocalDbService);
  private readonly toaster = inject(ToasterService);
  private readonly device = inject(DeviceService);
  private readonly env = inject(EnvService).getEnv();

  protected readonly zibo = inject(ConfigService).getConfig('global.image.zibo');
  /**
   * With requireSync the signal has a value from the start and its type lacks undefined. In
   * return, the source must emit as soon as it is subscribed to, or toSignal throws.
   */
  protected readonly fakePositionActivated = toSignal(this.geolocation.fakePositionIsActivate, { requireSync: true });
  /**
   * The loader depends on no signal, so it runs once at creation unless it is reloaded.
   */
  protected readonly variables = resource({ loader: () => this.readVariables() });

  protected async openModalHouseAddr(): Promise<void> {
    // Coordinates come with the longitude first, while the position below names its fields. If no
    // address is chosen, both are undefined and the method ends without storing or simulating
    // anything.
    const address = await this.modals.ask(ADDRESS_MAP, { type: keys.FAKE_ADDRESS });
    const [longitude, latitude] = address?.coordinates ?? [];
    if (!longitude || !latitude) return;
    await this.saveIntoLocalDatabase([longitude, latitude], keys.FAKE_ADDRESS);
    this.geolocation.setFakePosition({ coords: { latitude, longitude, ...STANDING }, timestamp: Date.now() });
  }

  /** Ends the simulation. The simulated position stays in use until the next real one, so that is requested at once. */
  protected removeFakeGeoloc(): void {
    this.geolocation.removeFakePosition();
    void this.geolocation.getCurrentPosition();
  }

  /**
   * Deletes nothing itself: clear runs only from the callback of "yes", while "no" has no
   * callback.
   */
  protected deleteStorage(): void {
    this.toaster.enabled({
      id: 'delete-db',
      type: ToastType.CONFIRM,
      priority: 2,
      image: this.zibo.ZIBO_ASK,
      content: 'Est-tu sur de vouloir supprimer tes données ?',
      actions: [{ text: 'other.no' }, { text: 'other.yes', callback: () => void this.clear() }],
    });
  }

  /**
   * Empties the default store, simulated address and developer flag included. The message that
   * asks for a restart comes last, after the pause, so that staff don't close the app too early.
   */
  private async clear(): Promise<void> {
    await this.localDb.clear(STORE);
    await new Promise((resolve) => setTimeout(resolve, WRITTEN_MS));
    const content = "Les données sont supprimées ! NE FAIT PLUS RIEN SUR L'APP, RELANCE LA D'ABORD";
    this.toaster.enabled({ content, priority: 5 });
  }

  /**
   * Takes the pair with the longitude first and stores it as an object with named fields, so a
   * reader of the key needn't know the order.
   */
  private async saveIntoLocalDatabase([lng, lat]: [number, number], key: StorageKey): Promise<void> {
    await this.localDb.set(STORE, key, { lng, lat });
  }

  /**
   * Outside a native app platform and version are empty strings and the OS version isn't
   * requested, so the row reads " (Version )". "Version CORE" shows the version after appVersion
   * has handled it, "Version" the raw setting.
   */
  private async readVariables(): Promise<[label: string, value: unknown][]> {
    const { isNative } = this.device;
    const [platform, version] = isNative ? [this.device.getPlatformDevice(), await this.device.getOsVersion()] : ['', ''];
    return [
      ['Version CORE', appVersion(this.env.version)],
      ['Device UUID', await this.device.readDeviceId()],
      ['Platform', `${platform} (Version ${version})`],
      ['Version Angular', VERSION.full],
      ['Production', this.env.production],
      ['Network ID', this.env.networkID],
      ['Version', this.env.version],
      ['Url API', this.env.url_api_graphql],
      ['Sentry Enable', this.env.sentryEnabled],
    ];
  }
}
