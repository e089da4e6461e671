/*
 * Starts a PreferencesService on a fake LocalDbService and checks what it publishes and what it
 * writes back, first after loading and then after a new choice. The three cases cover an empty
 * store, a filled one and a failing read, after which saving must still work.
 */
import { TestBed } from '@angular/core/testing';
import { GeoveloProfile } from '@core/api/schema.generated';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { PreferencesService } from './preferences.service';
import { DEFAULT__PREFERENCES } from './travel-preferences';

const expert = { ...DEFAULT__PREFERENCES, geovelo: { eBike: true, profile: GeoveloProfile.EXPERT } };
const beginner = { ...DEFAULT__PREFERENCES, geovelo: { eBike: false, profile: GeoveloProfile.BEGINNER } };

it.each<[string, () => Promise<unknown>, unknown, unknown]>([
  ['no stored preferences', async () => null, DEFAULT__PREFERENCES, DEFAULT__PREFERENCES],
  ['stored preferences', async () => expert, expert, expert],
  ['stored preferences that can’t be read', () => Promise.reject(new Error('busy')), DEFAULT__PREFERENCES, undefined],
])('starts with the default or the stored preferences: %s', async (_, get, published, stored) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const set = vi.fn().mockResolvedValue(true);
  TestBed.configureTestingModule({ providers: [{ provide: LocalDbService, useValue: { get, set } }] });
  const service = TestBed.inject(PreferencesService);
  // The constructor hands out no promise for its loading. A timer fires after the pending promise
  // steps, so loading is over by then.
  await new Promise((done) => setTimeout(done));
  // Index 2 is the value given to set. It is undefined if nothing was written, as after a failed
  // read.
  expect([service.preferences$.value, set.mock.lastCall?.[2]]).toEqual([published, stored]);

  await service.setPreferences(beginner);
  expect([service.preferences$.value, set.mock.lastCall?.[2]]).toEqual([beginner, beginner]);
});
