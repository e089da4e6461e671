/*
 * Checks which kept values a fresh start gives back. Each call of `start` builds a new service
 * over the same in-memory store, so a value survives only through the stored record, as it would
 * when the app restarts. The later steps change the network, passenger and version one by one.
 */
import { TestBed } from '@angular/core/testing';
import { EnvService } from '@core/foundation/environment/env.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { WidgetService } from '@core/home/widgets/widget.service';
import { LastSeenService } from './last-seen.service';

afterEach(() => void vi.useRealTimers());

it('restores the home page’s last data only for the same passenger, network and version, up to a given age', async () => {
  // Only the date is faked, so promises still resolve on their own.
  vi.useFakeTimers({ toFake: ['Date'] });
  let kept: unknown = null;
  let version = '10.0.9';
  const { owner, current, providers } = aPassenger('camille');
  const start = async () => {
    TestBed.resetTestingModule();
    const localDb = { get: async () => kept, set: async (_store: string, _key: string, value: unknown) => (kept = value) };
    TestBed.configureTestingModule({
      providers: [
        ...providers,
        { provide: LocalDbService, useValue: localDb },
        { provide: EnvService, useValue: { getEnv: () => ({ version }) } },
        { provide: WidgetService, useValue: { getWidgets: async () => ({ tickets: 1 }) } },
      ],
    });
    const seen = TestBed.inject(LastSeenService);
    await seen.read();
    return seen;
  };
  const first = await start();
  first.keep('name', 'Camille');
  vi.advanceTimersByTime(600_000);
  first.keep('weather', 'Rain');
  const next = await start();
  // The name is 600,000 ms old here: no limit returns it, 599,999 rejects it. The weather has age
  // 0, which a limit of 0 still accepts.
  expect([next.widgets, next.get('name'), next.get('name', 599_999), next.get('weather', 0)]).toEqual([
    { tickets: 1 },
    'Camille',
    undefined,
    'Rain',
  ]);

  current.set({ id: 'aubrane' });
  expect(next.get('name')).toBeUndefined();
  current.set({ id: 'ostrel' });
  owner.set('malik');
  expect(next.get('name')).toBeUndefined();
  // The record belongs to another passenger, so `keep` starts with empty parts and the name isn't
  // carried over.
  next.keep('weather', 'Snow');
  expect([next.get('name'), next.get('weather')]).toEqual([undefined, 'Snow']);
  owner.set('camille');
  expect(next.get('weather')).toBeUndefined();

  owner.set('malik');
  version = '10.1.0';
  expect((await start()).get('weather')).toBeUndefined();
});
