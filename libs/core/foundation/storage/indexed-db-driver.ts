import { clear, createStore, del, get, set } from 'idb-keyval';
import type { StorageDriver } from './storage-driver';

export const indexedDbDriver: StorageDriver = {
  async open(database, store) {
    if (typeof indexedDB === 'undefined') return null;
    const handle = createStore(database, store);
    try {
      await get('', handle); // private windows of some browsers offer it, then refuse
    } catch {
      return null;
    }
    return {
      get: (key) => get(key, handle),
      set: (key, value) => set(key, value, handle),
      remove: (key) => del(key, handle),
      clear: () => clear(handle),
    };
  },
};
