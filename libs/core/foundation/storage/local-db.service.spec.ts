/*
 * Tests LocalDbService from outside, through `initializeDbLocal`, `get`, `set`, `remove` and
 * `clear`. Some tests replace the drivers to imitate a phone that refuses storage or never
 * answers. The others use the default drivers and disturb the browser's IndexedDB prototypes or
 * store damaged records. A missing value is expected as null.
 */
import { TestBed } from '@angular/core/testing';
import { LocalDbService, STORAGE_DRIVERS } from './local-db.service';
import type { StorageDriver, StoreHandle } from './storage-driver';
import type { StorageKey } from './storage-keys';

const refuse = () => Promise.reject(new DOMException('The phone is full', 'QuotaExceededError'));
/**
 * Reading still works on this phone, only changes are refused.
 */
const fullPhone: StoreHandle = {
  get: async (key) => (key === 'TERMS' ? { appTerms: {} } : undefined),
  set: refuse,
  remove: refuse,
  clear: refuse,
};

// The last column is what TERMS holds at the start. Only the full phone has a former value, as the
// other two give no store to read from.
it.each([
  ['that is full', async () => fullPhone, { appTerms: {} }],
  ['that offers no storage', async () => null, null],
  ['whose storage cannot be opened', refuse, null],
])('keeps values in memory on a phone %s', async (_case, open: StorageDriver['open'], former) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  TestBed.configureTestingModule({ providers: [{ provide: STORAGE_DRIVERS, useValue: [async () => ({ open })] }] });
  const db = TestBed.inject(LocalDbService);
  await db.initializeDbLocal('default');
  expect(await db.get('default', 'TERMS')).toEqual(former);

  // False tells the caller that the value lasts only until the app is closed, yet the next read
  // must return it.
  expect(await db.set('default', 'TERMS', { appTerms: { CGU: true } })).toBe(false);
  expect(await db.get('default', 'TERMS')).toEqual({ appTerms: { CGU: true } });
  await db.remove('default', 'TERMS');
  // The driver still returns the old terms, since it refused the removal. `keepUnsaved` remembers
  // undefined for the key, which hides them.
  expect(await db.get('default', 'TERMS')).toBeNull();
  await db.clear('default');
  expect(await db.get('default', 'LANG')).toBeNull();
});

it('returns true for a value that is stored on the phone', async () => {
  const db = TestBed.inject(LocalDbService);
  await db.initializeDbLocal('default');
  expect(await db.set('default', 'TERMS', {})).toBe(true);
});

it('reopens the database after the phone has closed it', async () => {
  const opened = vi.spyOn(IDBDatabase.prototype, 'transaction');
  // The spy calls through and records each database as `this`, so the last context is the
  // connection in use. Closing it makes the next transaction fail, without a close event.
  const drop = () => (opened.mock.contexts.at(-1) as IDBDatabase).close();
  const db = TestBed.inject(LocalDbService);
  await db.initializeDbLocal('default');
  drop();
  expect(await db.set('default', 'UUID', 'phone')).toBe(true);
  drop();
  // Both reads meet the same lost connection at once; the first to fail opens a new one and the
  // other uses it. Neither key is read ahead, so both really reach the database.
  expect(await Promise.all((['UUID', 'TTS'] as const).map((key) => db.get('default', key)))).toEqual(['phone', null]);
  drop();
  await db.remove('default', 'UUID');
  expect(await db.get('default', 'UUID')).toBeNull();
});

it('removes a record that can’t be read, and keeps the others', async () => {
  // A new service has nothing in memory, so what it returns comes from the database, as after a
  // restart of the app.
  const start = async () => {
    TestBed.resetTestingModule();
    const db = TestBed.inject(LocalDbService);
    await db.initializeDbLocal('default');
    return db;
  };
  const readAll = async (db: LocalDbService) => [await db.get('default', 'LANG'), await db.get('default', 'TERMS')];
  const before = await start();
  await before.set('default', 'LANG', 'en');
  await before.set('default', 'TERMS', { appTerms: {} });
  // Taken before the spy replaces it; otherwise the fake would call itself.
  const { get } = IDBObjectStore.prototype;
  const damaged = vi.spyOn(IDBObjectStore.prototype, 'get').mockImplementation(function (this: IDBObjectStore, key) {
    // This also makes the joint request of the start fail. The driver then reads each key by
    // itself and deletes LANG, because the error's name is one of the two that `forget` accepts.
    if (key === 'LANG') throw new DOMException('Its file is gone', 'NotReadableError');
    return get.call(this, key);
  });
  expect(await readAll(await start())).toEqual([null, { appTerms: {} }]);
  damaged.mockRestore();
  // The fault is gone by now, so null proves that the record was deleted, and not just skipped.
  expect(await readAll(await start())).toEqual([null, { appTerms: {} }]);
});

const oldTicket = { id: 'ticket', createdAt: '2026-01-05', dateFrom: '2026-01-05', service: { id: 'bus' } };

// Each row gives a key, the stored value and the value read. Of the three widgets only the last is
// complete and stays. In the ticket list null is dropped, and the lists that are null or absent
// become empty.
it.each<[StorageKey, unknown, unknown]>([
  ['WIDGETS', [null, { id: 1 }, { id: 2, name: 'nearest', position: 0 }], [{ id: 2, name: 'nearest', position: 0 }]],
  ['CURRENT_LOCATION', { id: 3 }, null],
  ['KEYCLOAK_TOKEN', { access_token: 'of a visitor' }, { access_token: 'of a visitor' }],
  ['TICKET_QUEUE_VALIDATIONS', { passenger: 'camille' }, null],
  [
    'TICKETS',
    [null, { ...oldTicket, passengers: null, validations: { validations: null } }],
    [{ ...oldTicket, passengers: [], profiles: [], transfers: [], translations: [], validations: { validations: [] } }],
  ],
])('reads the valid part of a damaged record: %s', async (key, stored, read) => {
  const tell = vi.spyOn(console, 'error').mockReturnValue();
  const db = TestBed.inject(LocalDbService);
  await db.initializeDbLocal('default');
  await db.set('default', key, stored);
  expect(await db.get('default', key)).toEqual(read);
  // A record that had to be repaired or dropped is reported once. The token is returned unchanged,
  // so nothing is reported.
  expect(tell).toHaveBeenCalledTimes(key === 'KEYCLOAK_TOKEN' ? 0 : 1);
});

it('starts without a database that never opens', async () => {
  // The fake clock must be in place before the start, so that a timer set there runs on it.
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockReturnValue();
  const open = () => new Promise<null>(() => undefined);
  TestBed.configureTestingModule({ providers: [{ provide: STORAGE_DRIVERS, useValue: [async () => ({ open })] }] });
  // Not awaited here: the promise can settle only once the clock has been moved on below.
  const opened = TestBed.inject(LocalDbService).initializeDbLocal('default');
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  expect(await (await opened)?.get('LANG')).toBeUndefined();
});
