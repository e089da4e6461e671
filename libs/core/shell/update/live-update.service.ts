import { Service } from '@angular/core';
import type { FetchLatestBundleResult } from '@capawesome/capacitor-live-update';

export interface Bundle {
  version: string;
  /** Address of the download; undefined if there is nothing to download. */
  url?: string;
}

/** Name of the bundle that came with the store's build. */
const BUILTIN = 'builtin';

/** Installs new bundles of the app's web files without the store. Each bundle is named by its version. */
@Service()
export class LiveUpdateService {
  /** Type, checksum and signature of each offered bundle, by its address: a signed build refuses a bundle without them. */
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

  /** Downloads a bundle, and returns the id by which it can be selected. */
  async download(version: string, url: string): Promise<string> {
    const { LiveUpdate } = await this.load();
    await LiveUpdate.downloadBundle({ bundleId: version, url, ...this.offers.get(url) }).catch((error: unknown) => {
      // The bundle was downloaded in an earlier run, which ended before it was selected.
      if (!/already exists/.test(String((error as Error | undefined)?.message))) throw error;
    });
    return version;
  }

  async selectForNextStart(bundleId: string): Promise<void> {
    await (await this.load()).LiveUpdate.setNextBundle({ bundleId });
  }

  /** Reloads the app with this bundle. */
  async switchNow(bundleId: string): Promise<void> {
    await this.selectForNextStart(bundleId);
    await (await this.load()).LiveUpdate.reload();
  }

  /** Returns the module, not the plugin in it: a phone's plugin also answers to `then`, so awaiting it would never end. */
  private load() {
    return import('@capawesome/capacitor-live-update');
  }
}
