import { inject, Service } from '@angular/core';
import type { IConfigCatClient } from '@configcat/sdk/browser';
import { DeviceService } from '@core/foundation/device/device.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';

const { name: STORE, keys } = StorageKeys.DEFAULT;
const TAG = '[CONFIG CAT] => ';
/** The first screen waits for the answer. */
const REFRESH_TIMEOUT_MS = 3000;

/** Remote switches: fetched once at the start, then the same for the whole run. */
@Service()
export class ConfigCatService {
  private readonly device = inject(DeviceService);
  private readonly env = inject(EnvService);
  private readonly localDb = inject(LocalDbService);
  private client?: IConfigCatClient;

  async initialize(): Promise<void> {
    const key = this.env.getEnv().configcat;
    if (!key) {
      console.log(`${TAG}Not key defined for this app & env, it's normal if you have not ConfigCat on this app.`);
      return;
    }
    if (!this.device.isNative) return;
    try {
      const { createConsoleLogger, getClient, LogLevel, PollingMode } = await import('@configcat/sdk/browser');
      const logger = createConsoleLogger(LogLevel.Error);
      this.client = getClient(key, PollingMode.ManualPoll, { logger, requestTimeoutMs: REFRESH_TIMEOUT_MS });
      await this.client.forceRefreshAsync();
    } catch (error) {
      // Without fresh flags the app starts with those of the last run, else with none.
      console.error(TAG, error);
    }
  }

  /** Nothing where no flags were fetched, which callers read as false. */
  async getKey(flag: string): Promise<boolean | undefined> {
    if (!this.client) return undefined;
    const { User } = await import('@configcat/sdk/browser');
    const deviceId = await this.localDb.get<string>(STORE, keys.UUID);
    return this.client.getValueAsync(flag, false, new User(deviceId ?? ''));
  }
}
