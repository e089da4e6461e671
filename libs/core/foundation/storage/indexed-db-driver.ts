import { clear, createStore, del, get, getMany, set } from 'idb-keyval';
import type { StorageDriver } from './storage-driver';
import type { StorageKey } from './storage-keys';

/** What every start reads: it comes in one go, and each value is handed out once. */
const READ_AHEAD: StorageKey[] = ['KEYCLOAK_TOKEN', 'LANG', 'CURRENT_LOCATION', 'HOME', 'WIDGETS', 'TERMS'];

export const indexedDbDriver: StorageDriver = {
  async open(database, store) {
    if (typeof indexedDB === 'undefined') return null;
    const handle = createStore(database, store);
    const ahead = new Map<string, unknown>();
    try {
      // Private windows of some browsers offer it, then refuse.
      (await getMany(READ_AHEAD, handle)).forEach((value, index) => ahead.set(READ_AHEAD[index], value));
    } catch {
      return null;
    }
    const take = (key: string) => {
      const value = ahead.get(key);
      ahead.delete(key);
      return value;
    };
    return {
      get: async (key) => (ahead.has(key) ? take(key) : get(key, handle)),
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
