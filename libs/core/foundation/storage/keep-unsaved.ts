import type { StoreHandle } from './storage-driver';

export interface KeptStore extends StoreHandle {
  /** False for a value that lives only until the app is closed. */
  set(key: string, value: unknown): Promise<boolean>;
}

/** A full phone takes no more changes, and some browsers none at all: those live until the app is closed. */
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

/** Stands in for a database that can't be had: it holds nothing, and keeps nothing. */
export const NO_STORE: StoreHandle = {
  get: async () => undefined,
  set: refuse,
  remove: async () => undefined,
  clear: async () => undefined,
};
