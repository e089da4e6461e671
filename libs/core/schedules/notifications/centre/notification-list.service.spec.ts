import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { UserService } from '@core/identity/user/user.service';
import { NotificationType } from '@core/api/schema.generated';
import type { NotificationInboxItem } from '@core/schedules/notifications/notification';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';
import { NotificationListService } from './notification-list.service';

const { INFORMATION, ACTIVITY } = NotificationType;
const getNotifications = vi.fn();
const readNotification = vi.fn();
const user = signal<{ id: string } | null>(null);

const hours = (from: number) => new Date(Date.now() + from * 3_600_000).toISOString();
const item = (id: string, type = INFORMATION, start = 0, read = false) =>
  ({ notification: { id, type, start: hours(start), displayEnd: null }, read }) as NotificationInboxItem;
const page = (hasNextPage: boolean, ...notification: NotificationInboxItem[]) => ({
  notification,
  pagination: { totalCount: 60, hasNextPage },
});
const ids = (list: NotificationListService) => list.shown().map(({ notification }) => notification.id);

let list: NotificationListService;

beforeEach(() => {
  vi.resetAllMocks();
  user.set(null);
  TestBed.configureTestingModule({
    providers: [
      NotificationListService,
      { provide: NotificationsService, useValue: { getNotifications, readNotification } },
      { provide: UserService, useValue: { current: user } },
    ],
  });
  list = TestBed.inject(NotificationListService);
});

it('goes on from the last page that came, and not past one that failed', async () => {
  getNotifications.mockResolvedValueOnce(page(true, item('a')));
  await list.open(['Ligne C3', '*', 'C3']);
  getNotifications.mockRejectedValueOnce(new Error('no network'));
  await list.fetchNotifications(true);
  expect([ids(list), list.hasFailed()]).toEqual([['a'], true]);
  getNotifications.mockResolvedValueOnce(page(false, item('b')));
  await list.fetchNotifications(true);
  expect(ids(list)).toEqual(['a', 'b']);
  const lines = ['Ligne C3', '*', 'C3'];
  expect(getNotifications.mock.calls).toEqual([0, 25, 25].map((offset) => [25, offset, { lines }]));
});

it('shows only the answer to the newest question', async () => {
  let answerLate = () => undefined as void;
  getNotifications.mockImplementationOnce(() => new Promise((done) => (answerLate = () => done(page(true, item('all'))))));
  const late = list.open();
  getNotifications.mockResolvedValueOnce(page(false, item('now'), item('later', INFORMATION, 2)));
  await list.filterPeriod('future');
  answerLate();
  await late;
  expect([ids(list), list.hasNextPage()]).toEqual([['later'], false]);
});

it('marks what the tab shows as read, one after another, and loads nothing for that', async () => {
  getNotifications.mockResolvedValue(
    page(false, item('a'), item('seen', INFORMATION, 0, true), item('b'), item('other', ACTIVITY)),
  );
  await list.open();
  const open = new Set<string>();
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
  expect(getNotifications).toHaveBeenCalledTimes(1);
});

it('shows each passenger their own messages, and marks nothing for whoever has signed out', async () => {
  getNotifications.mockResolvedValueOnce(page(false, item('for everybody')));
  await list.open();
  getNotifications.mockResolvedValueOnce(page(false, item('for Camille')));
  user.set({ id: 'camille' });
  await vi.waitFor(() => expect(ids(list)).toEqual(['for Camille']));
  user.set(null);
  await list.readAllNotifications();
  expect(readNotification).not.toHaveBeenCalled();
});

it.each([
  [{ id: 'camille' }, 2],
  [null, 1],
])('after a single mark it reads the inbox again for whoever is signed in (%o)', async (reader, loads) => {
  user.set(reader);
  getNotifications.mockResolvedValue(page(false, item('a')));
  await list.open();
  await list.readNotification(item('a'));
  expect(getNotifications).toHaveBeenCalledTimes(loads);
});
