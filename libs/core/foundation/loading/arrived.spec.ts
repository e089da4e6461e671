/*
 * Takes `arrived` through two lost loads and a success, with only `setTimeout` faked so that
 * promises still settle by themselves.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { LostFileService } from '@core/foundation/device/lost-file.service';
import { arrived } from './arrived.base';

it('loads a file when it is needed, retries until it is there, and reports only the first failure', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const tell = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: LostFileService, useValue: { tell } }] });
  const load = vi.fn<() => Promise<unknown>>().mockRejectedValueOnce('lost').mockRejectedValueOnce('lost').mockResolvedValue({});
  const isWanted = signal(false);
  const isThere = TestBed.runInInjectionContext(() => arrived(load, isWanted));
  TestBed.tick();
  expect(load).not.toHaveBeenCalled();
  isWanted.set(true);
  TestBed.tick();
  // The first call fails at 0 ms and the second at 3000, so the third, which succeeds, comes at
  // 6000. Only the first goes through `askFirst`, which calls `tell`.
  await vi.advanceTimersByTimeAsync(3000);
  expect(isThere()).toBe(false);
  await vi.advanceTimersByTimeAsync(3000);
  expect(isThere()).toBe(true);
  expect(tell).toHaveBeenCalledTimes(1);
  vi.useRealTimers();
});
