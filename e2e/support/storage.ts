import type { Page } from '@playwright/test';

/** Writes what the app keeps on the device. The page must stand on the app's address, without the app running. */
export const store = (page: Page, records: Record<string, unknown>): Promise<void> =>
  page.evaluate(
    (values) =>
      new Promise<void>((done, failed) => {
        const request = indexedDB.open('_yondrastorage');
        request.onupgradeneeded = () => request.result.createObjectStore('_settings');
        request.onerror = () => failed(request.error);
        request.onsuccess = () => {
          const transaction = request.result.transaction('_settings', 'readwrite');
          const settings = transaction.objectStore('_settings');
          for (const [key, value] of Object.entries(values)) settings.put(value, key);
          transaction.onerror = () => failed(transaction.error);
          transaction.oncomplete = () => {
            request.result.close();
            done();
          };
        };
      }),
    records,
  );

/** One value of the app's own storage, while the app runs or not. */
export const stored = (page: Page, key: string): Promise<unknown> =>
  page.evaluate(
    (name) =>
      new Promise((done, failed) => {
        const request = indexedDB.open('_yondrastorage');
        request.onerror = () => failed(request.error);
        request.onsuccess = () => {
          const get = request.result.transaction('_settings').objectStore('_settings').get(name);
          get.onerror = () => failed(get.error);
          get.onsuccess = () => {
            request.result.close();
            done(get.result);
          };
        };
      }),
    key,
  );

/** All that the app keeps on the device, as one text to search in. */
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
            done(JSON.stringify([all.result, { ...localStorage }, { ...sessionStorage }]));
          };
        };
      }),
  );
