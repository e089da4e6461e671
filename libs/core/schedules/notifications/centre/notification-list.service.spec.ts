/*
 * Tests the list service against a mocked NotificationsService and a fixture passenger, whose
 * owner signal is set to sign in or out. The tests prepare the mocked answer before they call
 * open, since that starts the loading, and then wait with settle. Results are read through shown,
 * which uses the filtered items, so tab and period take part in what it returns.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NotificationType } from '@core/api/schema.generated';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import type { NotificationInboxItem } from '@core/schedules/notifications/notification';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';
import { NotificationListService } from './notification-list.service';

const { INFORMATION, ACTIVITY } = NotificationType;
const getNotifications = vi.fn();
const readNotification = vi.fn();

const hours = (from: number) => new Date(Date.now() + from * 3_600_000).toISOString();
/**
 * A start of 0 is the moment of creation. It is no longer ahead when the filter runs, so such a
 * message counts as current.
 */
const item = (id: string, type = INFORMATION, start = 0, read = false) =>
  ({ notification: { id, type, start: hours(start), displayEnd: null }, read }) as NotificationInboxItem;
const page = (hasNextPage: boolean, ...notification: NotificationInboxItem[]) => ({
  notification,
  pagination: { totalCount: 60, hasNextPage },
});

let passenger: ReturnType<typeof aPassenger>;
let list: NotificationListService;
const shown = () => list.messages.items().map(({ id, read }) => (read ? `${id} read` : id));
/**
 * The tick runs the pending effects that start a load. The timer fires after the promise callbacks
 * of the mocked answer, so the rows are there afterwards.
 */
const settle = async () => {
  TestBed.tick();
  await new Promise((done) => setTimeout(done));
};

beforeEach(() => {
  vi.resetAllMocks();
  passenger = aPassenger();
  TestBed.configureTestingModule({
    providers: [
      ...passenger.providers,
      NotificationListService,
      { provide: NotificationsService, useValue: { getNotifications, readNotification, timesRead: signal(0) } },
    ],
  });
  list = TestBed.inject(NotificationListService);
});

it('loads the messages of the requested lines, and shows those of the chosen tab and period', async () => {
  await settle();
  expect(getNotifications).not.toHaveBeenCalled();
  const lines = ['Ligne C3', '*', 'C3'];
  getNotifications.mockResolvedValue(page(false, item('now'), item('later', INFORMATION, 2), item('other', ACTIVITY)));
  list.open(lines);
  await settle();
  expect(getNotifications.mock.calls).toEqual([[25, 0, { lines }]]);
  const unread = () => [INFORMATION, ACTIVITY].map((tab) => list.countUnread(tab));
  expect([shown(), unread()]).toEqual([
    ['now', 'later'],
    [2, 1],
  ]);
  // Of the three messages only 'later' starts after now. The unread counts use the same period
  // filter, so the other tab falls from 1 to 0.
  list.period.set('future');
  expect([shown(), unread()]).toEqual([['later'], [1, 0]]);
  // Checked without settle: the messages of the former lines must be gone before the new answer
  // arrives.
  list.open([]);
  expect([list.period(), shown()]).toEqual(['all', []]);
});

it('marks the unread messages of the tab as read, one after another', async () => {
  getNotifications.mockResolvedValue(
    page(false, item('a'), item('seen', INFORMATION, 0, true), item('b'), item('other', ACTIVITY)),
  );
  list.open([]);
  await settle();
  const open = new Set<string>();
  // The set holds the calls still running. A call that began before the former one ended would
  // find it filled and fail.
  readNotification.mockImplementation(async (id: string) => {
    expect(open.size).toBe(0);
    open.add(id);
    await Promise.resolve();
    open.delete(id);
  });
  await list.readAllNotifications();
  expect(readNotification.mock.calls).toEqual([
    ['a', false, null],
    ['b', false, null],
  ]);
});

it('loads the messages again after a sign-in, and marks none as read after a sign-out', async () => {
  getNotifications.mockResolvedValueOnce(page(false, item('for everybody')));
  list.open([]);
  await settle();
  getNotifications.mockResolvedValueOnce(page(false, item('for Camille'), item('more')));
  passenger.owner.set('camille');
  await settle();
  expect(shown()).toEqual(['for Camille', 'more']);
  // The first call signs the passenger out, so the loop stops before 'more': one call for two
  // unread messages.
  readNotification.mockImplementation(async () => passenger.owner.set(undefined));
  await list.readAllNotifications();
  expect(readNotification).toHaveBeenCalledOnce();
});

it.each([
  ['camille', ['a read']],
  [undefined, ['a']],
])('shows a message as read at once if the passenger is signed in (%s)', async (reader, marked) => {
  passenger.owner.set(reader);
  getNotifications.mockResolvedValue(page(false, item('a')));
  list.open([]);
  await settle();
  await list.readNotification(item('a'));
  expect(shown()).toEqual(marked);
});
