import { clear, createStore, del, get, getMany, set, type UseStore } from 'idb-keyval';
import type { StorageDriver } from './storage-driver';
import type { StorageKey } from './storage-keys';

/**
 * The records that every start reads. They are fetched in one request, and each is handed out once; later reads go to the
 * database.
 */
const READ_AHEAD: StorageKey[] = ['KEYCLOAK_TOKEN', 'LANG', 'CURRENT_LOCATION', 'HOME', 'TICKETS', 'WIDGETS', 'TERMS'];

export const indexedDbDriver: StorageDriver = {
  async open(database, store) {
    if (typeof indexedDB === 'undefined') return null;
    const handle = openAgainWhenLost(() => createStore(database, store));
    const read = (key: string) => get<unknown>(key, handle).catch((error: unknown) => forget(key, error, handle));
    const ahead = new Map<string, unknown>();
    try {
      // If the one request fails because a single value is damaged, each value is read by itself.
      const values = await getMany<unknown>(READ_AHEAD, handle).catch(() => Promise.all(READ_AHEAD.map(read)));
      values.forEach((value, index) => ahead.set(READ_AHEAD[index], value));
    } catch {
      // Some browsers offer IndexedDB in a private window, and then refuse to open it.
      return null;
    }
    const take = (key: string) => {
      const value = ahead.get(key);
      ahead.delete(key);
      return value;
    };
    return {
      get: async (key) => (ahead.has(key) ? take(key) : read(key)),
      set: (key, value) => {
        ahead.delete(key);
        return set(key, value, handle);
      },
      remove: (key) => {
        ahead.delete(key);
        return del(key, handle);
      },
      clear: () => {
        ahead.clear();
        return clear(handle);
      },
    };
  },
};

/**
 * Opens the database again after the web view has closed it. Web views do so while the app is in the background, some without an
 * event: the next call just fails.
 */
function openAgainWhenLost(open: () => UseStore): UseStore {
  let current = open();
  return async (mode, use) => {
    const asked = current;
    try {
      return await asked(mode, use);
    } catch {
      // Another call may have failed at the same time, and opened the database already.
      if (current === asked) current = open();
      return current(mode, use);
    }
  };
}

/**
 * Removes a record that can never be read again. Browsers keep a large value in a file of its own, and a full phone may lose that
 * file.
 */
function forget(key: string, error: unknown, handle: UseStore): Promise<void> {
  if (!(error instanceof DOMException && ['NotReadableError', 'DataError'].includes(error.name))) throw error;
  return del(key, handle);
}
