import { TestBed } from '@angular/core/testing';
import { LocalDbService, STORAGE_DRIVERS } from './local-db.service';
import type { StorageDriver, StoreHandle } from './storage-driver';

const refuse = () => Promise.reject(new DOMException('The phone is full', 'QuotaExceededError'));
const fullPhone: StoreHandle = { get: async () => 'of the last run', set: refuse, remove: refuse, clear: refuse };

it.each([
  ['that is full', async () => fullPhone, 'of the last run'],
  ['that offers no storage', async () => null, null],
  ['whose storage cannot be opened', refuse, null],
])('keeps values for this run on a phone %s', async (_case, open: StorageDriver['open'], former) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  TestBed.configureTestingModule({ providers: [{ provide: STORAGE_DRIVERS, useValue: [async () => ({ open })] }] });
  const db = TestBed.inject(LocalDbService);
  await db.initializeDbLocal('default');
  expect(await db.get('default', 'TERMS')).toBe(former);

  expect(await db.set('default', 'TERMS', { appTerms: { CGU: true } })).toBe(false);
  expect(await db.get('default', 'TERMS')).toEqual({ appTerms: { CGU: true } });
  await db.remove('default', 'TERMS');
  expect(await db.get('default', 'TERMS')).toBeNull();
  await db.clear('default');
  expect(await db.get('default', 'LANG')).toBeNull();
});

it('tells that a value outlives this run', async () => {
  const db = TestBed.inject(LocalDbService);
  await db.initializeDbLocal('default');
  expect(await db.set('default', 'TERMS', {})).toBe(true);
});

it('goes on without a database that never opens', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockReturnValue();
  const open = () => new Promise<null>(() => undefined);
  TestBed.configureTestingModule({ providers: [{ provide: STORAGE_DRIVERS, useValue: [async () => ({ open })] }] });
  const opened = TestBed.inject(LocalDbService).initializeDbLocal('default');
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  expect(await (await opened)?.get('LANG')).toBeUndefined();
});
