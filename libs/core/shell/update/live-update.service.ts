import { Service } from '@angular/core';

export interface Bundle {
  version: string;
  /** None when there is nothing to download. */
  url?: string;
}

/** The version that stands for the bundle of the store build. */
export const BUILTIN = 'builtin';

/** Installs new web bundles without the store. Each bundle is named by its version. */
@Service()
export class LiveUpdateService {
  /** Proofs of the last bundle on offer, by its address: a signed build refuses a bundle without them. */
  private readonly proofs = new Map<string, { checksum?: string; signature?: string }>();

  async getCurrentVersion(): Promise<string> {
    const { bundleId } = await (await this.load()).LiveUpdate.getCurrentBundle();
    return bundleId ?? BUILTIN;
  }

  async getLatest(): Promise<Bundle> {
    const { bundleId, downloadUrl, checksum, signature } = await (await this.load()).LiveUpdate.fetchLatestBundle();
    if (!bundleId || !downloadUrl) return { version: bundleId ?? '' };
    this.proofs.set(downloadUrl, { checksum, signature });
    return { version: bundleId, url: downloadUrl };
  }

  /** Answers the id under which the bundle can be selected. */
  async download(version: string, url: string): Promise<string> {
    const { LiveUpdate } = await this.load();
    await LiveUpdate.downloadBundle({ bundleId: version, url, ...this.proofs.get(url) }).catch((error: unknown) => {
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
