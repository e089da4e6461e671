/*
 * Derives all that the frame of a line shows from the `line` input through computed signals:
 * colours, badge, spoken name and the first few departures. While there is no line, the frame
 * takes the loading colour and has no spoken name. Taps are only passed on as outputs, so the
 * parent decides what opens.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { FilterPassagePipe, PassageFormat } from '@core/design/display/filter-passage.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LineBadgeComponent } from '@core/design/lines/line-badge.component';
import { getBadgeColors } from '@core/design/lines/line-colors';
import { ClockService } from '@core/foundation/language/clock.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { TranslatePipe } from '@ngx-translate/core';
import type { LineAtStop } from '@core/schedules/stop/next-passages';
import { PassageTimeComponent } from '@core/schedules/stop/passage-row/passage-time.component';

/**
 * Skeleton rows are counted separately in `places`, so a change here needs one there too if both
 * are to take the same space.
 */
const SHOWN = 3;

/** Next departures of a line at a stop, in a frame of the line's colour. Without a line, a skeleton. */
@Component({
  selector: 'app-line-passages',
  imports: [DsButtonComponent, IconComponent, LineBadgeComponent, PassageTimeComponent, TranslatePipe],
  templateUrl: './line-passages.component.html',
  styleUrl: './line-passages.component.scss',
  host: {
    role: 'group',
    '[attr.aria-label]': 'spokenName()',
    '[class.ring]': 'colors().hasRing',
    '[style.background]': 'colors().background',
    '[style.color]': 'colors().text',
  },
})
export class LinePassagesComponent {
  private readonly i18n = inject(I18nService);
  private readonly passageTime = inject(FilterPassagePipe);
  private readonly tick = toSignal(inject(ClockService).tick);

  readonly line = input<LineAtStop | null>();
  readonly hasPMRAccess = input(false);
  /** Whether skeleton rows are shown while there are no departures. */
  readonly isLoading = input(true);
  /** Emits the tapped departure. */
  readonly opened = output<LineAtStop['departures'][number]>();
  readonly moreAsked = output();

  protected readonly iconEnum = IconEnum;
  protected readonly colors = computed(() => {
    const line = this.line();
    return line ? getBadgeColors(line) : { background: 'var(--yd-loading)', text: '', hasRing: false };
  });
  /** Badge with swapped colours, since it stands on the line's colour. */
  protected readonly badge = computed(() => {
    // A frame with background 194894 and text FFFFFF gets a badge with `color` FFFFFF and
    // `textColor` 194894.
    const { background, text } = this.colors();
    return { code: this.line()?.code, color: text, textColor: background };
  });
  protected readonly departures = computed(() => this.line()?.departures.slice(0, SHOWN) ?? []);
  /**
   * Departures already known stay visible during loading. Once loading has ended without any,
   * neither rows nor skeletons remain.
   */
  protected readonly places = computed(() => (this.isLoading() && !this.departures().length ? [1, 2, 3] : []));
  /**
   * Null makes Angular leave out the `aria-label` attribute, so a skeleton is not announced as a
   * line.
   */
  protected readonly spokenName = computed(() => {
    const line = this.line();
    return line ? `${this.i18n.instant('other.line')} ${line.code} - ${line.name}` : null;
  });

  protected describe({ route, stopDateTime }: LineAtStop['departures'][number]): string {
    // The value is not used. Reading the signal makes a template that calls this method depend on
    // the clock; otherwise a spoken wait such as "dans 20 min" would go stale.
    this.tick();
    const [towards, at] = ['aria.navigation.inDirectionOf', 'aria.stop.passageAt'].map((key) => this.i18n.instant(key));
    const time = this.passageTime.transform(stopDateTime.arrival.rtDateTime, PassageFormat.SPEAKABLE);
    return `${towards} ${route.direction.label} - ${at} - ${time}`;
  }
}
