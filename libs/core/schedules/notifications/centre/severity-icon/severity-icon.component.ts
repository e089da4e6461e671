/*
 * Derives two icons from a message: a large one for its category and, if it has a severity, a
 * small badge in the corner. Both are computed from the input, so they follow when another message
 * is set. The severity in lower case also serves as the CSS class of the badge.
 */
import { Component, computed, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { Notification } from '@core/schedules/notifications/notification';

/** Icon of a message's category, with a small mark for its severity. */
@Component({
  selector: 'app-severity-icon',
  imports: [IconComponent],
  template: `
    <app-icon [icon]="category()" />
    @if (severity(); as severity) {
      <span [class]="severity.name"><app-icon [icon]="severity.icon" /></span>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      flex: none;
      place-items: center;
      width: 40px;
      height: 40px;
      border-radius: 20px;
      background: var(--yd-light-primary);
      color: var(--yd-primary);
      font-size: 24px;
    }
    span {
      position: absolute;
      top: -5px;
      right: -6px;
      display: grid;
      place-items: center;
      width: 20px;
      height: 20px;
      border: 2px solid var(--yd-white);
      border-radius: 50%;
      background: var(--soft);
      color: var(--yd-white);
      font-size: 13px;
    }
    .medium {
      background: var(--warn);
    }
    .high,
    .critical {
      background: var(--yd-error);
    }
  `,
})
export class SeverityIconComponent {
  readonly notification = input.required<Notification>();

  protected readonly category = computed(() => {
    const { NOTIFICATIONS } = IconEnum;
    // A missing category, or one without an icon of its own, gets the icon of OTHER.
    return NOTIFICATIONS[this.notification().category ?? ''] ?? NOTIFICATIONS['OTHER'];
  });
  protected readonly severity = computed(() => {
    const { severity } = this.notification();
    // Without a severity the result is falsy, and the template leaves the badge out. HIGH gives
    // the class `high` and so the error colour, while a class without a rule keeps the soft
    // background.
    return severity && { name: severity.toLowerCase(), icon: IconEnum.NOTIFICATIONS[severity] };
  });
}
