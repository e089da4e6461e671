import { computed, effect, inject, Service, signal, untracked } from '@angular/core';
import { DateTime } from 'luxon';
import { NotificationType } from '@core/api/schema.generated';
import { UserService } from '@core/identity/user/user.service';
import type { NotificationInboxItem } from '@core/schedules/notifications/notification';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';

const PAGE = 25;

export type Period = 'all' | 'current' | 'future';
type Lists = Record<NotificationType, NotificationInboxItem[]>;

const { INFORMATION, ACTIVITY } = NotificationType;
const NOTHING: Lists = { [INFORMATION]: [], [ACTIVITY]: [] };

/** By when the event begins; without a date it is going on. */
const isOfPeriod: Record<Period, (begins: DateTime) => boolean> = {
  all: () => true,
  current: (begins) => !(begins > DateTime.now()),
  future: (begins) => begins > DateTime.now(),
};

/** The messages of the notification centre, page by page, and who has read them. */
@Service({ autoProvided: false })
export class NotificationListService {
  private readonly service = inject(NotificationsService);
  private readonly users = inject(UserService);

  readonly notifications = signal(NOTHING);
  readonly tab = signal(INFORMATION);
  readonly shown = computed(() => this.notifications()[this.tab()]);
  readonly unreadCount = computed(() => this.shown().filter(({ read }) => !read).length);
  readonly isLoading = signal(true);
  readonly hasFailed = signal(false);
  readonly hasNextPage = signal(false);

  private period: Period = 'all';
  private lines: string[] = [];
  private offset = 0;
  /** Counts the requests: only the answer to the newest one is shown. */
  private requests = 0;
  /** Whose messages these are; null for a visitor. */
  private reader?: string | null;

  /** Whoever signs in gets their inbox; a sign-out leaves the page. */
  constructor() {
    effect(() => {
      const reader = this.getReader();
      if (reader && this.reader !== undefined && this.reader !== reader) untracked(() => void this.fetchNotifications());
    });
  }

  /** Everything anew, for these lines or for all of them. */
  async open(lines: string[] = []): Promise<void> {
    this.lines = lines;
    this.period = 'all';
    this.tab.set(INFORMATION);
    this.notifications.set(NOTHING);
    await this.fetchNotifications();
  }

  async filterLines(lines: string[]): Promise<void> {
    this.lines = lines;
    await this.fetchNotifications();
  }

  async filterPeriod(period: Period): Promise<void> {
    this.period = period;
    await this.fetchNotifications();
  }

  /** The first page, or the next one. What is shown stays when it can't be had. */
  async fetchNotifications(isNext = false): Promise<void> {
    const request = ++this.requests;
    const offset = isNext ? this.offset + PAGE : 0;
    const reader = this.getReader();
    if (this.reader !== reader) this.notifications.set(NOTHING);
    this.reader = reader;
    this.isLoading.set(true);
    this.hasFailed.set(false);
    const search = this.lines.length ? { lines: this.lines } : undefined;
    const page = await this.service.getNotifications(PAGE, offset, search).catch(() => null);
    if (request !== this.requests) return;
    this.isLoading.set(false);
    this.hasFailed.set(!page);
    if (!page) return;
    this.offset = offset;
    this.hasNextPage.set(page.pagination.hasNextPage);
    const shown = isNext ? this.notifications() : NOTHING;
    const isWanted = isOfPeriod[this.period];
    const found = page.notification.filter(({ notification }) => isWanted(DateTime.fromISO(notification.start ?? '')));
    const add = (type: NotificationType) => [...shown[type], ...found.filter(({ notification }) => notification.type === type)];
    this.notifications.set({ [INFORMATION]: add(INFORMATION), [ACTIVITY]: add(ACTIVITY) });
  }

  /** The list shows it at once to whoever is signed in, to a visitor the next time. */
  async readNotification({ notification: { id, displayEnd } }: NotificationInboxItem): Promise<void> {
    const isConnected = !!this.reader;
    await this.service.readNotification(id, isConnected, displayEnd);
    if (isConnected) await this.fetchNotifications();
  }

  /** One after another, as a visitor's marks are kept in one list; the first failure ends it. */
  async readAllNotifications(): Promise<void> {
    const { reader } = this;
    for (const { read, notification } of [...this.shown()]) {
      if (reader !== this.getReader()) return; // signed out: the phone keeps nothing of what a passenger has read
      if (!read) await this.service.readNotification(notification.id, !!reader, notification.displayEnd);
    }
  }

  private getReader(): string | null {
    return this.users.current()?.id ?? null;
  }
}
