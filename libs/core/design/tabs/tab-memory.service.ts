/*
 * Keeps the tabs of all screens in one database record, so each read loads the whole record.
 */
import { inject, Service } from '@angular/core';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { TabStorageKey } from './stored-tab';

const { name: STORE, keys } = StorageKeys.DEFAULT;

type StoredTabs = Partial<Record<TabStorageKey, unknown>>;

/** Remembers the last chosen tab of each screen. */
@Service()
export class TabMemoryService {
  private readonly localDb = inject(LocalDbService);

  async read(screen: TabStorageKey): Promise<unknown> {
    return (await this.readAll())[screen];
  }

  /**
   * Merges the new id into the record just read, so the other screens keep theirs.
   */
  async store(screen: TabStorageKey, tabId: unknown): Promise<void> {
    await this.localDb.set(STORE, keys.TABS, { ...(await this.readAll()), [screen]: tabId });
  }

  /**
   * Gives an empty record before the first store, so read returns undefined.
   */
  private async readAll(): Promise<StoredTabs> {
    return (await this.localDb.get<StoredTabs>(STORE, keys.TABS)) ?? {};
  }
}
