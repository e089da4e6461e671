/*
 * Checks which network `NetworkService` ends up on, what it stores and what it announces, when
 * answers fail, come late or overtake each other. The gateway is the mock `getById`, which by
 * default answers at once with a network of the id asked for. Each test begins with an emptied
 * store and the router on /home. Tests that need a certain order hold an answer back and release
 * it by hand.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { Settings } from 'luxon';
import { NetworksFetchService } from '@core/api/networks/networks-fetch.service';
import { FaresConfig } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { homeWidget } from '@core/home/widgets/home-widget';
import type { Network } from './network';
import { NetworkService } from './network.service';

/**
 * The same store and keys as in the service, so the tests can prepare and inspect its records
 * directly.
 */
const { name: STORE, keys } = StorageKeys.DEFAULT;

/**
 * Only part of a `Network`, hence the cast. A stored network is restored only if its coordinates
 * are an array and its id contains "ydv2-". Without `navitia`, the geocoder isn't initialized.
 */
const aNetwork = (id: string, name = id) =>
  ({
    id,
    name,
    region: { timezone: 'Europe/Paris', center: { coordinates: [1, 2] } },
    poiCategories: [],
    services: [],
  }) as unknown as Network;

describe('NetworkService', () => {
  let service: NetworkService;
  let localDb: LocalDbService;
  let router: Router;
  let toasts: Toast[];
  const getById = vi.fn();

  beforeEach(async () => {
    // The mock is shared by all tests, so the reset drops the calls and one-time answers of the
    // test before.
    getById.mockReset().mockImplementation(({ id }: { id: string }) => Promise.resolve({ data: { network: aNetwork(id) } }));
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideRouter([{ path: '**', children: [] }]),
        { provide: NetworksFetchService, useValue: { getById } },
        { provide: I18nService, useValue: { instant: (key: string) => key } },
      ],
    });
    TestBed.inject(EnvService).setEnv({ networkID: 'ydv2-ostrel', url_cdn_azure: 'https://cdn/' } as EnvConfig);
    localDb = TestBed.inject(LocalDbService);
    await localDb.initializeDbLocal(STORE);
    // A network left in the store would count as the one of the last run, and the start would no
    // longer be a first one.
    await localDb.clear(STORE);
    toasts = [];
    TestBed.inject(ToasterService)
      .getState()
      .subscribe((toast) => toast && toasts.push(toast));
    service = TestBed.inject(NetworkService);
    router = TestBed.inject(Router);
    // The toast for a first network waits for an address that begins with /home. From here it
    // comes without a further navigation.
    await router.navigateByUrl('/home');
  });

  const storedId = async () => (await localDb.get<Network>(STORE, keys.CURRENT_LOCATION))?.id;

  it('announces the edition’s network on the first home page, and not at the next start', async () => {
    // Away from /home, the start completes but its toast is held back until the navigation below.
    await router.navigateByUrl('/chatbot');
    await service.initNetwork();
    expect(toasts).toEqual([]);
    await router.navigateByUrl('/home');
    expect(toasts).toEqual([expect.objectContaining({ content: 'home.newNetwork <b>ydv2-ostrel</b>', time: 4000 })]);
    expect(await localDb.get(STORE, keys.WIDGETS)).toHaveLength(3);
    expect(await storedId()).toBe('ydv2-ostrel');
    expect(Settings.defaultZone.name).toBe('Europe/Paris');

    // From now on a network is stored, so the next start is a reload: no second toast, and these
    // widgets must survive.
    const own = [homeWidget(1, 'tickets', 'MTICKET', 1)];
    await localDb.set(STORE, keys.WIDGETS, own);
    await service.initNetwork();
    expect(toasts).toHaveLength(1);
    expect(await localDb.get(STORE, keys.WIDGETS)).toEqual(own);
  });

  it('replaces the stored network by the edition’s once the gateway doesn’t know it, but not after a failure', async () => {
    const own = [homeWidget(1, 'tickets', 'MTICKET', 1)];
    await localDb.set(STORE, keys.WIDGETS, own);
    await localDb.set(STORE, keys.CURRENT_LOCATION, aNetwork('ydv2-former'));
    // Makes the former network the current one, as at a real start, before the gateway is asked.
    await service.restoreNetwork();
    // A rejected request counts as no answer, so the stored network stays.
    getById.mockRejectedValueOnce(new Error('no connection'));
    await service.initNetwork();
    expect(await storedId()).toBe('ydv2-former');
    // Here the gateway does answer, but knows no such network. The service then asks once more,
    // for the edition's id, and the mock's default answer serves that second request. It still
    // counts as a reload, hence no toast and the same widgets.
    getById.mockResolvedValueOnce({ data: { network: null } });
    await service.initNetwork();
    expect([service.current()?.id, await storedId(), toasts]).toEqual(['ydv2-ostrel', 'ydv2-ostrel', []]);
    expect(await localDb.get(STORE, keys.WIDGETS)).toEqual(own);
  });

  it('announces each change of network, and lets the home page propose another one again', async () => {
    await service.initNetwork();
    // A requested id is never a reload, so it is announced even though a network is stored.
    await service.initNetwork('ydv2-aubrane');
    expect(service.current()?.id).toBe('ydv2-aubrane');
    expect(toasts).toHaveLength(2);
    expect(await localDb.get(STORE, keys.SWITCH_NETWORK)).toEqual({ canAsk: true });
  });

  it('restores the network of the last run at once, and ignores its answer after a change of network', async () => {
    expect(await service.restoreNetwork()).toBe(false);
    // This record has no centre, so it can't be shown and isn't restored.
    await localDb.set(STORE, keys.CURRENT_LOCATION, { ...aNetwork('ydv2-ostrel'), region: { timezone: 'Europe/Paris' } });
    expect(await service.restoreNetwork()).toBe(false);
    await localDb.set(STORE, keys.CURRENT_LOCATION, aNetwork('ydv2-ostrel', 'As it was'));
    expect(await service.restoreNetwork()).toBe(true);
    expect(service.current()?.name).toBe('As it was');

    let answerLate: () => void = vi.fn();
    // The promise runs its function at once, which puts the real release function into
    // `answerLate`. Calling that later lets the answer arrive.
    getById.mockReturnValueOnce(new Promise((done) => (answerLate = () => done({ data: { network: aNetwork('ydv2-ostrel') } }))));
    const news = service.initNetwork();
    // The service reads the store before it asks the gateway. Waiting here makes sure that the
    // held-back answer belongs to the start and not to the picked network.
    await vi.waitFor(() => expect(getById).toHaveBeenCalled());
    await service.initNetwork('ydv2-aubrane');
    // The late answer is a reload of ydv2-ostrel, but the current network is now ydv2-aubrane. The
    // ids differ, so it is dropped.
    answerLate();
    await news;
    expect(service.current()?.id).toBe('ydv2-aubrane');
    expect(await storedId()).toBe('ydv2-aubrane');
  });

  it('loads the first network once for several callers, and keeps the one chosen meanwhile', async () => {
    let answerLate: () => void = vi.fn();
    getById.mockReturnValueOnce(new Promise((done) => (answerLate = () => done({ data: { network: aNetwork('ydv2-ostrel') } }))));
    // The second call shares the request of the first. The third has an id, but no network is
    // loaded yet, so it waits for the start and then sends its own request.
    const [first, second, picked] = [service.initNetwork(), service.initNetwork(), service.initNetwork('ydv2-aubrane')];
    await vi.waitFor(() => expect(getById).toHaveBeenCalled());
    answerLate();
    await Promise.all([first, second, picked]);
    // Two requests for three callers: one for the shared start, one for the picked network.
    expect([service.current()?.id, getById.mock.calls.length]).toEqual(['ydv2-aubrane', 2]);
  });

  it('stays on the network that was picked last, whichever answer comes last', async () => {
    await service.initNetwork();
    let answerLate: () => void = vi.fn();
    getById.mockReturnValueOnce(new Promise((done) => (answerLate = () => done({ data: { network: aNetwork('ydv2-brenne') } }))));
    const first = service.initNetwork('ydv2-brenne');
    // The first call was the start, the second is the one for ydv2-brenne, now waiting for its
    // answer.
    await vi.waitFor(() => expect(getById).toHaveBeenCalledTimes(2));
    // A newer choice makes the earlier one unwanted, which is checked again when its answer
    // arrives.
    await service.initNetwork('ydv2-aubrane');
    answerLate();
    await first;
    // Two toasts, for ydv2-ostrel and ydv2-aubrane; the overtaken ydv2-brenne is neither stored
    // nor announced.
    expect([service.current()?.id, await storedId(), toasts.length]).toEqual(['ydv2-aubrane', 'ydv2-aubrane', 2]);
  });

  it('keeps the stored network, unannounced, when the requested one cannot be loaded', async () => {
    await service.initNetwork();
    // Fails each request from here on, unlike the one-time failures above.
    getById.mockRejectedValue(new Error('no connection'));
    await service.initNetwork('ydv2-aubrane');
    expect(service.current()?.id).toBe('ydv2-ostrel');
    expect(toasts).toHaveLength(1);
  });

  // Without an id, the start is a reload of a stored network that can be shown, so the short limit
  // applies. A picked id gets the long one, although a network is stored here too.
  it.each([
    ['5 s at a start', undefined, 5000],
    ['15 s for a picked network', 'ydv2-aubrane', 15_000],
  ])('goes on with the stored network when the gateway does not answer within %s', async (_case, picked, limitMs) => {
    await service.initNetwork();
    // Faked only after the first start, which thus runs in real time.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
    // Never settles, so nothing but the time limit can end the wait.
    getById.mockReturnValue(new Promise(() => undefined));
    const hasEnded = vi.fn();
    const started = service.initNetwork(picked).then(hasEnded);
    await vi.waitFor(() => expect(getById).toHaveBeenCalledTimes(2));
    // One millisecond short of the limit, 4999 or 14,999, the call must still be waiting; the next
    // millisecond ends it.
    await vi.advanceTimersByTimeAsync(limitMs - 1);
    expect(hasEnded).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    vi.useRealTimers();
    await started;
    expect(service.current()?.id).toBe('ydv2-ostrel');
  });

  it('has no network after a first start without a connection', async () => {
    // Keeps the expected message out of the test output and records it for the check below.
    const error = vi.spyOn(console, 'error').mockReturnValue();
    getById.mockRejectedValue(new Error('no connection'));
    await service.initNetwork();
    expect(service.current()).toBeNull();
    expect(error).toHaveBeenCalledWith('SHOULD NE APPEND, NO NETWORK FOUND');
  });

  it('deletes all stored data once if the stored network has an id of the old form', async () => {
    // This id lacks "ydv2-" while the edition's id has it, which is what makes the service clear
    // the store.
    await localDb.set(STORE, keys.CURRENT_LOCATION, aNetwork('ostrel'));
    // A record that has nothing to do with the network, to show that the whole store is emptied.
    await localDb.set(STORE, keys.TERMS, { appTerms: {} });
    await service.initNetwork();
    expect(await localDb.get(STORE, keys.TERMS)).toBeNull();
    expect(await storedId()).toBe('ydv2-ostrel');
    // After the deletion no network counts as stored, so the edition's one is announced like a
    // first one.
    expect(toasts).toHaveLength(1);
  });

  it('escapes markup in the name of a network', async () => {
    await service.setNewNetworkOnLocal(aNetwork('ydv2-x', '<img src=x onerror=alert(1)>'), false);
    // The name's own angle brackets become entities, while the <b> that the service adds stays
    // markup.
    expect(toasts[0].content).toBe('home.newNetwork <b>&lt;img src=x onerror=alert(1)&gt;</b>');
  });

  // The first id contains both "conduent" and "aubrane": "conduent" is tested first and wins.
  it.each([
    ['ydv2-conduent-aubrane', FaresConfig.CONDUENT],
    ['ydv2-sebral', FaresConfig.GTFS],
    ['ydv2-aubrane', FaresConfig.GTFS],
    ['ydv2-ostrel', FaresConfig.NO_FARES],
  ])('takes the fares for journeys on %s from %s', (id, fares) => {
    service.setState(aNetwork(id));
    expect(service.getFareConfig()).toBe(fares);
  });

  // The generic path drops the part of the id before the first hyphen, so ydv2-ostrel becomes
  // generic/ostrel. The number after `t` is the time in seconds, hence the pattern.
  it.each([
    [200, false, /^https:\/\/cdn\/logo-networks\/ydv2-ostrel\.svg\?t=\d+$/],
    [200, true, /^https:\/\/cdn\/logo-networks\/generic\/ostrel\.svg\?t=\d+$/],
    [404, false, /^assets\/images\/icons\/network\.svg$/],
  ])('finds the logo (status %i, generic %s)', async (status, generic, expected) => {
    TestBed.inject(ConfigService).set({ 'global.logo-networks.generic': generic });
    // Not awaited yet: the promise settles only after the request has been answered below.
    const logo = service.getLogoNetwork('ydv2-ostrel');
    TestBed.inject(HttpTestingController)
      .expectOne(() => true)
      .flush('<svg/>', { status, statusText: '-' });
    expect(await logo).toMatch(expected);
  });
});
