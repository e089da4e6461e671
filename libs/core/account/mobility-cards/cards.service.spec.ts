import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CardsFetchService } from '@core/api/cards/cards-fetch.service';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { CardCreationPolicy, CardState } from '@core/api/schema.generated';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { NetworkService } from '@core/foundation/network/network.service';
import type { MobilityCard, UserState } from '@core/foundation/passenger/user-state';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { CardsService } from './cards.service';

const { ENABLED, PENDING, DISABLED } = CardState;
const { IF_NONE_EXIST, DISABLE_OLD } = CardCreationPolicy;

interface Given {
  cards?: CardState[];
  policy?: CardCreationPolicy;
  /** Cents; without one, the card is no product. */
  price?: number;
  inCart?: boolean;
  /** What a request does in place of its work. */
  meets?: Partial<Record<string, () => unknown>>;
}

function setUp({ cards = [], policy, price, inCart = false, meets = {} }: Given) {
  const user = signal<UserState | null>(aUser());
  const sent: string[] = [];
  const known = cards.map((state, index) => ({ id: `${index}`, serial: `00${index}`, state }) as MobilityCard);
  const answer = (name: string) => async () => {
    sent.push(name);
    return meets[name]?.();
  };
  const product = price === undefined ? null : { id: 'card', variants: [{ id: 'card-variant', priceWithTax: price }] };
  const network = { id: 'town', cardIssuer: { allowCreation: policy, product } };
  const hit = {
    label: '',
    rawData: { address: { streetNumber: '4', streetName: 'Rue Haute', postalCode: '39001', countryCode: 'FR' } },
  };
  const createOrderAndPay = vi.fn(answer('order'));
  const create = vi.fn(answer('create'));
  const fake = (token: object, value: object) => ({ provide: token, useValue: value });
  TestBed.configureTestingModule({
    providers: [
      provideUser(user),
      fake(CardsFetchService, {
        create,
        delete: ({ updateCardId }: { updateCardId: string }) => answer(`disable ${updateCardId}`)(),
      }),
      fake(UserService, {
        getCards: async () => ({ cards: { cards: [...known] } }),
        getReady: async () => user(),
        getMobilityCards: async () => null,
      }),
      fake(NetworkService, { current: () => network }),
      fake(ToasterService, { enabled: ({ content }: { content: string }) => sent.push(content.replace('account.cards.', '')) }),
      fake(GeocoderService, { search_address: async () => [hit] }),
      fake(OrdersFetchService, { createOrderAndPay }),
      fake(OrderService, {
        getActiveOrder: async () => null,
        hasProductVariant: () => inCart,
        addItemToOrder: answer('add to cart'),
      }),
      fake(ShopsService, { getShopId: () => 'vendure:town', openCart: answer('cart') }),
    ],
  });
  return { service: TestBed.inject(CardsService), sent, user, known, create, createOrderAndPay };
}

it.each<[string, Given, string[]]>([
  ['where none is in the way', { cards: [DISABLED], policy: IF_NONE_EXIST }, ['create', 'request.toaster']],
  [
    'in place of those in use, each disabled once though the list still shows it',
    { cards: [ENABLED, ENABLED], policy: IF_NONE_EXIST },
    ['disable 0', 'delete.success', 'disable 1', 'delete.success', 'create', 'request.toaster'],
  ],
  ['never beside one that is on its way', { cards: [ENABLED, PENDING], policy: IF_NONE_EXIST }, ['request.toasterUniqCard']],
  ['where the issuer disables the old one', { cards: [ENABLED], policy: DISABLE_OLD }, ['create', 'request.toaster']],
  [
    'not after one that could not be disabled',
    { cards: [ENABLED, ENABLED], policy: IF_NONE_EXIST, meets: { 'disable 0': () => Promise.reject(new Error()) } },
    ['disable 0', 'delete.error'],
  ],
  ['once it is ordered, when it is free', { price: 0 }, ['order', 'create', 'request.toaster']],
  ['not without its order', { price: 0, meets: { order: () => Promise.reject(new Error()) } }, ['order', 'request.error']],
  ['by way of the cart, when it has a price', { price: 500 }, ['add to cart', 'cart']],
  ['in the cart only once', { price: 500, inCart: true }, ['cart']],
  ['and tells when that fails', { meets: { create: () => Promise.reject(new Error()) } }, ['create', 'request.error']],
])('asks for a card %s', async (_, given, expected) => {
  const { service, sent } = setUp(given);
  await service.addCard(null);
  expect(sent).toEqual(expected);
});

it('links a card that has a price without selling another one, and keeps the zeros of its number', async () => {
  const { service, sent, create } = setUp({ price: 500 });
  expect(await service.addCard('0042')).toBe(true);
  expect(create).toHaveBeenCalledWith({ card: { serial: '0042', issuer: 'town', enabled: true, metadata: undefined } });
  expect(sent).toEqual(['create', 'request.toaster']);
});

it('takes a card for created when only the answer got lost', async () => {
  const lose = () => {
    setup.known.push({ id: 'new', serial: null, state: PENDING } as MobilityCard);
    return Promise.reject(new Error());
  };
  const setup = setUp({ meets: { create: lose } });
  expect(await setup.service.addCard(null)).toBe(true);
});

it('sends a free card to the address that the form holds', async () => {
  const { service, createOrderAndPay } = setUp({ price: 0 });
  await service.addCard(null, {}, '4 Rue Haute, 39001 Ostrel');
  const address = expect.objectContaining({ streetLine1: '4 Rue Haute', postalCode: '39001', fullName: 'Camille Morvan' });
  expect(createOrderAndPay).toHaveBeenCalledWith(expect.objectContaining({ address }));
});

it.each([
  ['disable 0', { cards: [ENABLED, ENABLED], policy: IF_NONE_EXIST }],
  ['order', { price: 0 }],
  ['add to cart', { price: 500 }],
  ['create', {}],
])('stops in silence when the passenger signs out during "%s"', async (step, given) => {
  const { service, sent, user } = setUp({ ...given, meets: { [step]: () => user.set(aUser({ id: 'next' })) } });
  expect(await service.addCard(null)).toBe(false);
  expect(sent).toEqual([step]);
});
