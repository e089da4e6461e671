/*
 * Plays a success page against an imitated shop and counts the tickets made. Each case scripts the
 * fates of its requests, opens the page and moves a fake clock on, while the page repeats its call
 * after each failure. The shop's record keeps repeated tickets, so a request too many shows up as
 * a duplicate.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { MyTicketsService } from '@core/tickets/offline/my-tickets.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { aLine } from './order.fixture';
import { ShopsService } from './shops.service';
import { TicketMakingService } from './ticket-making.service';

/**
 * Carries the name of Apollo Client's error for an answer with errors, whereas `lost` is what
 * fetch throws when no answer arrives.
 */
const refusal = Object.assign(new Error('The order is not paid'), { name: 'CombinedGraphQLErrors' });
const lost = new TypeError('Failed to fetch');

/** What becomes of a request: after how many milliseconds its ticket is made, and how it ends at that time. */
type Fate = [madeAfter: number | null, error?: Error];

/** Creates a shop that makes a ticket at each request, and lists it one and a half seconds later. */
async function setUp(fates: Record<string, Fate[]>) {
  const made: { line: string; at: number }[] = [];
  const list = signal<{ ticketOrderLine: { id: string } }[]>([]);
  const load = async () => {
    // A ticket made at 10,000 ms is listed from 11,500 ms on, so a list loaded in between lacks
    // it.
    const listed = made.filter(({ at }) => at + 1500 <= Date.now());
    list.set(listed.map(({ line }) => ({ ticketOrderLine: { id: line } })));
  };
  let page = 0;
  const convertProductToItem = async ({ input }: { input: { orderLine: string } }) => {
    const sender = page;
    // Fates are used up in order, and later requests succeed at once: after two refusals, the
    // third makes the ticket.
    const [after, error] = fates[input.orderLine]?.shift() ?? [0];
    if (after) await new Promise((resolve) => setTimeout(resolve, after));
    // Recorded before the error is thrown, so `[0, lost]` leaves a ticket although the caller sees
    // a failure. Null leaves none.
    if (after !== null) made.push({ line: input.orderLine, at: Date.now() });
    // A page that was replaced gets no answer, but its ticket has been made all the same.
    if (sender !== page) return new Promise(() => undefined);
    if (error) throw error;
    return {};
  };
  TestBed.configureTestingModule({
    providers: [
      ...aPassenger('ana').providers,
      { provide: OrdersFetchService, useValue: { convertProductToItem } },
      { provide: ShopsService, useValue: { getShopId: () => 'ostrel' } },
      { provide: MyTicketsService, useValue: { list } },
      { provide: TicketingService, useValue: { askForTickets: load } },
    ],
  });
  await TestBed.inject(LocalDbService).initializeDbLocal('default');
  await TestBed.inject(LocalDbService).clear('default');
  /**
   * Imitates the success page, which asks for the tickets each second until all are made. Resolves to whether that took less than
   * 9 seconds, or to undefined if the page was opened again meanwhile.
   */
  const openPage = async (order = 'order') => {
    const [own, openedAt] = [++page, Date.now()];
    // A new instance for each opening, so what the last one held in its own fields is gone, as
    // after a reload.
    const service = TestBed.runInInjectionContext(() => new TicketMakingService());
    while (own === page) {
      try {
        await service.make(order, async () => ['hour', 'night'].map((id) => aLine({ id })));
        return Date.now() < openedAt + 9000;
      } catch {
        await new Promise((resolve) => setTimeout(resolve, 1000));
      }
    }
    return undefined;
  };
  return { openPage, countTickets: () => made.map(({ line }) => line).toSorted(), forgetTickets: () => made.splice(0) };
}

const pass = async (seconds: number) => {
  // Short steps let dynamic imports, which the fake clock doesn't drive, settle between timers. 20
  // seconds take 100 steps.
  for (let step = 0; step < seconds * 5; step++) {
    await vi.dynamicImportSettled();
    await vi.advanceTimersByTimeAsync(200);
  }
};

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] }));
afterEach(() => vi.useRealTimers());

it.each<[string, Record<string, Fate[]>, isSoon: boolean]>([
  ['everything is answered', {}, true],
  [
    'the shop learns of the payment two seconds later',
    {
      'line-hour': [
        [null, refusal],
        [null, refusal],
      ],
    },
    true,
  ],
  ['the shop answers with errors although it has made the ticket', { 'line-hour': [[0, refusal]] }, true],
  ['an answer gets lost', { 'line-hour': [[0, lost]] }, true],
  ['a request gets lost', { 'line-hour': [[null, lost]] }, false],
])(
  'makes one ticket for each paid line when %s, and no more when the page is opened after their use',
  async (_, fates, isSoon) => {
    const { openPage, countTickets, forgetTickets } = await setUp(fates);
    const page = openPage();
    await pass(20);
    expect([await page, countTickets()]).toEqual([isSoon, ['line-hour', 'line-night']]);
    forgetTickets();
    // The clock stands still here, so this resolves only if the service finishes without waiting
    // for a timer.
    await openPage();
    expect(countTickets()).toEqual([]);
  },
);

it('makes one ticket when the page is opened again while the shop is making it', async () => {
  // The page is opened again after 3 of the 12 seconds. A second request for this line would
  // succeed at once and be counted twice.
  const { openPage, countTickets } = await setUp({ 'line-hour': [[12_000]] });
  void openPage();
  await pass(3);
  const page = openPage();
  await pass(30);
  await page;
  expect(countTickets()).toEqual(['line-hour', 'line-night']);
});

it('makes the tickets of an order even if another shop’s order has lines with the same ids', async () => {
  const { openPage, countTickets, forgetTickets } = await setUp({});
  await openPage();
  forgetTickets();
  // The line ids repeat those of the first order, so tickets remembered by line alone would leave
  // this order without any.
  await openPage('other');
  expect(countTickets()).toEqual(['line-hour', 'line-night']);
});
