/*
 * Runs the version guard against a fake update host, a fake phone storage and fake live updates,
 * and checks two things: whether the first page opens, and whether this version may still be used.
 * The function setUp builds a new guard and returns another one, which plays a single check: it
 * calls the guard, answers the request for the update file and collects both results. The stored
 * answer lives outside setUp, so a second setUp within a test acts as the next run of the app.
 */
import { type HttpRequest, provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import { EnvService } from '@core/foundation/environment/env.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { LiveUpdateService, type Bundle } from '@core/shell/update/live-update.service';
import type { UpdateDescriptor } from '@core/shell/update/update-descriptor';
import { updateMandatoryLink } from '@core/shell/update/update-mandatory-link';
import { CheckVersionGuard } from './check-version.guard';

const open = vi.fn(async () => true);
/** The answer that the phone has stored. */
let told: unknown = null;
/**
 * Keeps a single value whatever the key, which is enough as long as the guard stores nothing but
 * the update file.
 */
const localDb = { get: async () => told, set: async (_store: string, _key: string, value: unknown) => (told = value) };
const liveUpdates = {
  getCurrentVersion: vi.fn(),
  getLatest: vi.fn(),
  download: vi.fn(async (version: string) => version),
  selectForNextStart: vi.fn(async () => undefined),
};

const urlStores = { android: 'https://store/app', ios: '' };

/**
 * By default a production app 10.0.9 on Android runs the bundle of the store's build, while 10.1.0
 * can be downloaded. The name "builtin" isn't a version, so the guard compares with 10.0.9.
 */
function setUp({
  isNative = true,
  production = true,
  version = 'production-10.0.9',
  running = 'builtin',
  latest = {},
  device = PlatformEnum.ANDROID,
} = {}) {
  // Needed for tests that call setUp twice: the second guard starts without the first one's
  // memory, as after a restart.
  TestBed.resetTestingModule();
  // Forgets earlier calls but not the stored answer, so counts of calls concern only the latest
  // run.
  vi.clearAllMocks();
  vi.spyOn(console, 'log').mockReturnValue();
  liveUpdates.getCurrentVersion.mockResolvedValue(running);
  liveUpdates.getLatest.mockResolvedValue({ version: '10.1.0', url: 'https://bundles/10.1.0', ...latest } satisfies Bundle);
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      { provide: PagesService, useValue: { open } },
      { provide: LocalDbService, useValue: localDb },
      { provide: ModalService, useValue: { closeAll: async () => undefined } },
      { provide: DeviceService, useValue: { isNative, getPlatformDevice: () => device } },
      { provide: EnvService, useValue: { getEnv: () => ({ production, version, networkID: 'ydv2-ostrel', urlStores }) } },
      { provide: LiveUpdateService, useValue: liveUpdates },
    ],
  });
  const guard = TestBed.inject(CheckVersionGuard);
  const http = TestBed.inject(HttpTestingController);
  /** Gives this answer to the request. Returns whether the first page opens, and whether the answer allows this version. */
  return async (answer: Partial<UpdateDescriptor> | string | null) => {
    // Not awaited yet: after a stored mandatory update the guard waits for the answer, which is
    // given only below, and awaiting here would block the test.
    const isLetIn = guard.canActivate();
    const isFile = ({ url }: HttpRequest<unknown>) => url.includes('/yondra/update/ydv2-ostrel/config.json?time=');
    // In a browser or test environment the guard puts the request off, so it may not exist at
    // once. expectOne throws until it does, and waitFor tries again.
    const request = await vi.waitFor(() => http.expectOne(isFile));
    if (answer === null) request.error(new ProgressEvent('timeout'));
    else request.flush(answer);
    // The order matters: canActivate replaces isAllowed only after reading the storage. Read
    // earlier, it would still be the initial promise of true.
    return [await isLetIn, await guard.isAllowed];
  };
}

// The one piece of state that setUp leaves alone, so it is emptied here to keep tests apart.
beforeEach(() => void (told = null));

const store = (version: string, mandatory = true) => ({ version, mandatory, type: 'store' as const });
const bundle = (version: string, mandatory = false) => ({ version, mandatory, type: 'codepush' as const });

// Versions are compared by number: 10.0.10 is newer than 10.0.9, and 9.9.9 is older. In the row
// with 10.2.0, the bundle on offer is still 10.1.0, which already runs, so nothing is forced. A
// damaged file or a version that is no number makes the comparison impossible, and the passenger
// may go on.
it.each([
  ['a newer build in the store', store('10.0.10'), {}, false],
  ['an optional build', store('10.0.10', false), {}, true],
  ['a newer build in a store whose address is unknown', store('10.0.10'), { device: PlatformEnum.IOS }, true],
  ['the same version', store('10.0.9'), {}, true],
  ['an older version that comes later in the alphabet', store('9.9.9'), {}, true],
  ['an update file that can’t be loaded', null, {}, true],
  ['an unreadable update file', 'not found', {}, true],
  ['a version that isn’t a number', store('next'), {}, true],
  ['an environment without a version', store('10.0.10'), { version: 'production' }, true],
  ['a browser', store('10.0.10'), { isNative: false }, true],
  ['a test environment', store('10.0.10'), { production: false }, true],
  ['a mandatory bundle', bundle('10.1.0', true), {}, false],
  ['a mandatory bundle that runs already', bundle('10.1.0', true), { running: '10.1.0' }, true],
  ['a mandatory bundle without an address', bundle('10.1.0', true), { latest: { url: undefined } }, true],
  ['a mandatory bundle that can’t be downloaded yet', bundle('10.2.0', true), { running: '10.1.0' }, true],
  ['a newer bundle than one whose name is no version', bundle('10.1.0', true), { running: '6e351b4f-69a7' }, false],
])('tells whether this version may still be used: %s, $3', async (_, descriptor, situation, isAllowed) => {
  // The first page opens in all rows, even if the version is refused: nothing is stored yet, so
  // the guard doesn't wait for the answer. The update page then opens over it.
  expect(await setUp(situation)(descriptor)).toEqual([true, isAllowed]);
  expect(open).toHaveBeenCalledTimes(isAllowed ? 0 : 1);
});

it.each([
  ['as long as the update is mandatory', store('10.0.10'), false],
  ['but not once the update is optional', store('10.0.10', false), true],
  ['but not without a connection', null, true],
])('keeps all pages closed after a mandatory update was announced in the last run, %s', async (_, answer, isAllowed) => {
  // The first run only stores the mandatory update. The guard of the second run finds it and holds
  // back the first page until the new answer is there.
  await setUp()(store('10.0.10'));
  // Both results agree now, because canActivate returns the outcome of the check itself. A failed
  // request counts as allowed, although the stored answer still demands the update.
  expect(await setUp()(answer)).toEqual([isAllowed, isAllowed]);
  expect(open).toHaveBeenCalledTimes(isAllowed ? 0 : 1);
});

it('gives the update page both versions and the source of the update', async () => {
  await setUp()(store('10.0.10'));
  // The guard also passes a url, which is undefined for the store. This matcher ignores undefined
  // properties, so it needn't be listed.
  const update = { currentVersion: 'production-10.0.9', newVersion: '10.0.10', from: 'store' };
  expect(open).toHaveBeenCalledWith(updateMandatoryLink, { update });
});

it('shows the announced version of a bundle whose own name isn’t a version', async () => {
  // The bundle's name fails the version check, so the guard falls back to the 10.1.0 of the update
  // file, both for the comparison and for the page.
  await setUp({ latest: { version: '6e351b4f-69a7' } })(bundle('10.1.0', true));
  const update = expect.objectContaining({ newVersion: '10.1.0', from: 'codepush', url: 'https://bundles/10.1.0' });
  expect(open).toHaveBeenCalledWith(updateMandatoryLink, { update });
});

it('downloads an optional bundle once, and uses it at the next start', async () => {
  // Called once, so both rounds meet the same guard, which remembers that it has already looked
  // for a bundle.
  const check = setUp();
  for (const _ of [1, 2]) expect(await check(bundle('10.1.0'))).toEqual([true, true]);
  expect(liveUpdates.download.mock.calls).toEqual([['10.1.0', 'https://bundles/10.1.0']]);
  // The guard lets the passenger in without waiting for the download, so the selection may come
  // later than its result.
  await vi.waitFor(() => expect(liveUpdates.selectForNextStart).toHaveBeenCalledWith('10.1.0'));
});
