/*
 * Checks what `CardSubmissionService` does, and in which order, between a filled form and the card
 * request. `setUp` puts fakes behind the real service, which write the calls that matter, and the
 * toasts, into the one list `sent`; since they share it, its order is the order of calls across
 * services. A test passes its conditions to `setUp`, calls `request` and compares `sent` with the
 * expected steps. The passenger is a signal, so a fake can replace the record in the middle of a
 * request.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { AddressChangesService } from '@core/account/addresses/address-changes.service';
import { PersonalDataService } from '@core/account/personal-data/personal-data.service';
import { asUnsent } from '@core/api/is-answer';
import { AddressType, ServiceSubscriptionState } from '@core/api/schema.generated';
import { AddressService } from '@core/foundation/addresses/address.service';
import { WrittenAddressesService } from '@core/foundation/addresses/written-addresses.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { NetworkService } from '@core/foundation/network/network.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { OrderChecksService } from '@core/shop/buy/order-checks.service';
import { CardSubmissionService } from './card-submission.service';
import { CardsService } from './cards.service';

const SERVICE = 'town:car-pool';

interface Given {
  hasService?: boolean;
  user?: UserState;
  isOnItsWay?: boolean;
  isPriced?: boolean;
  /** Replaces the usual answer of a faked call, by the name of the call. */
  meets?: Partial<Record<string, () => unknown>>;
}

function setUp({ hasService = true, user = aUser(), isOnItsWay = false, isPriced = false, meets = {} }: Given = {}) {
  const current = signal<UserState | null>(user);
  const sent: unknown[][] = [];
  const answer =
    (name: string) =>
    async (...given: unknown[]) => {
      // Noted before the answer, so a call that then fails still appears in the list.
      sent.push([name, ...given]);
      // Only null and undefined become true: a faked `false` stays a refusal, and a callback that
      // returns nothing counts as success.
      return meets[name]?.() ?? true;
    };
  const fake = (token: object, value: object) => ({ provide: token, useValue: value });
  TestBed.configureTestingModule({
    providers: [
      provideUser(current),
      fake(CardsService, {
        // Further arguments are cut off, so an expected entry lists just these three.
        addCard: (...given: unknown[]) => answer('ask')(...given.slice(0, 3)),
        isOnItsWay: () => isOnItsWay,
        isPriced: () => isPriced,
      }),
      fake(AddressService, {
        getAllAddress: () => current()?.addresses ?? [],
        saveAddress: ({ street }: { street: string }, ...how: unknown[]) => answer('keep')(street, ...how),
        // Splits one call into two names: `choose` makes an address the default one, `drop` takes
        // that away.
        setDefault: ({ id }: { id: string }, _: AddressType, isDefault = true) => answer(isDefault ? 'choose' : 'drop')(id),
      }),
      fake(AddressChangesService, {}),
      fake(WrittenAddressesService, { find: async (street: string) => ({ street }) }),
      fake(OrderChecksService, {}),
      fake(ConfigService, { getConfig: () => SERVICE }),
      fake(NetworkService, { current: () => null, getService: () => (hasService ? {} : undefined) }),
      fake(UserService, { getAddresses: async () => null }),
      fake(PersonalDataService, { change: (controls: object) => answer('update')(...Object.keys(controls)) }),
      fake(ToasterService, { enabled: ({ content }: { content: string }) => sent.push([content]) }),
    ],
  });
  return { service: TestBed.inject(CardSubmissionService), sent, current };
}

const subscribed = (state: ServiceSubscriptionState) =>
  aUser({ serviceSubscriptions: [{ service: { id: SERVICE }, state }] as UserState['serviceSubscriptions'] });

// A subscription that is still being checked counts as missing; the enabled one doesn't.
it.each([
  ['none if the network has no such service', { hasService: false }, null],
  ['one for a passenger without a subscription', {}, SERVICE],
  ['one for a passenger whose subscription is being checked', { user: subscribed(ServiceSubscriptionState.IN_CHECK) }, SERVICE],
  ['none for a passenger with an active subscription', { user: subscribed(ServiceSubscriptionState.ENABLED) }, null],
])('finds the service to activate before a card is requested: %s', (_, given, expected) =>
  expect(setUp(given).service.findMissingService()).toBe(expected),
);

const specifics = [{ value: 'iban', isMeta: true }];
/**
 * Each field is treated differently: the dirty `gender` is saved as personal data, the pristine
 * `firstName` isn't, `address` becomes the home address, and `iban` goes into the request's
 * metadata, in capitals and without spaces.
 */
const createForm = () => {
  const form = new FormGroup({
    firstName: new FormControl('Camille'),
    gender: new FormControl('OTHER'),
    address: new FormControl('4 Rue Haute'),
    iban: new FormControl('fr76 3000 6000 0112 3456 7890 189'),
  });
  form.controls.gender.markAsDirty();
  return form;
};
const keptHome = ['keep', '4 Rue Haute', AddressType.HOME, false];

it('saves new addresses and personal data before it requests the card', async () => {
  const { service, sent } = setUp();
  expect(await service.request(createForm(), specifics, '9 Rue Basse')).toBe(true);
  expect(sent).toEqual([
    keptHome,
    ['keep', '9 Rue Basse', AddressType.SHIPPING, false],
    ['update', 'gender'],
    ['ask', null, { iban: 'FR7630006000011234567890189' }, '9 Rue Basse'],
  ]);
});

/**
 * The street serves as the id too, so `choose` and `drop` entries show the street.
 */
const forDelivery = (street: string) => ({
  ...{ id: street, street, streetLine2: null, zip: null, city: null, state: null, company: null, coordinates: null },
  associations: [{ type: AddressType.SHIPPING, isDefault: true }],
});

it('makes the form’s address the delivery address for a card that is paid in the cart', async () => {
  const user = aUser({ addresses: [forDelivery('4 Rue Neuve')] });
  const { service, sent } = setUp({ isPriced: true, user });
  await service.request(createForm(), specifics, '9 Rue Basse');
  expect(sent).toContainEqual(['keep', '9 Rue Basse', AddressType.SHIPPING, true]);
});

// The first match by street isn't the default address, but the second is. The single `keep` is for
// the home address from the form, so the delivery address caused no call.
it('doesn’t change the delivery address if another address has the same street', async () => {
  const user = aUser({ addresses: [{ ...forDelivery('9 Rue Basse'), associations: [] }, forDelivery('9 Rue Basse')] });
  const { service, sent } = setUp({ isPriced: true, user });
  await service.request(createForm(), specifics, '9 Rue Basse');
  expect(sent.map(([name]) => name)).toEqual(['keep', 'update', 'ask']);
});

it('makes the form’s address the only default one if the account has two default delivery addresses', async () => {
  const user = aUser({ addresses: [forDelivery('4 Rue Neuve'), forDelivery('9 Rue Basse')] });
  const { service, sent } = setUp({ isPriced: true, user });
  await service.request(new FormGroup({}), [], '4 Rue Neuve');
  // The new default is set before the other one is dropped. The form is empty, so no home address
  // comes first.
  expect(sent.slice(0, 2)).toEqual([
    ['choose', '4 Rue Neuve'],
    ['drop', '9 Rue Basse'],
  ]);
});

it('leaves the former delivery address alone if the gateway has replaced it as the default one', async () => {
  const former = forDelivery('4 Rue Neuve');
  // While the new address is being saved, the former one loses its default mark in the record. A
  // `drop` after that would be needless, so the list must not hold one.
  const replace = () => current.set(aUser({ addresses: [{ ...former, associations: [] }] }));
  const { service, sent, current } = setUp({ isPriced: true, user: aUser({ addresses: [former] }), meets: { keep: replace } });
  await service.request(new FormGroup({}), [], '9 Rue Basse');
  expect(sent.map(([name]) => name)).toEqual(['keep', 'update', 'ask']);
});

it('sets the delivery address again while an earlier change of it may still take place', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const user = aUser({ addresses: [forDelivery('4 Rue Neuve')] });
  // A plain error leaves open whether the change was made, unlike one marked by `asUnsent`.
  const { service, sent } = setUp({ isPriced: true, user, meets: { keep: () => Promise.reject(new Error('lost')) } });
  const form = new FormGroup({});
  expect(await service.request(form, [], '9 Rue Basse')).toBe(false);
  // The record still shows 4 Rue Neuve as the default, which would otherwise need no call. Since
  // the lost change to 9 Rue Basse may still arrive, `choose` must be sent.
  expect(await service.request(form, [], '4 Rue Neuve')).toBe(true);
  expect(sent).toContainEqual(['choose', '4 Rue Neuve']);
});

it.each([
  ['kept after a failed request', false],
  ['closed after a failed request if a card is being made nevertheless', true],
])('tells whether the card’s form is %s', async (_, isOnItsWay) => {
  const { service } = setUp({ isOnItsWay, meets: { ask: () => false } });
  expect(await service.request(createForm(), specifics)).toBe(isOnItsWay);
});

it('requests no card if saving fails or the passenger changes meanwhile', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const failing = setUp({ meets: { keep: () => Promise.reject(asUnsent(new Error())) } });
  expect(await failing.service.request(createForm(), specifics)).toBe(false);
  // The first failure ends the request: neither the personal data nor the card follows, and a
  // toast tells the passenger.
  expect(failing.sent).toEqual([keptHome, ['account.cards.add.formError']]);

  // The module is in use after the first injection and can't be configured again without a reset.
  TestBed.resetTestingModule();
  // `left` may occur in its own initializer, since the callback runs only during the request
  // below. The record then belongs to another passenger, so the second address isn't saved and no
  // toast appears.
  const left = setUp({ meets: { keep: () => left.current.set(aUser({ id: 'next' })) } });
  expect(await left.service.request(createForm(), specifics, '9 Rue Basse')).toBe(false);
  expect(left.sent).toEqual([keptHome]);
});
