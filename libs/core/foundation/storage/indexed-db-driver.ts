import { clear, createStore, del, get, getMany, set, type UseStore } from 'idb-keyval';
import type { StorageDriver } from './storage-driver';
import type { StorageKey } from './storage-keys';

/** What every start reads: it comes in one go, and each value is handed out once. */
const READ_AHEAD: StorageKey[] = ['KEYCLOAK_TOKEN', 'LANG', 'CURRENT_LOCATION', 'HOME', 'TICKETS', 'WIDGETS', 'TERMS'];

export const indexedDbDriver: StorageDriver = {
  async open(database, store) {
    if (typeof indexedDB === 'undefined') return null;
    const handle = openAgainWhenLost(() => createStore(database, store));
    const read = (key: string) => get<unknown>(key, handle).catch((error: unknown) => forget(key, error, handle));
    const ahead = new Map<string, unknown>();
    try {
      // All in one request; when that fails because of a single damaged value, each by itself.
      const values = await getMany<unknown>(READ_AHEAD, handle).catch(() => Promise.all(READ_AHEAD.map(read)));
      values.forEach((value, index) => ahead.set(READ_AHEAD[index], value));
    } catch {
      // Private windows of some browsers offer it, then refuse.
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

/** Web views drop the open database while the app lies in the background, and some tell nobody: the next call is refused. */
function openAgainWhenLost(open: () => UseStore): UseStore {
  let current = open();
  return async (mode, use) => {
    const asked = current;
    try {
      return await asked(mode, use);
    } catch {
      // Another call may have been refused at the same time, and opened the new one.
      if (current === asked) current = open();
      return current(mode, use);
    }
  };
}

/** A large record lies in a file of its own: once a full phone has lost that, it can never be read again. */
function forget(key: string, error: unknown, handle: UseStore): Promise<void> {
  if (!(error instanceof DOMException && ['NotReadableError', 'DataError'].includes(error.name))) throw error;
  return del(key, handle);
}
