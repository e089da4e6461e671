/*
 * Checks the card through its rendered text and its button, with the services around it replaced
 * by small fakes. The show function builds the card, and four shared mocks record or answer what
 * it asks for. The fake loader writes into the same list signal that the card reads, so a test
 * steers the card by the answer of getTickets, which it sets before calling show.
 */
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { MyTicketsService } from '@core/tickets/offline/my-tickets.service';
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { provideTranslateService } from '@ngx-translate/core';
import { BehaviorSubject } from 'rxjs';
import { YondraCardingSwiperShopComponent } from './yondra-carding-swiper-shop.component';

/**
 * Negative numbers give the past: inMinutes(-60) is an hour ago.
 */
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
/**
 * By default a ticket in use: begun an hour ago, without an end, validated five minutes ago and
 * valid for 30 more. Properties in own replace whole values, so a nested object isn't merged.
 */
const aTicket = (own: Partial<StoredTicket> = {}) =>
  ({
    ...{ id: 'a', enabled: true, ready: true, dateFrom: inMinutes(-60), dateUntil: null, transfers: [], passengers: [] },
    lastValidValidation: { createdAt: inMinutes(-5), validUntil: inMinutes(30), state: 'VALID' },
    ...own,
  }) as unknown as StoredTicket;

const [getTickets, ask, open, enabled] = Array.from({ length: 4 }, () => vi.fn());
beforeEach(() => void vi.resetAllMocks());

async function show({
  owner = 'idris' as string | undefined,
  kept = undefined as StoredTicket[] | undefined,
  isOnline = true,
  hasSlides = false,
} = {}) {
  // Undefined means that the tickets aren't known yet, which differs from an empty list.
  const list = signal(kept);
  // If getTickets rejects, the list keeps its earlier value.
  const load = async () => {
    list.set((await getTickets()) as StoredTicket[]);
    return list();
  };
  const state = new BehaviorSubject({ networkAvailable: isOnline });
  // getConfig is true only for 'tickets-display-unique' and only with hasSlides. The card negates
  // it, so the single card is the default here.
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      provideTexts(),
      ...aPassenger(owner).providers,
      { provide: TicketingService, useValue: { getTickets: load } },
      { provide: MyTicketsService, useValue: { list } },
      { provide: InternetService, useValue: { current: () => state.value, getState: () => state } },
      { provide: ModalService, useValue: { ask } },
      { provide: ConfigService, useValue: { getConfig: (key: string) => key === 'tickets-display-unique' && hasSlides } },
      { provide: PagesService, useValue: { open } },
      { provide: ToasterService, useValue: { enabled } },
    ],
  });
  const service = signal({ id: 'ostrel:plume', enabled: true, category: 'PUBLIC_TRANSPORT' });
  // The data input is true, so the page counts as in view.
  const fixture = TestBed.createComponent(YondraCardingSwiperShopComponent, {
    bindings: [inputBinding('service', service), inputBinding('data', () => true)],
  });
  const host = fixture.nativeElement as HTMLElement;
  const tap = () => host.querySelector('button')?.click();
  const text = () => [...host.querySelectorAll('.words > *')].map((line) => line.textContent?.trim()).join(' ');
  return { text, tap, fixture };
}

/**
 * The endings match TEXTS in the single card: 'managed' for one ticket, 'shop' for none.
 */
const SHOW = '1 quenvo.core.other.ticketInProcess specific.yondra.cardingSwiperShop.managed';
const BUY = 'quenvo.core.yondra.name specific.yondra.cardingSwiperShop.shop';

it('shows the stored ticket before the backend answers, and opens it with one tap', async () => {
  // Never settles, so the text can come only from the kept ticket.
  getTickets.mockReturnValue(new Promise(() => undefined));
  const ticket = aTicket();
  const { text, tap, fixture } = await show({ kept: [ticket], isOnline: false });
  fixture.detectChanges();
  expect(text()).toBe(SHOW);
  tap();
  expect(ask).toHaveBeenCalledWith(expect.anything(), { tickets: [ticket], clickFromHome: true });
});

// Each row holds a name, options for show, the answer of getTickets and the expected text. Two
// tickets select the last entry of TEXTS, whose index is capped at 2. After a failed load the list
// stays undefined, which brings up the single card even with hasSlides.
it.each([
  ['offers a visitor to buy tickets', { owner: '' }, async () => [], BUY],
  [
    'opens the wallet if several tickets are in use',
    {},
    async () => [aTicket(), aTicket({ id: 'b' })],
    '2 quenvo.core.other.ticketsInProcess specific.yondra.cardingSwiperShop.wallet',
  ],
  [
    'shows a failure in place of the tickets if they can’t be loaded',
    { hasSlides: true },
    () => Promise.reject(new Error('lost')),
    'quenvo.core.home.swiperShop.tickets other.notLoaded',
  ],
  [
    'shows a failure instead of "buy tickets" if they can’t be loaded',
    {},
    () => Promise.reject(new Error('lost')),
    'quenvo.core.home.swiperShop.tickets other.notLoaded',
  ],
])('%s', async (_, passenger, answer, expected) => {
  vi.spyOn(console, 'error').mockReturnValue();
  getTickets.mockImplementation(answer);
  const { text, fixture } = await show({ ...passenger, owner: 'owner' in passenger ? undefined : 'idris' });
  // Tries again until the answer has been loaded and rendered.
  await vi.waitFor(async () => {
    await fixture.whenStable();
    expect(text()).toBe(expected);
  });
});

it('shows a message at a tap on a ticket that has expired, and loads the tickets again', async () => {
  // Ends in one minute, so it still counts as in use when the card first renders.
  getTickets.mockResolvedValue([aTicket({ dateUntil: inMinutes(1) })]);
  const { text, tap, fixture } = await show();
  await vi.waitFor(async () => {
    await fixture.whenStable();
    expect(text()).toBe(SHOW);
  });
  // Moves the clock two minutes on, past the end of the ticket. Only Date is faked, so the timers
  // that waitFor relies on keep running. The tap checks the time synchronously, which is why the
  // real clock can return right after it.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 120_000 });
  tap();
  vi.useRealTimers();
  expect(enabled).toHaveBeenCalledWith({ content: 'tickets.ticketsExpired' });
  // The second call comes from the expired output, which makes the card refresh its tickets.
  await vi.waitFor(() => expect(getTickets).toHaveBeenCalledTimes(2));
  expect(ask).not.toHaveBeenCalled();
});
