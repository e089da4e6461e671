/*
 * Reads and writes the app's IndexedDB records from a journey. The code runs inside the page, so
 * the page's origin decides whose database is opened. Each call opens a connection of its own and
 * closes it on success, and a failed request rejects the promise in the test.
 */
import type { Page } from '@playwright/test';

/** Writes records into the app's storage. The page must have the app's address, but the app must not run. */
export const store = (page: Page, records: Record<string, unknown>): Promise<void> =>
  page.evaluate(
    (values) =>
      new Promise<void>((done, failed) => {
        const request = indexedDB.open('_yondrastorage');
        // Fires only when the database doesn't exist yet, as in a fresh browser context. The
        // object store has no key path, which is why each put passes its key separately.
        request.onupgradeneeded = () => request.result.createObjectStore('_settings');
        request.onerror = () => failed(request.error);
        request.onsuccess = () => {
          const transaction = request.result.transaction('_settings', 'readwrite');
          const settings = transaction.objectStore('_settings');
          for (const [key, value] of Object.entries(values)) settings.put(value, key);
          transaction.onerror = () => failed(transaction.error);
          // Waits for the whole transaction, not for single puts, so that all records are
          // committed before the caller loads the app.
          transaction.oncomplete = () => {
            request.result.close();
            done();
          };
        };
      }),
    records,
  );

/** Reads a record from the app's storage. */
export const stored = (page: Page, key: string): Promise<unknown> =>
  page.evaluate(
    (name) =>
      new Promise((done, failed) => {
        // Nothing here creates the object store, so the app or `store` must have done so before.
        const request = indexedDB.open('_yondrastorage');
        request.onerror = () => failed(request.error);
        request.onsuccess = () => {
          const get = request.result.transaction('_settings').objectStore('_settings').get(name);
          get.onerror = () => failed(get.error);
          get.onsuccess = () => {
            request.result.close();
            // A key without a record gives undefined.
            done(get.result);
          };
        };
      }),
    key,
  );

/** Everything that the app has stored on the device, as one string. */
export const allStored = (page: Page): Promise<string> =>
  page.evaluate(
    () =>
      new Promise((done, failed) => {
        const request = indexedDB.open('_yondrastorage');
        request.onerror = () => failed(request.error);
        request.onsuccess = () => {
          const all = request.result.transaction('_settings').objectStore('_settings').getAll();
          all.onerror = () => failed(all.error);
          all.onsuccess = () => {
            request.result.close();
            // getAll returns values without their keys, while the two web storages keep theirs.
            done(JSON.stringify([all.result, { ...localStorage }, { ...sessionStorage }]));
          };
        };
      }),
  );
