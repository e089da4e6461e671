/*
 * Prepares one inbox item for display as a card. The dates, line badges and link state all derive
 * from the item's inner notification through computed signals, so they follow when the parent
 * passes another item. Opening is left to the parent, which is told through an output.
 */
import { Component, computed, input, output } from '@angular/core';
import { RichTextComponent } from '@core/design/display/rich-text.component';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LineBadgeComponent } from '@core/design/lines/line-badge.component';
import { writeDate } from '@core/foundation/language/write-date';
import { TranslatePipe } from '@ngx-translate/core';
import type { NotificationInboxItem } from '@core/schedules/notifications/notification';
import { SeverityIconComponent } from '@core/schedules/notifications/centre/severity-icon/severity-icon.component';

/**
 * Start and end share this format, with a 24-hour clock.
 */
const write = (time: string | null | undefined) => writeDate(time, 'd MMM yyyy, HH:mm');

/** A message in the notification centre. It can be opened if it has a link. */
@Component({
  selector: 'app-notification-card',
  imports: [IconComponent, LineBadgeComponent, RichTextComponent, SelectTranslationPipe, SeverityIconComponent, TranslatePipe],
  templateUrl: './notification-card.component.html',
  styleUrl: './notification-card.component.scss',
  host: { class: 'card', role: 'article', '[class.opens]': 'notification().link' },
})
export class NotificationCardComponent {
  readonly item = input.required<NotificationInboxItem>();
  /**
   * Carries no value: the parent already knows which item it passed in.
   */
  readonly opened = output();

  protected readonly iconEnum = IconEnum;
  protected readonly notification = computed(() => this.item().notification);
  protected readonly start = computed(() => write(this.notification().start));
  protected readonly end = computed(() => write(this.notification().end));
  /**
   * Lines with a missing or empty code are left out. An empty colour counts as missing too,
   * because of "||", and gives black text on light grey. The fallbacks are hexadecimal without a
   * leading "#".
   */
  protected readonly lines = computed(() =>
    this.notification()
      .fullLines.filter(({ code }) => code)
      .map(({ id, code, lineColor, textColor }) => ({
        id,
        code,
        color: lineColor || 'D3D3D3',
        textColor: textColor || '000000',
      })),
  );
}
