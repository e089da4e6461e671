import { Component, effect, inject, input, untracked } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { loaded } from '@core/foundation/loading/loaded.base';
import { TranslatePipe } from '@ngx-translate/core';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';
import type { Line } from '@core/schedules/timetable/line';

const EVERY_LINE = '*';

/** Warns of a disruption on the line, and leads to what is known of it. */
@Component({
  selector: 'app-line-alert',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (hasAlerts.value()) {
      <div>
        <app-icon [icon]="iconEnum.FAS.faTriangleExclamation" />
        <p>{{ 'schedule.alertWarning' | translate }}</p>
        <button type="button" role="link" (click)="openNews()">{{ 'schedule.learnMore' | translate }}</button>
      </div>
    }
  `,
  styleUrl: './line-alert.component.scss',
})
export class LineAlertComponent {
  private readonly notifications = inject(NotificationsService);

  /** A new record at each return to the page, whose news is then read again. */
  readonly line = input.required<Line>();

  protected readonly iconEnum = IconEnum;
  protected readonly hasAlerts = loaded(
    () => [this.line().name, this.line().code, EVERY_LINE].filter(Boolean),
    async (lines) => !!(await this.notifications.getNetworkNotifications(undefined, 0, { lines })).notification.length,
  );

  constructor() {
    effect(() => this.line() && untracked(() => this.hasAlerts.refresh()));
  }

  protected async openNews(): Promise<void> {
    const { name, code } = this.line();
    const searchParams = { lines: [code], hiddenLines: [name, EVERY_LINE] };
    await this.notifications.navigateToNotifications({ searchParams });
  }
}
