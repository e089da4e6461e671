import type { Next } from '../../backend/control/control.ts';
import type { Statement } from '../../backend/payments/statement.ts';
import { loseAnswer, openPayLater, swipe } from '../shop/paying.ts';
import type { Backend } from '../support/backend.ts';
import { expect, test, texts, type Page } from '../support/test.ts';

const text = texts('fr');

interface Wish {
  operation: string;
  /** Does everything before the payment. */
  prepare: (page: Page) => Promise<unknown>;
  pay: (page: Page) => Promise<unknown>;
  /** Counts such payments among those that the backend has recorded. */
  count: (books: Statement) => number;
}

const SHOP = '/shop/buy/ydv2-ostrel:plume';
/** Puts a ticket into the cart. Opens the shop first if needed. */
export async function putIntoCart(page: Page): Promise<void> {
  if (!page.url().endsWith(SHOP)) await page.goto(new URL(SHOP, page.url()).href);
  const name = `${text('quenvo.core.item.addToShoppingCard')} Ticket 1 heure`;
  await page.getByRole('button', { name, exact: true }).click();
}

const press = (page: Page, sheet: string, name: string) =>
  page
    .locator(sheet)
    .getByRole('button', { name: text(name), exact: true })
    .dblclick();

/** Prices in cents. After a failed payment the ticket stays in the cart, so an amount may be a multiple of the price. */
const [HOUR, RIDE] = [170, 160];
const isRide = (amount: number) => amount % HOUR === 0 || amount === RIDE;
const taken = (by: string, cents: number) => (books: Statement) =>
  books.taken.filter(({ method, amount }) => method === by && amount % cents === 0).length;

const WISHES = {
  cart: {
    operation: 'addPaymentToOrder',
    prepare: putIntoCart,
    pay: swipe,
    count: taken('stripe', HOUR),
  },
  purchase: {
    operation: 'CreateOrderAndPay',
    prepare: async (page) => {
      await page.goto(new URL(SHOP, page.url()).href);
      await openPayLater(page);
    },
    pay: swipe,
    count: taken('wallet', RIDE),
  },
  'top-up': {
    operation: 'CreateOrderAndPay',
    prepare: async (page) => {
      await page.goto(new URL('/account/jackpot', page.url()).href);
      await press(page, 'app-jackpot', 'jackpot.credit');
    },
    pay: (page) => press(page, 'app-jackpot-credit', 'jackpot.credit'),
    count: ({ topUps }) => topUps.length,
  },
  transfer: {
    operation: 'TransferWalletAmount',
    prepare: async (page) => {
      await page.goto(new URL('/account/jackpot', page.url()).href);
      await press(page, 'app-jackpot', 'jackpot.transfer');
      await page.locator('app-jackpot-transfer').getByRole('textbox').fill('subscribed@example.org');
      await press(page, 'app-jackpot-transfer', 'tickets.transfer.title');
      await page.getByText(text('jackpot.howManyTransfer')).waitFor();
      await page.locator('app-jackpot-transfer').getByRole('textbox').fill('1');
    },
    pay: (page) => press(page, 'app-jackpot-transfer', 'jackpot.transfer'),
    count: ({ transfers }) => transfers.length,
  },
} satisfies Record<string, Wish>;

/** Makes the next request of this name fail in some way. */
type Fault = (page: Page, backend: Backend, name: string) => Promise<void>;
const meets =
  (next: Partial<Next>): Fault =>
  (_, backend, name) =>
    backend.next({ name, ...next });

const FAULTS = {
  'a shop that takes its time': meets({ workMs: 7000 }),
  'an answer that comes late': meets({ delayMs: 6000 }),
  'an answer that gets lost': (page, _, name) => loseAnswer(page, name),
  'a line that breaks': meets({ isCut: true, workMs: 1000 }),
  'a line that breaks on a slow shop': meets({ isCut: true, workMs: 12_000 }),
  'a gateway that gives up on a slow shop': meets({ error: 'Timeout', delayMs: 6000, isCut: true, workMs: 8000 }),
  'a shop that is down': meets({ status: 503 }),
} satisfies Record<string, Fault>;
const HABITS = ['waits', 'closes the sheet', 'starts the app anew'] as const;

export type Payment = [what: keyof typeof WISHES, fault: keyof typeof FAULTS, habit: (typeof HABITS)[number]];

const written = (key: string) =>
  ['payment', 'transfer'].map((kind) => text(`payments.outcome.${key}`, { what: text(`payments.outcome.${kind}`) }));
const TOLD = {
  paid: ['/success', '/post-success', text('jackpot.creditSuccess'), text('jackpot.transferSuccess'), ...written('paid')],
  refused: ['/failed', text('errors.errorPayment'), text('jackpot.creditError'), ...written('refused')],
  absent: written('absent'),
  unknown: written('unknown'),
};

/** Waits until the app shows how the payment ended: by a page, in the sheet or in a toast. */
async function listen(page: Page): Promise<string> {
  const answer = await page.waitForFunction(
    (told) => {
      const seen = `${location.pathname} ${document.body.innerText.replace(/\s+/g, ' ')}`;
      return Object.keys(told).find((key) => told[key].some((text) => seen.includes(text.replace(/\s+/g, ' '))));
    },
    TOLD as Record<string, string[]>,
    { timeout: 60_000, polling: 100 },
  );
  return (await answer.jsonValue()) as string;
}

const keysOf = <T extends object>(all: T) => Object.keys(all) as (keyof T)[];

/** Returns a function that picks at random, in the same order for the same seed. */
function dice(seed: number) {
  let state = seed;
  return <T>(all: readonly T[]): T => {
    state = (Math.imul(state ^ (state >>> 15), 0x2c1b3c6d) + 0x9e3779b9) >>> 0;
    return all[(state >>> 8) % all.length];
  };
}

/** Pays. Returns what the app shows to the passenger, and how many payments the backend has recorded. */
export async function pay(page: Page, backend: Backend, [what, fault, habit]: Payment): Promise<[string, number]> {
  const wish = WISHES[what];
  const count = async () => wish.count(await backend.books('complete'));
  const [before, sent] = [await count(), (await backend.log(wish.operation)).length];
  await wish.prepare(page);
  await FAULTS[fault](page, backend, wish.operation);
  await wish.pay(page);
  await expect.poll(async () => (await backend.log(wish.operation)).length).toBeGreaterThan(sent);
  if (habit === 'starts the app anew') await page.goto(new URL('/home', page.url()).href);
  let isTold = false;
  const told = listen(page).finally(() => (isTold = true));
  const close = page.getByRole('button', { name: text('aria.modal.close') }).last();
  while (habit === 'closes the sheet' && !isTold && (await close.isVisible()))
    await close.click({ timeout: 500 }).catch(() => undefined);
  const outcome = await told;
  // The app leads back to the page of the ticket, even if the passenger has left it.
  if (page.url().endsWith('/success')) await page.getByText(text('purchase.confirmed.built')).waitFor();
  return [outcome, (await count()) - before];
}

/** Waits until there is a ticket for each paid ride. */
async function haveTickets(backend: Backend, former: string[]): Promise<void> {
  await expect(async () => {
    const { tickets, taken } = await backend.books('complete');
    const made = [...former, ...tickets.map(({ order }) => order)];
    expect(taken.filter(({ order, amount }) => isRide(amount) && !made.includes(order))).toEqual([]);
  }).toPass({ timeout: 10_000 });
}

/**
 * Makes random payments with random faults. Each time, compares the payments that the backend has recorded with what the app
 * shows.
 */
export async function walk(page: Page, backend: Backend, seed: number, steps: number): Promise<void> {
  const roll = dice(seed);
  const former = (await backend.books('complete')).taken.map(({ order }) => order);
  for (let step = 0; step < steps; step++) {
    const payment: Payment = [roll(keysOf(WISHES)), roll(keysOf(FAULTS)), roll(HABITS)];
    await test.step(payment.join(', '), async () => {
      const [told, taken] = await pay(page, backend, payment);
      expect(taken, told).toBe(told === 'paid' ? 1 : 0);
    });
    await haveTickets(backend, former);
  }
}
