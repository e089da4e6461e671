/*
 * Reads feature flags from ConfigCat on phones, and loads its library only when needed.
 * `initialize` must run after the environment is set; it stores a promise of a snapshot, which
 * `getKey` awaits, so early callers wait instead of getting a wrong answer. Failures are logged
 * and end as "no flags", never as a rejection of that promise.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { IConfigCatClientSnapshot } from '@configcat/sdk/browser';
import { afterNextPage } from '@core/foundation/device/after-next-page.base';
import { DeviceService } from '@core/foundation/device/device.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';

const { name: STORE, keys } = StorageKeys.DEFAULT;
const TAG = '[CONFIG CAT] => ';
const REFRESH_TIMEOUT_MS = 3000;

/**
 * Remote switches. A run uses the values that were fetched in the run before, so that none changes while the app is open, and
 * fetches the values for the next run.
 */
@Service()
export class ConfigCatService {
  private readonly device = inject(DeviceService);
  private readonly env = inject(EnvService);
  private readonly localDb = inject(LocalDbService);
  private readonly router = inject(Router);
  /**
   * Null until `initialize` replaces it, and for good in a browser or without a key.
   */
  private flags: Promise<IConfigCatClientSnapshot | null> = Promise.resolve(null);

  initialize(): void {
    const key = this.env.getEnv().configcat;
    if (!key) {
      console.log(`${TAG}Not key defined for this app & env, it's normal if you have not ConfigCat on this app.`);
      return;
    }
    if (!this.device.isNative) return;
    this.flags = afterNextPage(this.router)
      .then(() => this.read(key))
      .catch((error: unknown) => {
        console.error(TAG, error);
        return null;
      });
  }

  private async read(key: string): Promise<IConfigCatClientSnapshot> {
    const { createConsoleLogger, getClient, LogLevel, PollingMode } = await import('@configcat/sdk/browser');
    const logger = createConsoleLogger(LogLevel.Error);
    const client = getClient(key, PollingMode.ManualPoll, { logger, requestTimeoutMs: REFRESH_TIMEOUT_MS });
    await client.waitForReady();
    // The snapshot has to be taken before the refresh: it keeps the cached values, even when new
    // ones arrive later.
    const flags = client.snapshot();
    // Not awaited, so a slow network doesn't hold up `getKey`. It needs its own catch, since the
    // one in `initialize` doesn't see this promise.
    client.forceRefreshAsync().catch((error: unknown) => console.error(TAG, error));
    return flags;
  }

  /** Undefined if no switches were fetched. Callers treat that as false. */
  async getKey(flag: string): Promise<boolean | undefined> {
    const flags = await this.flags;
    if (!flags) return undefined;
    const { User } = await import('@configcat/sdk/browser');
    const deviceId = await this.localDb.get<string>(STORE, keys.UUID);
    // False is the default for a flag that the snapshot lacks; undefined comes only from a missing
    // snapshot.
    return flags.getValue(flag, false, new User(deviceId ?? ''));
  }
}
