/*
 * Runs AddressChangesService against an account held in a signal, with stubbed requests, toasts
 * and user record. The setUp function separates what the screen knows at first (account) from what
 * a reload brings (stored), so a test can let a request fail although its change arrived. A reload
 * or a merge writes to the same signal that the tests read at the end. The tests then compare the
 * returned boolean, the toast keys and sometimes the address list.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { asUnsent } from '@core/api/is-answer';
import { AddressType } from '@core/api/schema.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import type { UserAddress } from '@core/foundation/addresses/convert-place';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { AddressChangesService } from './address-changes.service';

const home: UserAddress = {
  ...{ id: 'home', street: '4 Rue Haute', streetLine2: null, zip: '39001', city: 'Ostrel', state: null, company: null },
  ...{ coordinates: [5, 47], associations: [{ type: AddressType.HOME, isDefault: true }] },
};
/**
 * Shares the coordinates of home, so only street, id and purpose tell the two apart.
 */
const work = { ...home, id: 'work', street: '9 Rue Basse', associations: [{ type: AddressType.WORK, isDefault: true }] };
/**
 * A rejection that leaves open whether the request took effect; the list loaded afterwards has to
 * decide.
 */
const lost = async () => Promise.reject(new Error('The answer got lost'));

/**
 * By default the reload returns the stored array itself, so a test that replaces an element in it
 * later changes what the next reload shows.
 */
function setUp({ account = [home], stored = [home], change = async (): Promise<unknown> => ({}), reload = async () => stored }) {
  const user = signal<UserState | null>(aUser({ addresses: account }));
  const toasts: string[] = [];
  // Replaces the whole user, as a reload does: addresses that exist only in the signal are gone
  // afterwards. If reload rejects, the signal keeps its former value.
  const getAddresses = async () => {
    user.set(aUser({ addresses: await reload() }));
    return user();
  };
  // Creation, deletion and the update of an association share one function, so a test that needs a
  // different outcome per request has to tell the calls apart by their order.
  const fetch = {
    createAddress: change,
    associateAddressToType: vi.fn(),
    deleteAddress: change,
    updateAssociateAddressToType: change,
  };
  TestBed.configureTestingModule({
    providers: [
      provideTexts(),
      provideUser(user),
      provideNetwork(),
      { provide: UsersFetchService, useValue: fetch },
      { provide: ToasterService, useValue: { enabled: ({ content }: { content: string }) => toasts.push(content) } },
      {
        provide: UserService,
        useValue: { current: user, getAddresses } satisfies Partial<UserService>,
      },
    ],
  });
  const record = TestBed.inject(UserRecordService);
  // Takes the merged part for the complete address list and ignores the first argument.
  record.merge = (_, part) => {
    user.set(aUser({ addresses: part as UserAddress[] }));
    return user();
  };
  return { service: TestBed.inject(AddressChangesService), user, toasts, fetch };
}
type Service = AddressChangesService;

// Each row holds a name, the call, the list a reload brings if the change worked, and the last
// part of the toast key after a success and after a failure.
it.each<[string, (service: Service) => Promise<boolean>, UserAddress[], string, string]>([
  ['a deletion', (it) => it.delete('home'), [], 'delete', 'errorDeletingAddress'],
  [
    'a new address',
    (it) => it.create({ street: work.street, zip: work.zip, city: work.city }),
    [home, work],
    'update',
    'notSaved',
  ],
  [
    'a default address',
    (it) => it.setDefault(home, AddressType.WORK),
    [{ ...home, associations: work.associations }],
    'update',
    'notSaved',
  ],
])('reports the outcome of %s, also after a lost answer', async (_, run, stored, done, failed) => {
  // Marked by asUnsent, in contrast to lost: the outcome is certain, so the change's own failure
  // text is expected instead of the unknown outcome.
  const offline = async () => Promise.reject(asUnsent(new Error('No connection')));
  // The same lost answer counts as a success if the reload shows the change, and as unknown if it
  // brings the unchanged list with home alone.
  for (const [given, isDone, told] of [
    [{ change: lost, stored }, true, `account.addresses.${done}`],
    [{ change: lost }, false, 'errors.unknownOutcome'],
    [{ change: offline }, false, `account.addresses.${failed}`],
  ] as const) {
    // The providers can't be configured again once something was injected, so each pass needs a
    // new testing module.
    TestBed.resetTestingModule();
    const { service, toasts } = setUp(given);
    expect(await run(service)).toBe(isDone);
    expect(toasts).toEqual([told]);
  }
});

it('sets the type of a new address although the answer to its creation got lost', async () => {
  // The backend has created the address, but without a purpose: the second request was never sent.
  const stored = [home, { ...work, associations: [] }];
  // The first call, the creation, rejects. The next one gives the stored address its purpose,
  // which the reload after it shows.
  const { service, toasts } = setUp({
    stored,
    change: vi.fn(async () => void (stored[1] = work)).mockImplementationOnce(lost),
  });
  expect(await service.create({ street: work.street, zip: work.zip, city: work.city }, AddressType.WORK)).toBe(true);
  expect(toasts).toEqual(['account.addresses.add']);
});

// The account's home has no coordinates but the input does, so create doesn't take it for a known
// address. Otherwise it would make the old entry the default, and no request would carry the id
// "new".
it('makes a new home the default one in place of a home without coordinates, even at the same address', async () => {
  const change = async () => ({ data: { createUserAddress: { id: 'new' } } });
  const { service, fetch } = setUp({ account: [{ ...home, coordinates: null }], change });
  const { street, zip, city, coordinates } = home;
  expect(await service.create({ street, zip, city, coordinates }, AddressType.HOME)).toBe(true);
  expect(fetch.associateAddressToType).toHaveBeenCalledWith({
    associateUserAddressToTypesId: 'new',
    associations: [{ type: 'HOME', isDefault: true }],
  });
});

it('removes a deleted address from the list even if the list can’t be loaded again', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // The deletion itself succeeds; just the reload after it rejects. The service logs that error,
  // which is why console.error is silenced.
  const { service, user, toasts } = setUp({ reload: lost });
  expect(await service.delete('home')).toBe(true);
  expect(user()?.addresses).toEqual([]);
  expect(toasts).toEqual(['account.addresses.delete']);
});

it('neither tells the next passenger of a deletion nor changes their list', async () => {
  const next = aUser({ id: 'next', addresses: [home] });
  // The user changes while the request is under way, as if someone else had logged in before the
  // answer came.
  const { service, user, toasts } = setUp({ change: async () => user.set(next) });
  expect(await service.delete('home')).toBe(false);
  // Compares the identity of the object, so even a copy with equal addresses would fail.
  expect(user()).toBe(next);
  expect(toasts).toEqual([]);
});
