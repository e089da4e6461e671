import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { compareVersions, validate } from 'compare-versions';
import { firstValueFrom } from 'rxjs';
import { inTime } from '@core/foundation/connectivity/in-time';
import { DeviceService } from '@core/foundation/device/device.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { appVersion } from '@core/shell/update/app-version';
import { LiveUpdateService } from '@core/shell/update/live-update.service';
import type { MandatoryUpdate, UpdateDescriptor } from '@core/shell/update/update-descriptor';
import { updateMandatoryLink } from '@core/shell/update/update-mandatory-link';

/** A file or client that never answers must not hold back the first page. */
const ANSWER_MS = 3000;

/** Sends the passenger to the update page when this version may no longer be used. */
@Service()
export class CheckVersionGuard {
  private readonly http = inject(HttpClient);
  private readonly pages = inject(PagesService);
  private readonly env = inject(EnvService);
  private readonly device = inject(DeviceService);
  private readonly liveUpdates = inject(LiveUpdateService);
  private readonly updateHost = inject(SETTINGS).updateHost;
  /** A new bundle is looked for once a run. */
  private alreadyCheckCodepush = false;

  /** The newest answer. */
  isAllowed: Promise<boolean> = Promise.resolve(true);

  canActivate(): Promise<boolean> {
    console.log('[CheckVersion GUARD]: canActivate');
    // Whatever fails here, the passenger gets in.
    this.isAllowed = this.check().catch(() => true);
    return this.isAllowed;
  }

  private async check(): Promise<boolean> {
    const { production, version } = this.env.getEnv();
    const asked = this.getDescriptor();
    if (!this.device.isNative || !production) {
      asked.catch(() => null); // nothing here depends on the answer, so no page waits for it
      return true;
    }
    const descriptor = await asked;
    const isNewer = compareVersions(descriptor.version, appVersion(version) ?? '') > 0;
    if (!isNewer || !descriptor.mandatory || descriptor.type !== 'store') {
      return this.initCodePushSystem(descriptor, descriptor.version, version);
    }
    await this.redirectToUpdateMandatoryPage(version, descriptor.version);
    return false;
  }

  async initCodePushSystem(descriptor: UpdateDescriptor, newVersion: string, environmentVersion: string): Promise<boolean> {
    console.log('[CheckVersion GUARD]: initCodePushSystem');
    if (this.alreadyCheckCodepush) return true;
    const bundle = await inTime(this.liveUpdates.getCurrentVersion(), ANSWER_MS);
    // The store's bundle, or one that the live-update service has named otherwise: each also knows its own version.
    const running = validate(bundle) ? bundle : (appVersion(environmentVersion) ?? '');
    if (compareVersions(newVersion, running) < 1 || descriptor.type !== 'codepush') return true;
    this.alreadyCheckCodepush = true;
    const latest = await inTime(this.liveUpdates.getLatest(), ANSWER_MS);
    if (!latest.url) return true;
    const version = validate(latest.version) ? latest.version : newVersion;
    // Announced before it is on offer: the update page would only lead back to the running bundle.
    if (compareVersions(version, running) < 1) return true;
    if (descriptor.mandatory) {
      await this.redirectToUpdateMandatoryPage(environmentVersion, version, 'codepush', latest.url);
      return false;
    }
    // A bundle that can't be had now is looked for again in the next run.
    void this.installUpdateAutomatically(version, latest.url).catch(() => null);
    return true;
  }

  async installUpdateAutomatically(version: string, url: string): Promise<void> {
    const bundleId = await this.liveUpdates.download(version, url);
    await this.liveUpdates.selectForNextStart(bundleId);
  }

  redirectToUpdateMandatoryPage(
    currentVersion: string,
    newVersion: string,
    from: MandatoryUpdate['from'] = 'store',
    url?: string,
  ): Promise<boolean> {
    return this.pages.open(updateMandatoryLink, { update: { currentVersion, newVersion, from, url } });
  }

  private getDescriptor(): Promise<UpdateDescriptor> {
    const url = `${this.updateHost}/yondra/update/${this.env.getEnv().networkID}/config.json?time=${Date.now()}`;
    return firstValueFrom(this.http.get<UpdateDescriptor>(url, { timeout: ANSWER_MS }));
  }
}
