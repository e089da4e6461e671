/*
 * Checks the list that ServicesMaasService makes from the network's services, the passenger's
 * subscriptions and the favourites on the phone. The tests change the signals user and network, or
 * the variable record, and then ask for the list again. Most compare it as a short string of
 * letters, made by order.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { GATEWAY } from '@core/api/client/gateway.token';
import { DocumentType, ServiceSubscriptionState, ServiceType, type NetworkUserState } from '@core/api/schema.generated';
import type { Service } from '@core/foundation/network/network';
import { aNetwork, aService, provideNetwork } from '@core/foundation/network/network.fixture';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { SaveRequirementService } from '@core/identity/required-information/save-requirement.service';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import type { UserState } from '@core/foundation/passenger/user-state';
import type { MobilitiesFavorites } from './mobilities-favorites';
import { ServicesMaasService } from './services-maas.service';
import { ShopAccessService } from './shop-access.service';

const { ENABLED, DISABLED, IN_CHECK, IN_PROGRESS, BLOCKED, SUSPENDED } = ServiceSubscriptionState;

/**
 * Shared by the tests and not reset between them, unlike record. Each test therefore begins with
 * subscribe, which sets both signals anew.
 */
const user = signal<UserState | null>(null);
const network = signal(aNetwork());
/**
 * Stands for the phone's storage: the fake LocalDbService reads and writes this variable, whatever
 * the store and key.
 */
let record: MobilitiesFavorites | null;
let services: ServicesMaasService;

/** Creates the services "aubrane:a", "aubrane:b" and so on, to which the passenger has these subscriptions. */
function subscribe(...states: (ServiceSubscriptionState | null)[]): void {
  // Only eight letters are available, so a test can have at most eight services.
  const ids = states.map((_, i) => `aubrane:${'abcdefgh'[i]}`);
  network.set(aNetwork({ services: ids.map((id) => aService(id, { type: ServiceType.PUBLIC })) }));
  // Null means that the passenger has no subscription to that service: it exists in the network
  // but gets no entry here.
  const serviceSubscriptions = states.flatMap((state, i) => (state ? [{ id: ids[i], state, service: { id: ids[i] } }] : []));
  user.set(aUser({ serviceSubscriptions }));
}
/**
 * Builds new objects instead of changing the old ones, as a signal reports a change only for a new
 * value. An unknown id changes nothing.
 */
const change = (id: string, own: Partial<Service>) =>
  network.update((former) => ({ ...former, services: former.services.map((one) => (one.id === id ? { ...one, ...own } : one)) }));
/**
 * Gives the part of each id after the ":", so 'aubrane:b' before 'aubrane:a' reads 'ba'.
 */
const order = async () => (await services.getServices()).map(({ id }) => id.split(':')[1]).join('');

beforeEach(() => {
  record = null;
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideTranslateService(),
      provideRouter([]),
      { provide: GATEWAY, useValue: null },
      { provide: SaveRequirementService, useValue: { save: vi.fn() } },
      { provide: ShopAccessService, useValue: { ask: vi.fn(), openActivation: vi.fn() } },
      provideUser(user),
      provideNetwork(network),
      {
        provide: LocalDbService,
        useValue: { get: async () => record, set: async (_store: string, _key: string, value: never) => void (record = value) },
      },
    ],
  });
  services = TestBed.inject(ServicesMaasService);
});

it('lists active services first, and keeps the order of those in the same state', async () => {
  subscribe(DISABLED, ENABLED, SUSPENDED, IN_PROGRESS, BLOCKED, null, IN_CHECK, ENABLED);
  // b and h are enabled, d and g are in progress or in check, e is blocked, c suspended. Then come
  // a, which is disabled, and f, which has no subscription and counts as disabled.
  expect(await order()).toBe('bhdgecaf');
  user.set(null);
  expect((await services.getServices()).map(({ state }) => state)).toEqual(Array(8).fill(DISABLED));
});

it('sorts services by their position only if each of them has one', async () => {
  subscribe(ENABLED, DISABLED, ENABLED);
  [3, 1, 2].forEach((position, i) => change(`aubrane:${'abc'[i]}`, { position }));
  expect(await order()).toBe('bca');
  // A position of 0 counts as missing. The list falls back to the states: a and c are enabled, b
  // is not, which gives 'acb'. Sorted by position, it would be 'cba'.
  change('aubrane:c', { position: 0 });
  expect(await order()).toBe('acb');
});

it('lists favourite services first if the passenger has switched that on', async () => {
  subscribe(ENABLED, ENABLED, ENABLED);
  // The first call already stores a record for this network, in which no service is a favourite.
  await services.getServices();
  expect(record).toEqual({
    services: ['a', 'b', 'c'].map((service) => ({ service, isFavorite: false })),
    isActivated: false,
    network: 'aubrane',
  });
  record!.services = [{ service: 'c', isFavorite: true }];
  // The favourite c changes nothing until isActivated is true. Then it moves to the front, while a
  // and b keep their order.
  expect(await order()).toBe('abc');
  record!.isActivated = true;
  expect(await order()).toBe('cab');
});

it('keeps the favourite services of a network, and has none after a change of network', async () => {
  subscribe(ENABLED, ENABLED);
  // The other operator's service comes first on purpose: the record must be recognised by any
  // service of the network, not just by the first.
  network.update((former) => ({
    ...former,
    services: [aService('hautevelle:x', { type: ServiceType.EXTERNAL }), ...former.services],
  }));
  record = { services: [{ service: 'b', isFavorite: true }], isActivated: true, network: 'aubrane' };
  // b leads as the favourite, a follows as enabled, and x is last because the passenger has no
  // subscription to it.
  expect(await order()).toBe('bax');

  // The new services have the same last parts, a and b. The stored favourite b must still not
  // apply to 'ostrel:b', and the record is replaced.
  network.set(aNetwork({ services: ['ostrel:a', 'ostrel:b'].map((id) => aService(id)) }));
  expect((await services.getServices()).some(({ isFavorite }) => isFavorite)).toBe(false);
  expect(record).toMatchObject({ network: 'ostrel', isActivated: false });
});

// Each inner pair is a userState and a shopState. If the passenger's only entry is blocked, the
// service is blocked; if one of two is, it is suspended. Without entries it is disabled, although
// the subscription is enabled.
it.each([
  [[['HEALTHY', 'HEALTHY']], ENABLED],
  [[['BLOCKED', 'IN_SURVEILLANCE']], BLOCKED],
  [
    [
      ['HEALTHY', 'IN_SURVEILLANCE'],
      ['BLOCKED', 'HEALTHY'],
    ],
    SUSPENDED,
  ],
  [[], DISABLED],
])('sets the state of a service by the passenger’s own states: %j gives %s', async (states, expected) => {
  subscribe(ENABLED);
  const userStates = states.map(([userState, shopState]) => ({ userState: userState as NetworkUserState, shopState }));
  user.update((one) => ({ ...one!, userStates: userStates as UserState['userStates'] }));
  expect((await services.getServices())[0].state).toBe(expected);
  // With false, blocked entries are ignored and the subscription's own state remains. An empty
  // list still gives DISABLED.
  expect((await services.getServices(false))[0].state).toBe(states.length ? ENABLED : DISABLED);
});

it('shows the service’s own name if the app has no text for it', async () => {
  subscribe(ENABLED);
  change('aubrane:a', { name: 'Gondole' });
  expect((await services.getServices())[0].text).toBe('Gondole');
});

it('hides internal services, which accept every type of document', async () => {
  subscribe(ENABLED, ENABLED);
  // Both services require no documents, so only the type can explain the different answers below.
  // The internal one is missing from the list but can still be asked for by its id.
  change('aubrane:b', { type: ServiceType.INTERNAL, requiredDocumentTypes: [] });
  change('aubrane:a', { requiredDocumentTypes: [] });
  expect(await order()).toBe('a');
  expect(await services.getServiceDocumentRequired('aubrane:a')).toEqual([]);
  expect(await services.getServiceDocumentRequired('aubrane:b')).toEqual(Object.values(DocumentType));
});
