import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CardsFetchService } from '@core/api/cards/cards-fetch.service';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { CardCreationPolicy, CardState } from '@core/api/schema.generated';
import { WrittenAddressesService } from '@core/foundation/addresses/written-addresses.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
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

type Step = 'order' | 'disable' | 'create' | 'link' | 'add to cart' | 'open cart';

interface Given {
  cards?: CardState[];
  policy?: CardCreationPolicy;
  /** In cents. Without a price, the shop doesn't sell the card. */
  price?: number;
  inCart?: boolean;
  /** Runs before a step takes effect; an error makes the step fail. */
  meets?: Partial<Record<Step, () => unknown>>;
}

const refuse = () => Promise.reject(Object.assign(new Error(), { name: 'CombinedGraphQLErrors' }));
const lose = () => Promise.reject(new Error());

/** Fakes a shop and an issuer that remember what was ordered, disabled and created. */
function setUp({ cards = [], policy = IF_NONE_EXIST, price, inCart = false, meets = {} }: Given) {
  const user = signal<UserState | null>(aUser());
  const log: string[] = [];
  const issuer = { cards: cards.map((state, index) => ({ id: `${index}`, serial: `00${index}`, state }) as MobilityCard) };
  const shop = { orders: [] as object[], hasCard: inCart };
  let leaveCart: (() => void) | undefined;
  const run = async (step: Step, work: () => void) => {
    log.push(step);
    await meets[step]?.();
    work();
  };
  const createOrderAndPay = vi.fn(() =>
    run('order', () => shop.orders.push({ id: `${shop.orders.length}`, payments: [{ method: 'free-order' }] })),
  );
  const create = vi.fn(({ card: { serial } }: { card: { serial: string | null } }) =>
    run(serial ? 'link' : 'create', () => {
      const others = issuer.cards.filter((one) => one.serial !== serial);
      if (policy === IF_NONE_EXIST && others.some(({ state }) => state !== DISABLED)) throw new Error('There is a card already');
      issuer.cards = [...others, { id: 'new', serial, state: serial ? ENABLED : PENDING } as MobilityCard];
    }),
  );
  const disable = ({ updateCardId: id }: { updateCardId: string }) =>
    run('disable', () => (issuer.cards = issuer.cards.map((card) => (card.id === id ? { ...card, state: DISABLED } : card))));
  const product = price === undefined ? null : { id: 'card', variants: [{ id: 'card-variant', priceWithTax: price }] };
  const findCart = () => ({ state: 'AddingItems', lines: shop.hasCard ? [{ productVariant: { id: 'card-variant' } }] : [] });
  const fake = (token: object, value: object) => ({ provide: token, useValue: value });
  TestBed.configureTestingModule({
    providers: [
      provideUser(user),
      fake(CardsFetchService, { create, delete: disable }),
      fake(UserService, {
        getCards: async () => {
          const list = { cards: { cards: issuer.cards } };
          user.update((known) => known && { ...known, ...list });
          return list;
        },
        getReady: async () => user(),
        getMobilityCards: async () => null,
        getOrders: async () => ({ items: [...shop.orders] }),
      }),
      fake(NetworkService, { getId: () => 'town', current: () => ({ cardIssuer: { allowCreation: policy, product } }) }),
      fake(ToasterService, { enabled: ({ content }: { content: string }) => log.push(content.replace('account.cards.', '')) }),
      fake(I18nService, { instant: (key: string, { serial }: { serial: string }) => `${key} ${serial}` }),
      fake(WrittenAddressesService, { find: async () => ({ street: '4 Rue Haute', zip: '39001', countryCode: 'FR' }) }),
      fake(OrdersFetchService, { createOrderAndPay }),
      fake(OrderService, {
        current: findCart,
        loading: { value: () => ({ order: findCart() }) },
        getActiveOrder: async () => findCart(),
        hasProductVariant: () => shop.hasCard,
        addItemToOrder: () => run('add to cart', () => (shop.hasCard = true)),
        removeOrderLine: async () => (shop.hasCard = false),
      }),
      fake(PagesService, { followPage: () => () => true }),
      fake(ShopsService, {
        getShopId: () => 'vendure:town',
        openCart: async () => {
          await run('open cart', () => undefined);
          return { onWillDismiss: () => new Promise<void>((resolve) => (leaveCart = resolve)) };
        },
      }),
    ],
  });
  const held = () => issuer.cards.filter(({ state }) => state !== DISABLED).map(({ serial }) => serial ?? 'new');
  return {
    service: TestBed.inject(CardsService),
    log,
    user,
    issuer,
    shop,
    held,
    create,
    createOrderAndPay,
    leaveCart: () => leaveCart?.(),
  };
}

it.each<[string, Given, string[], string[]]>([
  ['where none is in the way', { cards: [DISABLED] }, ['create', 'request.toaster'], ['new']],
  [
    'in place of all that are in use, as the last thing before',
    { cards: [ENABLED, ENABLED], price: 0 },
    ['order', 'disable', 'delete.success', 'disable', 'delete.success', 'create', 'request.toaster'],
    ['new'],
  ],
  ['never beside one that is on its way', { cards: [ENABLED, PENDING] }, ['request.toasterUniqCard'], ['000', '001']],
  [
    'where the issuer disables the old one',
    { cards: [ENABLED], policy: DISABLE_OLD },
    ['create', 'request.toaster'],
    ['000', 'new'],
  ],
  [
    'and keeps the old one without an order',
    { cards: [ENABLED], price: 0, meets: { order: refuse } },
    ['order', 'request.error'],
    ['000'],
  ],
  [
    'and keeps the old one that could not be disabled',
    { cards: [ENABLED], meets: { disable: refuse } },
    ['disable', 'delete.error'],
    ['000'],
  ],
  [
    'and gets the old one back when the new one is refused',
    { cards: [ENABLED], meets: { create: refuse } },
    ['disable', 'delete.success', 'create', 'link', 'request.kept'],
    ['000'],
  ],
  [
    'and hears which of two old ones does not come back',
    { cards: [ENABLED, ENABLED], meets: { create: refuse } },
    ['disable', 'delete.success', 'disable', 'delete.success', 'create', 'link', 'request.keptOne 001'],
    ['001'],
  ],
  [
    'and hears how to link the old one when that fails too',
    { cards: [ENABLED], meets: { create: refuse, link: refuse } },
    ['disable', 'delete.success', 'create', 'link', 'request.former 000'],
    [],
  ],
  [
    'and takes a lost answer for no refusal',
    { cards: [DISABLED], meets: { create: lose } },
    ['create', 'errors.unknownOutcome'],
    [],
  ],
  [
    'by way of the cart, when it has a price',
    { cards: [ENABLED], price: 500 },
    ['add to cart', 'disable', 'delete.success', 'open cart'],
    [],
  ],
  ['in the cart only once', { price: 500, inCart: true }, ['open cart'], []],
  [
    'and keeps the old one when the shop refuses',
    { cards: [ENABLED], price: 500, meets: { 'add to cart': refuse } },
    ['add to cart', 'request.error'],
    ['000'],
  ],
])('asks for a card %s', async (_, given, expected, cards) => {
  const { service, log, held } = setUp(given);
  await service.addCard(null);
  expect(log).toEqual(expected);
  expect(held()).toEqual(cards);
});

it('orders nothing a second time, until a card has come of it', async () => {
  const meets: Given['meets'] = { create: refuse };
  const { service, createOrderAndPay } = setUp({ price: 0, policy: DISABLE_OLD, meets });
  expect(await service.addCard(null)).toBe(false);
  delete meets.create;
  expect(await service.addCard(null)).toBe(true);
  expect(createOrderAndPay).toHaveBeenCalledOnce();
  await service.addCard(null);
  expect(createOrderAndPay).toHaveBeenCalledTimes(2);
});

it('tells whoever closes the cart how to get the former card back, and sells no other beside it', async () => {
  const { service, log, held, shop, leaveCart } = setUp({ cards: [ENABLED], price: 500 });
  await service.addCard(null);
  leaveCart();
  await vi.waitFor(() => expect(log.at(-1)).toBe('request.former 000'));
  expect(await service.addCard('000')).toBe(true);
  expect(held()).toEqual(['000']);
  expect(shop.hasCard).toBe(false);
});

it('disables no card to link the same one, however its number is typed', async () => {
  const { service, log } = setUp({ cards: [ENABLED] });
  expect(await service.addCard('0 00')).toBe(true);
  expect(log).toEqual(['request.toaster']);
});

it.each<[string, Given['meets'], string, string[]]>([
  ['gets the former card back', { create: lose }, 'request.kept', ['000']],
  ['hears of its number, when that gets no answer either', { create: lose, link: lose }, 'request.former 000', []],
])('%s once a new one has been waited for in vain', async (_, meets, told, cards) => {
  vi.useFakeTimers();
  const { service, log, held } = setUp({ cards: [ENABLED], meets });
  await service.addCard(null);
  expect(log.at(-1)).toBe('errors.unknownOutcome');
  await vi.advanceTimersByTimeAsync(70_000);
  expect(log.at(-1)).toBe(told);
  expect(held()).toEqual(cards);
  vi.useRealTimers();
});

it.each<[string, number | undefined, string[], string[]]>([
  ['asks for the new card', undefined, ['delete.success', 'create', 'request.toaster'], ['new']],
  ['says how to get it back where the cart has gone', 500, ['delete.success', 'request.former 000'], []],
])('%s when the card in use turns out to be disabled only later', async (_, price, told, cards) => {
  vi.useFakeTimers();
  const { service, log, issuer, held } = setUp({ cards: [ENABLED], price, meets: { disable: lose } });
  expect(await service.addCard(null)).toBe(false);
  issuer.cards = issuer.cards.map((card) => ({ ...card, state: DISABLED }));
  const before = log.length;
  await vi.advanceTimersByTimeAsync(5000);
  expect([log.slice(before), held()]).toEqual([told, cards]);
  vi.useRealTimers();
});

it('links a card that has a price without selling another one, and keeps the zeros of its number', async () => {
  const { service, log, create } = setUp({ price: 500 });
  expect(await service.addCard('0042')).toBe(true);
  expect(create).toHaveBeenCalledWith({ card: { serial: '0042', issuer: 'town', enabled: true, metadata: undefined } });
  expect(log).toEqual(['link', 'request.toaster']);
});

it('takes a card for created when only the answer got lost', async () => {
  const { service, issuer } = setUp({
    meets: {
      create: () => {
        issuer.cards = [{ id: 'late', serial: null, state: PENDING } as MobilityCard];
        return lose();
      },
    },
  });
  expect(await service.addCard(null)).toBe(true);
});

it('sends a free card to the address that the form holds', async () => {
  const { service, createOrderAndPay } = setUp({ price: 0 });
  await service.addCard(null, {}, '4 Rue Haute, 39001 Ostrel');
  const address = expect.objectContaining({ streetLine1: '4 Rue Haute', postalCode: '39001', fullName: 'Camille Morvan' });
  expect(createOrderAndPay).toHaveBeenCalledWith(expect.objectContaining({ address }));
});

it.each<[Step, Given]>([
  ['disable', { cards: [ENABLED, ENABLED] }],
  ['order', { price: 0 }],
  ['add to cart', { price: 500 }],
  ['create', {}],
])('stops in silence when the passenger signs out during "%s"', async (step, given) => {
  const { service, log, user } = setUp({ ...given, meets: { [step]: () => user.set(aUser({ id: 'next' })) } });
  expect(await service.addCard(null)).toBe(false);
  expect(log).toEqual([step]);
});
