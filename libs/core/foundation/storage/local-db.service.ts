import { inject, InjectionToken, Service } from '@angular/core';
import { indexedDbDriver } from './indexed-db-driver';
import { inTime } from '@core/foundation/connectivity/in-time';
import { keepUnsaved, NO_STORE, type KeptStore } from './keep-unsaved';
import type { StorageDriver, StoreHandle } from './storage-driver';
import { readRecord } from './record-shapes';
import { StorageKeys, type StorageKey } from './storage-keys';

const DATABASE = '_yondrastorage';
const STORE = '_settings';
/**
 * How long the start waits for the database, which some web views never open. Without it, the app works and forgets everything at
 * its end.
 */
const LIMIT_MS = 10_000;

export interface SwitchNetwork {
  lastClosestNetwork?: string;
  canAsk?: boolean;
}

/** The ways to store values, in the order in which they are tried. */
export const STORAGE_DRIVERS = new InjectionToken<(() => Promise<StorageDriver>)[]>('storage drivers', {
  factory: () => [
    async () => indexedDbDriver,
    () => import('./sqlite-driver.service').then(({ SqliteDriver }) => new SqliteDriver()),
  ],
});

/**
 * Reads and writes what the app keeps on the device between runs. Each record has its key in `storage-keys.ts` and its shape in
 * `record-shapes.ts`.
 */
@Service()
export class LocalDbService {
  private readonly drivers = inject(STORAGE_DRIVERS);
  private readonly stores = new Map<string, KeptStore>();

  /** Opens the database. All store names share one table, so a second name reaches the same keys. */
  async initializeDbLocal(storeName: string): Promise<StoreHandle | undefined> {
    if (this.stores.has(storeName)) return undefined;
    const handle = keepUnsaved(
      await inTime(this.openFirst(), LIMIT_MS).catch((error: unknown) => {
        console.error(error);
        return NO_STORE;
      }),
    );
    this.stores.set(storeName, handle);
    return handle;
  }

  /** Kept for future editions; none uses it. */
  storeExist(storeName: string): boolean {
    return this.stores.has(storeName);
  }

  /** Kept for future editions; none uses it. */
  getAllStoresName(): string[] {
    return [...this.stores.keys()];
  }

  /** Kept for future editions; none uses it. */
  getStore(storeName: string): StoreHandle | undefined {
    return this.stores.get(storeName);
  }

  /** Null if there is no record, or only one that doesn't have the shape from `record-shapes.ts`. */
  async get<T>(storeName: string, key: StorageKey): Promise<T | null> {
    return (readRecord(key, await this.open(storeName).get(key)) as T | undefined) ?? null;
  }

  /** Resolves to false if the device could not save the value: then it is kept only until the app is closed. */
  async set(storeName: string, key: string, value: unknown): Promise<boolean> {
    return this.open(storeName).set(key, value);
  }

  async remove(storeName: string, key: string): Promise<void> {
    await this.open(storeName).remove(key);
  }

  async clear(storeName: string): Promise<void> {
    await this.open(storeName).clear();
  }

  setSwitchNetwork(record: SwitchNetwork): void {
    void this.set(StorageKeys.DEFAULT.name, StorageKeys.DEFAULT.keys.SWITCH_NETWORK, record);
  }

  private async openFirst(): Promise<StoreHandle> {
    for (const loadDriver of this.drivers) {
      const handle = await loadDriver()
        .then((driver) => driver.open(DATABASE, STORE))
        .catch((error: unknown) => console.error(error));
      if (handle) return handle;
    }
    console.error('This device offers no storage.');
    return NO_STORE;
  }

  private open(storeName: string): KeptStore {
    const store = this.stores.get(storeName);
    if (!store) throw new Error(`The store "${storeName}" was never opened.`);
    return store;
  }
}
