/*
 * Asks the notifications service whether there is news for the line and shows a notice if at least
 * one item comes back. The answer is renewed when the page passes a new line record and through
 * `keepInStep`, and a tap on the notice opens the news for that line.
 */
import { Component, effect, inject, input, untracked } from '@angular/core';
import { NoticeComponent } from '@core/design/frames/notice.component';
import { keepInStep } from '@core/foundation/device/app-returns.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { TranslatePipe } from '@ngx-translate/core';
import { EVERY_LINE, searchNewsOf } from '@core/schedules/notifications/centre/notifications-link';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';
import type { Line } from '@core/schedules/timetable/line';

/** Warns of a disruption on the line and links to its news. */
@Component({
  selector: 'app-line-alert',
  imports: [NoticeComponent, TranslatePipe],
  template: `
    @if (hasAlerts.value()) {
      <app-notice [text]="'schedule.alertWarning' | translate" [link]="'schedule.learnMore' | translate" (opened)="openNews()" />
    }
  `,
})
export class LineAlertComponent {
  private readonly notifications = inject(NotificationsService);

  /** The page passes a new record at each return to it, so that the news is loaded again. */
  readonly line = input.required<Line>();

  /**
   * A missing name or code is dropped from the filter, while `EVERY_LINE` is asked for along with
   * the rest.
   */
  protected readonly hasAlerts = loaded(
    () => [this.line().name, this.line().code, EVERY_LINE].filter(Boolean),
    async (lines) => !!(await this.notifications.getNetworkNotifications(undefined, 0, { lines })).notification.length,
  );

  constructor() {
    // Reading `line()` makes this run for each new record, even if name and code are the same.
    // `untracked` keeps signals read inside `catchUp` from triggering it as well.
    effect(() => this.line() && untracked(this.hasAlerts.catchUp));
    keepInStep(() => this.hasAlerts.refresh());
  }

  protected async openNews(): Promise<void> {
    await this.notifications.navigateToNotifications({ searchParams: searchNewsOf([this.line()]) });
  }
}
