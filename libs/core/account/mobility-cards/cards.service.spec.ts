/*
 * Tests the request and linking of cards against a shop and an issuer that keep their state in
 * memory. Steps and toasts go into one log, so a test can compare their order, while `held` tells
 * which cards the passenger is left with. Through `meets` a test makes a step fail, lose its
 * answer or coincide with a change of user. Tests of later checks move fake timers forward instead
 * of waiting.
 */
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

/**
 * A refusal that the server has answered with: the outcome is known, and the tests expect an error
 * message or the former card back at once.
 */
const refuse = () => Promise.reject(Object.assign(new Error(), { name: 'CombinedGraphQLErrors' }));
/**
 * An error without an answer from the server: the step may have worked or not, so the tests expect
 * `errors.unknownOutcome` first and a decision later.
 */
const lose = () => Promise.reject(new Error());

/** Fakes a shop and an issuer that remember what was ordered, disabled and created. */
function setUp({ cards = [], policy = IF_NONE_EXIST, price, inCart = false, meets = {} }: Given) {
  const user = signal<UserState | null>(aUser());
  // Toasts are logged without their prefix: `account.cards.request.toaster` becomes
  // `request.toaster`.
  const log: string[] = [];
  // Ids and serials follow from the position: the states ENABLED, PENDING give the serials 000 and
  // 001.
  const issuer = { cards: cards.map((state, index) => ({ id: `${index}`, serial: `00${index}`, state }) as MobilityCard) };
  const shop = { orders: [] as object[], hasCard: inCart };
  let leaveCart: (() => void) | undefined;
  // Logs the step before it can fail, so a refused step still appears in the log. The work comes
  // after `meets`, so a rejected step leaves shop and issuer unchanged.
  const run = async (step: Step, work: () => void) => {
    log.push(step);
    await meets[step]?.();
    work();
  };
  // Orders stay in the list that `getOrders` returns, so a later request can find an earlier one.
  const createOrderAndPay = vi.fn(() =>
    run('order', () => shop.orders.push({ id: `${shop.orders.length}`, payments: [{ method: 'free-order' }] })),
  );
  const create = vi.fn(({ card: { serial } }: { card: { serial: string | null } }) =>
    run(serial ? 'link' : 'create', () => {
      // A card with the same serial is left out, so linking 000 again replaces its disabled entry
      // instead of adding a second one.
      const others = issuer.cards.filter((one) => one.serial !== serial);
      // Makes the order of steps matter: with IF_NONE_EXIST a new card fails until the service has
      // disabled the others.
      if (policy === IF_NONE_EXIST && others.some(({ state }) => state !== DISABLED)) throw new Error('There is a card already');
      // A linked card is enabled at once; a new one is pending and has no number. Old cards aren't
      // disabled here even with DISABLE_OLD, so a remaining 000 shows that the service left it
      // alone.
      issuer.cards = [...others, { id: 'new', serial, state: serial ? ENABLED : PENDING } as MobilityCard];
    }),
  );
  const disable = ({ updateCardId: id }: { updateCardId: string }) =>
    run('disable', () => (issuer.cards = issuer.cards.map((card) => (card.id === id ? { ...card, state: DISABLED } : card))));
  // Compares with undefined because a price of 0 is a product too: a free card still has to be
  // ordered.
  const product = price === undefined ? null : { id: 'card', variants: [{ id: 'card-variant', priceWithTax: price }] };
  const findCart = () => ({ state: 'AddingItems', lines: shop.hasCard ? [{ productVariant: { id: 'card-variant' } }] : [] });
  const fake = (token: object, value: object) => ({ provide: token, useValue: value });
  TestBed.configureTestingModule({
    providers: [
      provideUser(user),
      fake(CardsFetchService, { create, delete: disable }),
      fake(UserService, {
        getCards: async () => {
          // Copies the issuer's cards into the user's state, so a change at the issuer shows there
          // only after loading. A user who is null stays null.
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
          // The promise stays open until the test calls `leaveCart`, so whatever waits for the
          // cart to close runs only then.
          return { onWillDismiss: () => new Promise<void>((resolve) => (leaveCart = resolve)) };
        },
      }),
    ],
  });
  // A new card has no serial and is listed as `new`.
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
    // Reads the variable when called, because it is set only once the cart has been opened.
    leaveCart: () => leaveCart?.(),
  };
}

// Each row has a title, the start, the exact log and the cards that aren't disabled at the end. In
// the second row, 000 and 001 are active and the price is 0: the order comes first, so that its
// failure costs no card, then each old card is disabled with its own toast, and the new card is
// created last. In the rows with a price of 500, the log ends at the cart and no new card is held
// yet.
it.each<[string, Given, string[], string[]]>([
  ['if all others are disabled', { cards: [DISABLED] }, ['create', 'request.toaster'], ['new']],
  [
    'in place of the active ones, after ordering it and disabling those',
    { cards: [ENABLED, ENABLED], price: 0 },
    ['order', 'disable', 'delete.success', 'disable', 'delete.success', 'create', 'request.toaster'],
    ['new'],
  ],
  ['only if none is pending', { cards: [ENABLED, PENDING] }, ['request.toasterUniqCard'], ['000', '001']],
  [
    'and leaves the old one to an issuer that disables it by itself',
    { cards: [ENABLED], policy: DISABLE_OLD },
    ['create', 'request.toaster'],
    ['000', 'new'],
  ],
  [
    'and keeps the old one if the order fails',
    { cards: [ENABLED], price: 0, meets: { order: refuse } },
    ['order', 'request.error'],
    ['000'],
  ],
  [
    'and keeps the old one if that can’t be disabled',
    { cards: [ENABLED], meets: { disable: refuse } },
    ['disable', 'delete.error'],
    ['000'],
  ],
  [
    'and links the old one again if the new one is refused',
    { cards: [ENABLED], meets: { create: refuse } },
    ['disable', 'delete.success', 'create', 'link', 'request.kept'],
    ['000'],
  ],
  [
    'and names the one of two old ones that can’t be linked again',
    { cards: [ENABLED, ENABLED], meets: { create: refuse } },
    ['disable', 'delete.success', 'disable', 'delete.success', 'create', 'link', 'request.keptOne 001'],
    ['001'],
  ],
  [
    'and names the old one’s number if that can’t be linked again',
    { cards: [ENABLED], meets: { create: refuse, link: refuse } },
    ['disable', 'delete.success', 'create', 'link', 'request.former 000'],
    [],
  ],
  [
    'and reports an unknown outcome if the answer gets lost',
    { cards: [DISABLED], meets: { create: lose } },
    ['create', 'errors.unknownOutcome'],
    [],
  ],
  [
    'through the cart if it costs money',
    { cards: [ENABLED], price: 500 },
    ['add to cart', 'disable', 'delete.success', 'open cart'],
    [],
  ],
  ['without adding it to the cart twice', { price: 500, inCart: true }, ['open cart'], []],
  [
    'and keeps the old one if it can’t be added to the cart',
    { cards: [ENABLED], price: 500, meets: { 'add to cart': refuse } },
    ['add to cart', 'request.error'],
    ['000'],
  ],
])('requests a mobility card %s', async (_, given, expected, cards) => {
  const { service, log, held } = setUp(given);
  await service.addCard(null);
  expect(log).toEqual(expected);
  expect(held()).toEqual(cards);
});

it('doesn’t order a free card again while the first order has no card yet', async () => {
  // Kept in a variable because the fakes look up `meets` at each step: deleting `create` below
  // lets the next try succeed.
  const meets: Given['meets'] = { create: refuse };
  const { service, createOrderAndPay } = setUp({ price: 0, policy: DISABLE_OLD, meets });
  expect(await service.addCard(null)).toBe(false);
  delete meets.create;
  expect(await service.addCard(null)).toBe(true);
  // The second try gets its card from the order that the first one left behind.
  expect(createOrderAndPay).toHaveBeenCalledOnce();
  // That order has its card by now, so another request needs a new order.
  await service.addCard(null);
  expect(createOrderAndPay).toHaveBeenCalledTimes(2);
});

it('names the former card’s number if the cart is closed unpaid, and drops the new card when the former is linked', async () => {
  const { service, log, held, shop, leaveCart } = setUp({ cards: [ENABLED], price: 500 });
  await service.addCard(null);
  leaveCart();
  // The message follows the closing of the cart asynchronously, so the test has to wait for it.
  await vi.waitFor(() => expect(log.at(-1)).toBe('request.former 000'));
  expect(await service.addCard('000')).toBe(true);
  expect(held()).toEqual(['000']);
  // The unpaid new card has to leave the cart, or the passenger could still buy it beside the
  // former one.
  expect(shop.hasCard).toBe(false);
});

it('doesn’t disable the card whose own number is typed, also with spaces', async () => {
  const { service, log } = setUp({ cards: [ENABLED] });
  expect(await service.addCard('0 00')).toBe(true);
  // Typed as "0 00", the number matches the active card 000. Neither `disable` nor `link` is in
  // the log, just the message of success.
  expect(log).toEqual(['request.toaster']);
});

it.each<[string, Given['meets'], string, string[]]>([
  ['links the former card again', { create: lose }, 'request.kept', ['000']],
  ['tries to link the former card again and names its number', { create: lose, link: lose }, 'request.former 000', []],
])('%s if no new card has come after a minute', async (_, meets, told, cards) => {
  // Set before the service exists, so that its timers are fake ones too.
  vi.useFakeTimers();
  const { service, log, held } = setUp({ cards: [ENABLED], meets });
  await service.addCard(null);
  expect(log.at(-1)).toBe('errors.unknownOutcome');
  // Ten seconds more than the minute in the title, which leaves room for the last check and the
  // attempt to link.
  await vi.advanceTimersByTimeAsync(70_000);
  expect(log.at(-1)).toBe(told);
  expect(held()).toEqual(cards);
  vi.useRealTimers();
});

it.each<[string, number | undefined, string[], string[]]>([
  ['requests the new card', undefined, ['delete.success', 'create', 'request.toaster'], ['new']],
  ['names the former card’s number after the cart was closed', 500, ['delete.success', 'request.former 000'], []],
])('%s when the active card shows as disabled only later', async (_, price, told, cards) => {
  vi.useFakeTimers();
  const { service, log, issuer, held } = setUp({ cards: [ENABLED], price, meets: { disable: lose } });
  expect(await service.addCard(null)).toBe(false);
  // The lost request turns out to have worked: the issuer now shows the card as disabled, without
  // a further step by the service.
  issuer.cards = issuer.cards.map((card) => ({ ...card, state: DISABLED }));
  // Marks the end of the first attempt, so that only what the later check adds is compared.
  const before = log.length;
  await vi.advanceTimersByTimeAsync(5000);
  // Without a price the request goes on and creates the card. With 500 no card is created unpaid,
  // so the passenger is given the number 000 to link it again.
  expect([log.slice(before), held()]).toEqual([told, cards]);
  vi.useRealTimers();
});

it('links an existing card without a purchase, and keeps the zeros of its number', async () => {
  const { service, log, create } = setUp({ price: 500 });
  expect(await service.addCard('0042')).toBe(true);
  // The serial has to remain a string: as a number, 0042 would become 42.
  expect(create).toHaveBeenCalledWith({ card: { serial: '0042', issuer: 'town', enabled: true, metadata: undefined } });
  expect(log).toEqual(['link', 'request.toaster']);
});

it('reports a card as created although the answer got lost', async () => {
  const { service, issuer } = setUp({
    meets: {
      // Adds the card before rejecting, as if the request had arrived and only the answer got
      // lost. The service can then find it in the list and report success.
      create: () => {
        issuer.cards = [{ id: 'late', serial: null, state: PENDING } as MobilityCard];
        return lose();
      },
    },
  });
  expect(await service.addCard(null)).toBe(true);
});

it('orders a free card to the address of the form', async () => {
  const { service, createOrderAndPay } = setUp({ price: 0 });
  await service.addCard(null, {}, '4 Rue Haute, 39001 Ostrel');
  // Street and postal code come from the fixed answer of the address search, so this checks that
  // they reach the order.
  const address = expect.objectContaining({ streetLine1: '4 Rue Haute', postalCode: '39001', fullName: 'Camille Morvan' });
  expect(createOrderAndPay).toHaveBeenCalledWith(expect.objectContaining({ address }));
});

it.each<[Step, Given]>([
  ['disable', { cards: [ENABLED, ENABLED] }],
  ['order', { price: 0 }],
  ['add to cart', { price: 500 }],
  ['create', {}],
])('stops a card’s request without a message if the passenger signs out at the step "%s"', async (step, given) => {
  // Another user takes over during the step, which itself still succeeds. The log may then hold
  // that step alone: no toast for the next user, and with two active cards no second `disable`.
  const { service, log, user } = setUp({ ...given, meets: { [step]: () => user.set(aUser({ id: 'next' })) } });
  expect(await service.addCard(null)).toBe(false);
  expect(log).toEqual([step]);
});
