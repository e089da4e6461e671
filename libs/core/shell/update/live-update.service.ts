import { Service } from '@angular/core';
import type { FetchLatestBundleResult } from '@capawesome/capacitor-live-update';

export interface Bundle {
  version: string;
  /** None when there is nothing to download. */
  url?: string;
}

/** The version that stands for the bundle of the store build. */
const BUILTIN = 'builtin';

/** Installs new web bundles without the store. Each bundle is named by its version. */
@Service()
export class LiveUpdateService {
  /** What the last bundle on offer is made of, by its address: a signed build refuses a bundle without its proofs. */
  private readonly offers = new Map<string, Pick<FetchLatestBundleResult, 'artifactType' | 'checksum' | 'signature'>>();

  async getCurrentVersion(): Promise<string> {
    const { bundleId } = await (await this.load()).LiveUpdate.getCurrentBundle();
    return bundleId ?? BUILTIN;
  }

  async getLatest(): Promise<Bundle> {
    const latest = await (await this.load()).LiveUpdate.fetchLatestBundle();
    const { bundleId, downloadUrl, artifactType, checksum, signature } = latest;
    if (!bundleId || !downloadUrl) return { version: bundleId ?? '' };
    this.offers.set(downloadUrl, { artifactType, checksum, signature });
    return { version: bundleId, url: downloadUrl };
  }

  /** Answers the id under which the bundle can be selected. */
  async download(version: string, url: string): Promise<string> {
    const { LiveUpdate } = await this.load();
    await LiveUpdate.downloadBundle({ bundleId: version, url, ...this.offers.get(url) }).catch((error: unknown) => {
      // Fetched in an earlier run that ended before the switch.
      if (!/already exists/.test(String((error as Error | undefined)?.message))) throw error;
    });
    return version;
  }

  async selectForNextStart(bundleId: string): Promise<void> {
    await (await this.load()).LiveUpdate.setNextBundle({ bundleId });
  }

  /** The app reloads on the new bundle. */
  async switchNow(bundleId: string): Promise<void> {
    await this.selectForNextStart(bundleId);
    await (await this.load()).LiveUpdate.reload();
  }

  /** The module, not the plugin: a phone's plugin answers to `then` as well, so that nobody could ever await it. */
  private load() {
    return import('@capawesome/capacitor-live-update');
  }
}
