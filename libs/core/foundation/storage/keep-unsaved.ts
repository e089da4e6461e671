import type { StoreHandle } from './storage-driver';

export interface KeptStore extends StoreHandle {
  /** Resolves to false if the value could not be saved, and is kept only until the app is closed. */
  set(key: string, value: unknown): Promise<boolean>;
}

/**
 * Keeps values in memory that the device can't save, until the app is closed. A full phone refuses changes, and some browsers
 * refuse all of them.
 */
export function keepUnsaved(saved: StoreHandle): KeptStore {
  let store = saved;
  const unsaved = new Map<string, unknown>();
  const change = async (key: string, value: unknown, save: () => Promise<unknown>) => {
    try {
      await save();
      unsaved.delete(key);
      return true;
    } catch (error) {
      console.warn(error);
      unsaved.set(key, structuredClone(value));
      return false;
    }
  };
  return {
    get: async (key) => (unsaved.has(key) ? structuredClone(unsaved.get(key)) : store.get(key)),
    set: (key, value) => change(key, value, () => store.set(key, value)),
    async remove(key) {
      await change(key, undefined, () => store.remove(key));
    },
    async clear() {
      unsaved.clear();
      await store.clear().catch(() => (store = NO_STORE));
    },
  };
}

const refuse = () => Promise.reject(new Error('This device keeps nothing.'));

/** Used when no database can be opened: it holds nothing, and refuses every value. */
export const NO_STORE: StoreHandle = {
  get: async () => undefined,
  set: refuse,
  remove: async () => undefined,
  clear: async () => undefined,
};
