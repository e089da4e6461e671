import { computed, inject, Service, signal } from '@angular/core';
import { DateTime } from 'luxon';
import { NotificationType } from '@core/api/schema.generated';
import { paged, type Page } from '@core/foundation/loading/loaded.base';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { NotificationInboxItem } from '@core/schedules/notifications/notification';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';

const PAGE = 25;

export type Period = 'all' | 'current' | 'future';

/** Whether an event belongs to a period, by its start. An event without a start counts as current. */
const isOfPeriod: Record<Period, (begins: DateTime) => boolean> = {
  all: () => true,
  current: (begins) => !(begins > DateTime.now()),
  future: (begins) => begins > DateTime.now(),
};

/** A message with an id of its own, by which `paged` drops duplicates. */
interface Message extends NotificationInboxItem {
  id: string;
}

/** Messages of the notification centre, page by page, with their read marks. */
@Service({ autoProvided: false })
export class NotificationListService {
  private readonly service = inject(NotificationsService);
  private readonly passenger = thisPassenger();

  readonly tab = signal(NotificationType.INFORMATION);
  readonly period = signal<Period>('all');
  /**
   * Names or codes of the lines whose news is listed. Empty for all news; undefined until the page is opened, when nothing is
   * loaded yet.
   */
  private readonly lines = signal<string[] | undefined>(undefined);

  private readonly ofPeriod = paged(
    () => this.lines() && { lines: this.lines(), reader: this.passenger()?.id ?? null },
    (page, { lines }) => this.fetchNotifications(page, lines),
    (messages) => messages.filter(({ notification: { start } }) => isOfPeriod[this.period()](DateTime.fromISO(start ?? ''))),
  );
  /** Messages of the chosen period and tab. */
  readonly messages = { ...this.ofPeriod, items: computed(() => this.getMessagesOf(this.tab())) };

  countUnread(tab: NotificationType): number {
    return this.getMessagesOf(tab).filter(({ read }) => !read).length;
  }

  /** Starts with the first tab, all periods and the news of these lines, or of all if empty. */
  open(lines: string[]): void {
    this.tab.set(NotificationType.INFORMATION);
    this.period.set('all');
    this.filterLines(lines);
    this.messages.refresh();
  }

  filterLines(lines: string[]): void {
    this.lines.set(lines);
  }

  /** Marks a message as read. A passenger sees the mark at once, a visitor when the list is next loaded. */
  async readNotification({ notification: { id, displayEnd } }: NotificationInboxItem): Promise<void> {
    const isConnected = !!this.passenger();
    await this.messages.change(async (pages = []) => {
      await this.service.readNotification(id, isConnected, displayEnd);
      const mark = (message: Message) => (isConnected && message.id === id ? { ...message, read: true } : message);
      return pages.map((page) => ({ ...page, rows: page.rows.map(mark) }));
    });
  }

  /**
   * Marks the listed messages as read, one after another, since a visitor's marks are stored in one list. Stops at the first
   * failure.
   */
  async readAllNotifications(): Promise<void> {
    const passenger = this.passenger();
    const unread = this.messages.items().filter(({ read }) => !read);
    for (const { notification } of unread) {
      if (passenger !== this.passenger()) return; // signed out meanwhile: a passenger's marks must not be stored on the phone
      await this.service.readNotification(notification.id, !!passenger, notification.displayEnd);
    }
    if (unread.length) this.service.timesRead.update((times) => times + 1);
  }

  private getMessagesOf(tab: NotificationType): Message[] {
    return this.ofPeriod.items().filter(({ notification }) => notification.type === tab);
  }

  private async fetchNotifications(page: number, lines?: string[]): Promise<Page<Message>> {
    const search = lines?.length ? { lines } : undefined;
    const { notification, pagination } = await this.service.getNotifications(PAGE, page * PAGE, search);
    return { rows: notification.map((item) => ({ ...item, id: item.notification.id })), hasMore: pagination.hasNextPage };
  }
}
