import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { compareVersions, validate } from 'compare-versions';
import { firstValueFrom } from 'rxjs';
import { inTime } from '@core/foundation/connectivity/in-time';
import { afterFirstQuestions } from '@core/foundation/device/after-paint';
import { DeviceService } from '@core/foundation/device/device.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { appVersion } from '@core/shell/update/app-version';
import { LiveUpdateService } from '@core/shell/update/live-update.service';
import { storeAddress } from '@core/shell/update/store-address';
import type { MandatoryUpdate, UpdateDescriptor } from '@core/shell/update/update-descriptor';
import { updateMandatoryLink } from '@core/shell/update/update-mandatory-link';

/** Time limit for the update host, since a page may have to wait for its answer. */
const ANSWER_MS = 3000;
const { name: STORE, keys } = StorageKeys.DEFAULT;

/**
 * Sends the passenger to the update page if this version may no longer be used. The first page waits for the update host's answer
 * only if its last one, kept on the phone, required an update. Otherwise the update page may open over another one, once the
 * answer has come.
 */
@Service()
export class CheckVersionGuard {
  private readonly http = inject(HttpClient);
  private readonly pages = inject(PagesService);
  private readonly env = inject(EnvService);
  private readonly device = inject(DeviceService);
  private readonly localDb = inject(LocalDbService);
  private readonly modals = inject(ModalService);
  private readonly liveUpdates = inject(LiveUpdateService);
  private readonly updateHost = inject(SETTINGS).updateHost;
  /** Whether a new bundle was looked for in this run: once is enough. */
  private alreadyCheckCodepush = false;

  /** Whether this version may be used, by the latest answer. */
  isAllowed: Promise<boolean> = Promise.resolve(true);

  async canActivate(): Promise<boolean> {
    console.log('[CheckVersion GUARD]: canActivate');
    if (!this.device.isNative || !this.env.getEnv().production) {
      // The answer isn't needed here, so the request waits for more urgent ones.
      void afterFirstQuestions().then(() => this.getDescriptor().catch(() => null));
      return true;
    }
    const asked = this.getDescriptor();
    const told = await this.localDb.get<UpdateDescriptor>(STORE, keys.UPDATE).catch(() => null);
    // After any error the passenger may enter: without a connection there is no update, but there are tickets to show.
    this.isAllowed = this.check(asked).catch(() => true);
    return !this.isForcedByStore(told) || this.isAllowed;
  }

  private async check(asked: Promise<UpdateDescriptor>): Promise<boolean> {
    const descriptor = await asked;
    const { version } = this.env.getEnv();
    await this.localDb.set(STORE, keys.UPDATE, descriptor);
    if (!this.isForcedByStore(descriptor)) return this.initCodePushSystem(descriptor, descriptor.version, version);
    await this.redirectToUpdateMandatoryPage(version, descriptor.version);
    return false;
  }

  /** Whether an update from the store is mandatory. Never after a damaged file or version, nor if the store's page is unknown. */
  private isForcedByStore(descriptor: UpdateDescriptor | null): boolean {
    const env = this.env.getEnv();
    const running = appVersion(env.version);
    if (!descriptor?.mandatory || descriptor.type !== 'store' || !running) return false;
    if (!storeAddress(env, this.device.getPlatformDevice())) return false;
    return validate(descriptor.version) && compareVersions(descriptor.version, running) > 0;
  }

  async initCodePushSystem(descriptor: UpdateDescriptor, newVersion: string, environmentVersion: string): Promise<boolean> {
    console.log('[CheckVersion GUARD]: initCodePushSystem');
    if (this.alreadyCheckCodepush) return true;
    const bundle = await inTime(this.liveUpdates.getCurrentVersion(), ANSWER_MS);
    // The bundle that came with the store's build isn't named after its version. The app's own version then counts.
    const running = validate(bundle) ? bundle : (appVersion(environmentVersion) ?? '');
    if (compareVersions(newVersion, running) < 1 || descriptor.type !== 'codepush') return true;
    this.alreadyCheckCodepush = true;
    const latest = await inTime(this.liveUpdates.getLatest(), ANSWER_MS);
    if (!latest.url) return true;
    const version = validate(latest.version) ? latest.version : newVersion;
    // A bundle may be announced before it is available: the update page would only install the running one again.
    if (compareVersions(version, running) < 1) return true;
    if (descriptor.mandatory) {
      await this.redirectToUpdateMandatoryPage(environmentVersion, version, 'codepush', latest.url);
      return false;
    }
    // If the download fails, the next run looks for the bundle again.
    void this.installUpdateAutomatically(version, latest.url).catch(() => null);
    return true;
  }

  async installUpdateAutomatically(version: string, url: string): Promise<void> {
    const bundleId = await this.liveUpdates.download(version, url);
    await this.liveUpdates.selectForNextStart(bundleId);
  }

  async redirectToUpdateMandatoryPage(
    currentVersion: string,
    newVersion: string,
    from: MandatoryUpdate['from'] = 'store',
    url?: string,
  ): Promise<boolean> {
    await this.modals.closeAll();
    return this.pages.open(updateMandatoryLink, { update: { currentVersion, newVersion, from, url } });
  }

  private getDescriptor(): Promise<UpdateDescriptor> {
    const url = `${this.updateHost}/yondra/update/${this.env.getEnv().networkID}/config.json?time=${Date.now()}`;
    return firstValueFrom(this.http.get<UpdateDescriptor>(url, { timeout: ANSWER_MS }));
  }
}
