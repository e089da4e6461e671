/*
 * Checks how tickets are loaded, validated, stored for later and described, by running
 * TicketingService on a real local database. `start` puts stubs in place of the backend,
 * connection, network, passenger and position, and hands them out so that a test can change them
 * between two calls. The tests read results from the service's answers, the stored queue and the
 * requests that reached the backend stub. Those about lost answers go through `useBook`, where the
 * stub counts trips by itself, so that a request's cost can differ from what the phone was told.
 * They run on a fake clock, which `settle` moves forward while the service waits.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TicketsFetchService } from '@core/api/tickets/tickets-fetch.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import type { UserState } from '@core/foundation/passenger/user-state';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { PaymentsFetchService } from '@core/api/payments/payments-fetch.service';
import { MyTicketsService } from '@core/tickets/offline/my-tickets.service';
import type { ValidationRequest } from '@core/tickets/offline/ticketing-local.service';
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { getTicketInformation } from '@core/tickets/rules/ticket-state';
import { BehaviorSubject, TimeoutError } from 'rxjs';
import { TicketingService } from './ticketing.service';

/**
 * An unused ticket that has already begun. It has only the fields these tests need, hence the
 * cast.
 */
const ticket = {
  ...{ id: 'hour', enabled: true, ready: true, dateFrom: '2026-01-01T00:00:00Z', validations: { validations: [] } },
  ...{ lastValidValidation: null, passengers: [], profiles: [] },
} as unknown as StoredTicket;
/**
 * `hasNextPage` is false, so one call of `getAll` makes up a whole load.
 */
const page = (tickets = [ticket]) => ({ data: { me: { tickets: { tickets, pagination: { hasNextPage: false, limit: 20 } } } } });
/**
 * Stands for an answer that came but holds errors. The service reports it as doubt 'refused', and
 * the trip may have been counted nevertheless.
 */
const refusal = Object.assign(new Error('No such ticket'), { name: 'CombinedGraphQLErrors' });
/**
 * `fetch` rejects with a TypeError when the connection fails. It doesn't tell whether the request
 * had arrived, so the service looks at the tickets before it repeats anything.
 */
const lost = new TypeError('Failed to fetch');

/**
 * Builds the service with fresh stubs. `isAllowedOffline` answers every configuration key and is
 * read when the service is created, so it can't be changed afterwards. It also sets the patience:
 * 2500 ms if true, 7000 ms if false.
 */
async function start(isAllowedOffline = true) {
  const passenger = signal<UserState | null>(aUser({ id: 'a' }));
  const connection = signal({ networkAvailable: true });
  const network = signal(aNetwork({ id: 'ostrel' }));
  const api = {
    getAll: vi.fn(async () => page()),
    validate: vi.fn(async (_request: ValidationRequest, _limitMs?: number) => ({ data: { validateTicket: true } })),
  };
  const toasts = vi.fn();
  // Null means that no position is known yet. A request created then has no coordinates.
  const currentPosition = new BehaviorSubject<{ coords: { latitude: number; longitude: number } } | null>(null);
  TestBed.configureTestingModule({
    providers: [
      provideUser(passenger),
      { provide: TicketsFetchService, useValue: api },
      { provide: PaymentsFetchService, useValue: {} },
      { provide: InternetService, useValue: { current: connection } },
      provideNetwork(network),
      { provide: GeolocationService, useValue: { currentPosition } },
      { provide: ToasterService, useValue: { enabled: toasts } },
      {
        provide: I18nService,
        useValue: { instant: (key: string) => (key === 'other.hourFormat' ? 'HH:mm' : key.split('.').at(-1)) },
      },
      { provide: EnvService, useValue: {} },
      { provide: ConfigService, useValue: { getConfig: () => isAllowedOffline } },
    ],
  });
  // The database has to be open and empty before the service is used. Otherwise a stored queue or
  // sent trip of one test could change the next.
  await TestBed.inject(LocalDbService).initializeDbLocal('default');
  await TestBed.inject(LocalDbService).clear('default');
  const service = TestBed.inject(TicketingService);
  // Loads the tickets first. With a connection each call therefore asks the backend stub and may
  // replace what the phone knew.
  const getState = async () => getTicketInformation((await service.getTickets())[0]).state;
  const getQueue = () => TestBed.inject(AccountRecordsService).read('TICKET_QUEUE_VALIDATIONS');
  /** Begins to load the tickets. The request ends only when `answer` is called. */
  const beginLoad = async () => {
    let answer!: (value: ReturnType<typeof page>) => void;
    let load!: Promise<StoredTicket[]>;
    // Waits until the request has really been sent. The service reads its sent trips before it
    // calls `getAll`, so a test that went on at once could act before the request instead of
    // during it.
    await new Promise<void>((begin) => {
      api.getAll.mockImplementationOnce(() => {
        begin();
        return new Promise((resolve) => (answer = resolve));
      });
      load = service.getTickets();
    });
    // The promise is wrapped in an object because an async function that returned `load` itself
    // would wait for it, and `load` can't end before `answer` is called.
    return { load, answer };
  };
  return { service, api, connection, network, passenger, toasts, currentPosition, getState, getQueue, beginLoad };
}

it('shows a validated ticket as in use until the tickets are loaded again', async () => {
  const { service, connection, getState, beginLoad } = await start();
  await service.getTickets();
  const early = await beginLoad();
  expect(await service.validateItem(ticket)).toEqual({ isValid: true, online: true });
  // The answer belongs to a request from before the validation, so its unused ticket must not undo
  // the mark that the validation has set.
  early.answer(page());
  expect(getTicketInformation((await early.load)[0]).state).toBe('under-validation');
  connection.set({ networkAvailable: false });
  expect(await getState()).toBe('under-validation');
  // The next load begins after the validation, so the backend's list wins again. The stub still
  // lists the ticket as unused.
  connection.set({ networkAvailable: true });
  expect(await getState()).toBe('uncomposted');
});

it('rejects an answer without a list of tickets, unless their number is 0', async () => {
  const { service, api } = await start();
  // `tickets` is null in both cases and only the count differs. With 2, accepting the answer as an
  // empty list would wipe the tickets on the phone; with 0, the list really is empty.
  const answer = (totalCount: number) =>
    ({ data: { me: { tickets: { tickets: null, pagination: { totalCount } } } } }) as unknown as ReturnType<typeof page>;
  api.getAll.mockResolvedValueOnce(answer(2));
  await expect(service.getTickets()).rejects.toThrow('holds no tickets');
  api.getAll.mockResolvedValueOnce(answer(0));
  expect(await service.getTickets()).toEqual([]);
});

it('keeps the tickets of the latest request, whichever is answered last', async () => {
  const { service, api, beginLoad } = await start();
  const old = await beginLoad();
  api.getAll.mockResolvedValueOnce(page([{ ...ticket, id: 'new' }]));
  await service.getTickets();
  old.answer(page());
  // The older load resolves to the newer list too, so its caller doesn't show outdated tickets.
  expect((await old.load).map(({ id }) => id)).toEqual(['new']);
});

it('ignores the tickets of a request that was sent before two changes of network', async () => {
  const { service, network, beginLoad } = await start();
  const old = await beginLoad();
  network.set(aNetwork({ id: 'aubrane' }));
  await service.getTickets();
  // The network is 'ostrel' both when the old request is sent and when it is answered. Comparing
  // the two ids would let the answer through, so the change in between has to count.
  network.set(aNetwork({ id: 'ostrel' }));
  old.answer(page());
  await old.load;
  expect(TestBed.inject(MyTicketsService).list()).toBeUndefined();
});

it('sends offline validations once and unchanged when the same passenger is online again', async () => {
  const { service, api, connection, passenger, toasts, currentPosition, getState, getQueue } = await start();
  await service.getTickets();
  connection.set({ networkAvailable: false });
  expect(await service.validateItem(ticket)).toEqual({ isValid: true, online: false });
  // The position becomes known between the two validations. Only the second request may hold it,
  // because a stored request keeps the circumstances of its own trip.
  currentPosition.next({ coords: { latitude: 48.1, longitude: -1.6 } });
  await service.validateItem({ ...ticket, id: 'day' }, 'BUS-7');
  const trips = await getQueue();
  expect(trips).toMatchObject([
    { ticketId: 'hour', input: { passengers: 1, network: 'ostrel' } },
    { ticketId: 'day', input: { coordinates: [48.1, -1.6], qrCodeId: 'BUS-7' } },
  ]);
  expect(trips[0]).not.toHaveProperty('input.coordinates');

  connection.set({ networkAvailable: true });
  expect(await getState()).toBe('under-validation'); // the backend doesn't know of the validation yet

  // The queue belongs to passenger 'a'. While 'b' is signed in, nothing of it may be sent.
  passenger.set(aUser({ id: 'b' }));
  await service.cleanTicketsQueue();
  expect(api.validate).not.toHaveBeenCalled();
  passenger.set(aUser({ id: 'a' }));

  // The first stored trip meets a broken connection, the second a refusal.
  api.validate.mockRejectedValueOnce(lost).mockRejectedValueOnce(refusal);
  // Both calls share one run. Two separate runs could send each trip twice; here the backend gets
  // two requests in all, equal to the stored ones.
  await Promise.all([service.cleanTicketsQueue(), service.cleanTicketsQueue()]);
  expect(api.validate.mock.calls.map(([trip]) => trip)).toEqual(trips);
  expect(toasts).toHaveBeenCalledTimes(2);
  // The trip with the broken connection stays for another try, whereas the refused one is dropped.
  expect(await getQueue()).toEqual([trips[0]]);

  await service.cleanTicketsQueue();
  expect([await getQueue(), await getState()]).toEqual([[], 'uncomposted']);
});

describe('when the answer to a validation gets lost', () => {
  // Only `setTimeout` and `Date` are faked. Other ways of scheduling stay real, so work that
  // relies on them goes on without the fake clock.
  beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] }));
  afterEach(() => vi.useRealTimers());
  // Moves the clock in steps of 100 ms until the result is there, which lets pauses and time
  // limits pass. Use it only with promises that resolve: a rejection never calls `ended`, and the
  // loop would not stop.
  const settle = async (result: Promise<unknown>) => {
    const ended = vi.fn();
    void result.then(ended);
    while (!ended.mock.calls.length) await vi.advanceTimersByTimeAsync(100);
    return result;
  };
  /**
   * What becomes of each request: whether it costs a trip, at once or after some milliseconds, and how it ends. Without an error,
   * the backend answers.
   */
  type Fate = [trip: number | null, error?: Error];
  const silence = () => new TimeoutError();
  /** Lets each request cost a trip of a book that had two. The requests named by `fates` go wrong. */
  async function useBook(fates: Fate[], isAllowedOffline = false) {
    const { api, ...started } = await start(isAllowedOffline);
    // Plays the backend's own count. A rise above 2 is how the service recognises that a trip was
    // counted.
    let nbValidations = 2;
    // Each call makes a new snapshot, so a book taken earlier keeps its old number, like a screen
    // that hasn't been refreshed.
    const getBook = () =>
      ({ ...ticket, nbValidations, lastValidValidation: { state: 'VALID', validUntil: '2126-01-02T08:00:00Z' } }) as StoredTicket;
    api.getAll.mockImplementation(async () => page([getBook()]));
    api.validate.mockImplementation(async (_, limitMs) => {
      // Takes one fate per request. When none is left, a request costs a trip at once and
      // succeeds.
      const [after, error] = fates.shift() ?? [0];
      // The timer runs on after the request has failed, so a trip can be counted when the phone
      // has already given up. Null fails both conditions, so such a request costs nothing.
      if (after) setTimeout(() => nbValidations++, after);
      else if (after === 0) nbValidations++;
      // Uses up the limit that the service has passed before failing, as a request without an
      // answer would.
      if (error instanceof TimeoutError) await new Promise((resolve) => setTimeout(resolve, limitMs));
      if (error) throw error;
      return { data: { validateTicket: true } };
    });
    const swipe = async (book = getBook()) => settle(started.service.validateItem(book));
    return { ...started, api, getBook, swipe, countTrips: () => nbValidations - 2 };
  }
  const told = { valid: { isValid: true, online: true }, lost: { isValid: false, online: false, doubt: 'lost' } };

  // Each outcome is the result of one swipe, and `sent` counts the requests of all swipes
  // together. Example: a trip counted after 8000 ms has no answer when the patience of 7000 ms
  // ends, so the first swipe is 'lost'. The second swipe waits, sees the number rise from 2 to 3
  // and reports success without a second request.
  it.each<[string, Fate[], outcomes: object[], sent: number]>([
    ['the connection breaks before the request arrives', [[null, lost]], [told.valid], 2],
    ['the connection breaks after the trip was counted', [[0, lost]], [told.valid], 1],
    ['the connection breaks, and the trip is counted a second later', [[1000, lost]], [told.valid], 1],
    ['a counted trip has no answer', [[0, silence()]], [told.lost, told.valid], 1],
    ['a trip without an answer is counted later', [[8000, silence()]], [told.lost, told.valid], 1],
    ['a trip without an answer is never counted', [[null, silence()]], [told.lost, told.valid], 2],
    ['a counted trip is answered with errors', [[0, refusal]], [{ ...told.lost, doubt: 'refused' }, told.valid], 1],
  ])('uses one trip of a book when %s, however often the passenger swipes', async (_, fates, outcomes, sent) => {
    const { api, swipe, countTrips } = await useBook(fates);
    for (const outcome of outcomes) expect(await swipe()).toEqual(outcome);
    expect([countTrips(), api.validate.mock.calls.length]).toEqual([1, sent]);
  });

  it('uses no second trip if the passenger swipes again before seeing that the first one was counted', async () => {
    const { service, getBook, swipe, countTrips } = await useBook([[0, refusal]]);
    const seen = getBook();
    await swipe(seen);
    await settle(service.getTickets());
    // `seen` still says 2 while the loaded book says 3, so the swipe is taken as a repeat and
    // sends nothing. The next swipe starts from 3 and is a new trip.
    expect([await swipe(seen), countTrips()]).toEqual([told.valid, 1]);
    expect([await swipe(), countTrips()]).toEqual([told.valid, 2]);
  });

  it.each([
    ['the tickets can’t be loaded', () => Promise.reject(lost)],
    ['the ticket isn’t listed', async () => page([])],
  ])('doesn’t repeat a validation while %s', async (_, load) => {
    const { api, swipe } = await useBook([[null, lost]]);
    api.getAll.mockImplementation(load);
    // The trip was never counted, but the phone can't find out. Both swipes use up their patience
    // and end in doubt, because a repeat could cost a second trip.
    expect([await swipe(), await swipe()]).toEqual([told.lost, told.lost]);
    expect(api.validate).toHaveBeenCalledTimes(1);
  });

  // Two trips are due in each case. If the first was counted, 2 requests are enough; if it never
  // arrived, its repeat makes 3.
  it.each<[string, Fate, sent: number]>([
    ['was counted', [0, silence()], 2],
    ['was counted after the phone has stored it', [8000, silence()], 2],
    ['never arrived', [null, silence()], 3],
  ])(
    'stores an unanswered trip and the next one with the same book, and sends each once if the first %s',
    async (_, fate, sent) => {
      const { api, service, connection, swipe, countTrips, getQueue } = await useBook([fate], true);
      await settle(service.getTickets());
      expect(await swipe()).toEqual({ isValid: true, online: false });
      connection.set({ networkAvailable: false });
      // Without a connection the second trip joins the queue behind the first, whose outcome is
      // still open.
      await swipe();
      connection.set({ networkAvailable: true });
      await settle(service.cleanTicketsQueue());
      expect([countTrips(), api.validate.mock.calls.length, await settle(getQueue())]).toEqual([2, sent, []]);
    },
  );

  it('repeats an unanswered stored trip only on the network that lists its ticket', async () => {
    const { api, service, network, swipe, countTrips, getQueue } = await useBook([[0, silence()]], true);
    await swipe();
    network.set(aNetwork({ id: 'aubrane' }));
    // An empty list from another network proves nothing about the trip. It must be neither
    // repeated nor removed from the queue.
    api.getAll.mockResolvedValueOnce(page([]));
    await settle(service.cleanTicketsQueue());
    expect([countTrips(), await settle(getQueue())]).toEqual([1, [expect.anything()]]);
    network.set(aNetwork({ id: 'ostrel' }));
    // The ticket is listed again with the higher number, so the trip leaves the queue without
    // being sent a second time.
    await settle(service.cleanTicketsQueue());
    expect([countTrips(), await settle(getQueue())]).toEqual([1, []]);
  });

  it('starts a new trip 15 minutes after the last try', async () => {
    const { service, api } = await start(false);
    api.validate.mockRejectedValue(silence());
    // Moves the clock, tries once and returns the request's `currentDate`, which serves as the
    // mark of the trip: the same date means the same trip.
    const tripAfter = async (minutes: number) => {
      vi.setSystemTime(Date.now() + minutes * 60_000);
      await settle(service.validateItem(ticket));
      return api.validate.mock.lastCall?.[0].currentDate as string;
    };
    const first = await tripAfter(0);
    // The entries are evaluated from left to right. The second try comes 14 minutes after the
    // first and repeats its trip; the third comes 15 minutes after the second and gets a new date.
    expect([await tripAfter(14), (await tripAfter(15)) === first]).toEqual([first, false]);
  });

  it('rejects the search for validated tickets without a connection', async () => {
    const { service, connection } = await start(false);
    connection.set({ networkAvailable: false });
    // An empty list would claim that none of the tickets has come into use, so the search has to
    // fail instead.
    await expect(service.findValidated([ticket])).rejects.toThrow();
  });
});

it('reports a validation as failed if the backend refuses it', async () => {
  const { service, api } = await start();
  api.validate.mockResolvedValueOnce({ data: { validateTicket: false } });
  // A refusal in the answer is a decision: `online` stays true, there is no doubt, and nothing is
  // stored for later although the phone would be allowed to.
  expect(await service.validateItem(ticket)).toEqual({ isValid: false, online: true });
});

// The ticket begins in 10 seconds, so the first trip is dated to that moment, a difference of 0.
// The second ticket has a validation at that very moment, so its trip moves on by 1 ms.
it('starts a trip no earlier than the ticket’s first moment, and no two at the same time', async () => {
  const { service, api } = await start();
  const dateFrom = new Date(Date.now() + 10_000).toISOString();
  const bought = { ...ticket, dateFrom, createdAt: dateFrom };
  await service.validateItem(bought);
  await service.validateItem({ ...bought, lastValidValidation: { createdAt: dateFrom } } as StoredTicket);
  const trips = api.validate.mock.calls.map(([{ currentDate }]) => Date.parse(String(currentDate)) - Date.parse(dateFrom));
  expect(trips).toEqual([0, 1]);
});

// The hour is shown for an end today or within 12 hours. From 23:30 to 00:10 it is another day but
// only 40 minutes; from 00:10 to 23:59 it is almost 24 hours but the same day. An end 24 hours
// ahead meets neither condition and shows the date.
it.each([
  ['2026-03-18T23:30', '2026-03-19T00:10', 'ticketUntilHour 00:10'],
  ['2026-03-18T00:10', '2026-03-18T23:59', 'ticketUntilHour 23:59'],
  ['2026-03-18T10:00', '2026-03-19T10:00', 'ticketUntil 19/03'],
])('writes, at %s, the end of a ticket at %s as "%s"', async (now, dateUntil, text) => {
  const { service } = await start();
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(now) });
  const used = { dateUntil, firstValidation: {} } as StoredTicket;
  // The count has to be 1, since several tickets of one kind get an empty text.
  expect(service.formattedTicketEnd({ ...used, count: 1 })).toBe(text);
  vi.useRealTimers();
});
