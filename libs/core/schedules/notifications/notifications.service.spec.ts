/*
 * Tests NotificationsService with mocked fetch services, a mocked sheet and a fake HTTP backend,
 * but with the app's own local storage. Calling start builds a new service over the same storage,
 * which shows what survives a restart of the app. Before each test the passenger is signed out,
 * the network's messages are set up and the storage is cleared. The mocks and the user signal
 * belong to the whole file, so a test sets the answers and the passenger it needs before the call
 * it checks.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { NotificationsFetchService } from '@core/api/notifications/notifications-fetch.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import { NotificationStatus } from '@core/foundation/patterns/constants';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { notificationsLink } from './centre/notifications-link';
import type { NewsFeed } from './news-feed';
import { NotificationsService } from './notifications.service';

/**
 * Replaces the fetch service: getAllOfNetwork answers for a visitor, getAll for the inbox of a
 * signed-in passenger.
 */
const gateway = { getAll: vi.fn(), getAllOfNetwork: vi.fn(), updateReadState: vi.fn(), getTraficSubscriptionInfo: vi.fn() };
const getLines = vi.fn();
const openSheet = vi.fn();
const user = signal<UserState | null>(null);
/**
 * This network id differs on purpose from the one given to provideNetwork, so the tests can tell
 * which source a request uses. The address of the news feed contains this one, the message queries
 * the other.
 */
const environment = { networkID: 'ydv2-ostrel', production: false };

const hours = (from: number) => new Date(Date.now() + from * 3_600_000).toISOString();
/**
 * Both times are hours from now, negative for the past. A null `from` gives a message without a
 * start, and leaving out `until` gives one without an end.
 */
const message = (id: string, from: number | null, until?: number) => ({
  id,
  displayStart: from === null ? null : hours(from),
  displayEnd: until === undefined ? null : hours(until),
});
const pagination = { totalCount: 60, hasNextPage: true };

/** Restarts the service; only the phone's storage stays. */
async function start(): Promise<NotificationsService> {
  // Discards the former injector. Without this, TestBed would hand out the same service again,
  // with whatever it holds in memory.
  TestBed.resetTestingModule();
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      provideHttpClient(),
      provideHttpClientTesting(),
      { provide: NotificationsFetchService, useValue: gateway },
      { provide: ModalService, useValue: { open: openSheet } },
      { provide: LinesFetchService, useValue: { getAllCached: getLines, getAll: getLines } },
      { provide: StopsFetchService, useValue: {} },
      provideNetwork(aNetwork({ id: 'ydv2-aubrane' })),
      provideUser(user),
      { provide: EnvService, useValue: { getEnv: () => environment } },
      { provide: SETTINGS, useValue: { newsFeed: { production: 'https://news.test', test: 'https://try.test' } } },
    ],
  });
  // The storage is made ready before the service is created, under the same name that is cleared
  // before each test.
  await TestBed.inject(LocalDbService).initializeDbLocal('default');
  return TestBed.inject(NotificationsService);
}

beforeEach(async () => {
  user.set(null);
  // Two of the five are to be displayed now. 'soon' starts in an hour, 'undated' has no start and
  // 'over' ended an hour ago, which leaves 'now' and 'last'.
  const notification = [
    message('soon', 1),
    message('undated', null),
    message('now', -1),
    message('over', -2, -1),
    message('last', -2, 1),
  ];
  gateway.getAllOfNetwork.mockResolvedValue({ data: { network: { notifications: { notification, pagination } } } });
  // Needed for its setup rather than its result: the clearing below takes the storage service from
  // the injector configured here.
  await start();
  await TestBed.inject(LocalDbService).clear('default');
});

it('shows a visitor the present messages, and remembers the read ones after a restart', async () => {
  // Builds a new service for each reading, so a read mark can't come from the memory of the former
  // one.
  const read = async () =>
    (await (await start()).getNotifications(25, 0)).notification.map((item) => [item.notification.id, item.read]);
  expect(await read()).toEqual([
    ['now', false],
    ['last', false],
  ]);
  const service = await start();
  await service.readNotification('now', false);
  // The end given here lies 0.1 hours, or six minutes, in the past. The message is therefore
  // expected to be unread again below, although it was just marked.
  await service.readNotification('last', false, hours(-0.1));
  expect(await read()).toEqual([
    ['now', true],
    ['last', false],
  ]);
  expect(gateway.getAllOfNetwork).toHaveBeenLastCalledWith(
    expect.objectContaining({ networkId: 'ydv2-aubrane', limit: 25, search: { draft: false } }),
  );
});

it('loads the passenger’s own inbox, and rejects without a sign-in', async () => {
  // Calls getMyNotifications directly, because getNotifications would give a visitor the messages
  // of the network instead.
  await expect((await start()).getMyNotifications(25, 0)).rejects.toThrow('Error fetching my notification: not connected');
  user.set(aUser());
  const notificationsInbox = [{ notification: message('now', -1), read: true }];
  gateway.getAll.mockResolvedValue({ data: { me: { notifications: { notificationsInbox, pagination } } } });
  expect(await (await start()).getNotifications(25, 0, { lines: ['C3'] })).toEqual({
    notification: notificationsInbox,
    pagination,
  });
  // The caller's lines are sent along with the network id and the exclusion of drafts.
  expect(gateway.getAll.mock.lastCall?.[0].search).toEqual({ lines: ['C3'], networkId: 'ydv2-aubrane', draft: false });
});

it('finds followed lines by their exact name, and keeps the subscription of a line that no longer exists', async () => {
  const infoTrafficSubscriptions = ['Ligne 1', 'Ligne 99'].map((value) => ({ id: `followed ${value}`, value }));
  gateway.getTraficSubscriptionInfo.mockResolvedValue({
    data: { me: { infoTrafficSubscriptions: { infoTrafficSubscriptions } } },
  });
  // Finds lines by a part of their name, so a search for 'Ligne 1' gives 'Ligne 10' first. Taking
  // the first hit would yield the wrong line. 'Ligne 99' finds nothing.
  getLines.mockImplementation(async ({ search }: { search: string }) => {
    const lines = [{ name: 'Ligne 10' }, { name: 'Ligne 1' }].filter(({ name }) => name.includes(search));
    return { data: { network: { navitia: { lines: { lines } } } } };
  });
  expect(await (await start()).getFollowedLines()).toEqual([
    { name: 'Ligne 1', bookmarkId: 'followed Ligne 1' },
    { bookmarkId: 'followed Ligne 99' },
  ]);
});

it.each([
  [true, 'https://news.test/network/ydv2-ostrel'],
  [false, 'https://try.test/network/ydv2-ostrel'],
])('loads the news feed of the edition’s network (production: %s), or nothing after a failure', async (production, address) => {
  environment.production = production;
  // Keeps the expected failure out of the test output and records it for the last check.
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const service = await start();
  const http = TestBed.inject(HttpTestingController);
  // Not awaited yet, since the promise can't settle before the request is answered by flush below.
  // The request must already have been sent when expectOne looks for it.
  const feed = service.getXmlNotifications();
  http.expectOne(address).flush('<rss><channel><item><title>Ligne C3</title></item></channel></rss>');
  expect((await feed)?.RSS?.CHANNEL?.[0].ITEM).toEqual([{ TITLE: ['Ligne C3'] }]);
  const failed = service.getXmlNotifications();
  http.expectOne(address).flush('', { status: 503, statusText: 'Down' });
  expect(await failed).toBeUndefined();
  expect(log.mock.lastCall?.[0]).toBe('Error occurred while fetching or parsing XML:');
});

it('counts the items that the news feed has got since it was last opened, also after a restart', async () => {
  const item = (title: string, text: string) => ({ TITLE: [title], DESCRIPTION: [text] });
  const feed = (...items: object[]) => ({ RSS: { CHANNEL: [{ ITEM: items }] } }) as NewsFeed;
  // Each count runs on a new service, so the items already read must come from the storage. The
  // spy replaces the download with the given feed.
  const count = async (standing: NewsFeed | undefined) => {
    const service = await start();
    vi.spyOn(service, 'getXmlNotifications').mockResolvedValue(standing);
    return service.countNews();
  };
  const former = feed(item('Ligne C3', 'Retards'), item('Ligne 1', 'Travaux'));
  expect(await count(former)).toBe(2);
  await (await start()).readFeed(former);
  expect(await count(former)).toBe(0);
  // 'Retards' was read before. The second item repeats a known title with another text, so it
  // counts as new. That 'Ligne 1' has gone from the feed doesn't change the number.
  expect(await count(feed(item('Ligne C3', 'Retards'), item('Ligne C3', 'Déviation')))).toBe(1);
  // Without a feed the count is undefined, not 0, which would mean that there is nothing new.
  expect(await count(undefined)).toBeUndefined();
});

it('opens the notification centre in editions with push messages, and the news feed in others', async () => {
  const service = await start();
  const open = vi.spyOn(TestBed.inject(PagesService), 'open').mockResolvedValue(true);
  const given = { searchParams: { lines: ['C3'] } };
  // Goes through every status there is: one must lead to the page with the given state, and two
  // must open the sheet.
  for (const status of Object.values(NotificationStatus)) {
    TestBed.inject(ConfigService).set({ 'global.notification.status': status });
    await service.navigateToNotifications(given);
  }
  expect(open.mock.calls).toEqual([[notificationsLink, given]]);
  expect(openSheet).toHaveBeenCalledTimes(2);
});
