import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { placeName } from '@core/design/display/place-name';
import { FilterPassagePipe, PassageFormat } from '@core/design/display/filter-passage.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { getBadgeColors, type LineColors } from '@core/design/lines/line-colors';
import { LineBadgeComponent } from '@core/design/lines/line-badge.component';
import { ClockService } from '@core/foundation/language/clock.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { daysFromToday, toLocalTime } from '@core/foundation/language/local-time';
import { TranslatePipe } from '@ngx-translate/core';
import type { PtDateTime } from '@core/schedules/timetable/route-schedule';
import { PassageTimeComponent } from './passage-time.component';

/** The fields of a departure that the row shows. */
export interface ShownPassage {
  route: { line: LineColors; direction: { name: string; label: string } };
  stopDateTime: Pick<PtDateTime, 'arrival'>;
}

/** A departure in a row: line, destination and time. The parent handles the tap. */
@Component({
  selector: 'app-carding-one-passage',
  imports: [IconComponent, LineBadgeComponent, PassageTimeComponent, TranslatePipe],
  templateUrl: './carding-one-passage.component.html',
  styleUrl: './carding-one-passage.component.scss',
  host: {
    '[attr.role]': 'passage() ? "link" : null',
    '[attr.tabindex]': 'passage() ? 0 : null',
    '[attr.aria-hidden]': 'passage() ? null : true',
    '[attr.aria-label]': 'spokenName()',
    '[class.card]': 'withBackground()',
    '[class.next]': 'isNext()',
    '[class.all-passages]': 'type() === "allPassages"',
    '[class.still]': '!element() && !isLoading()',
    '(keydown.enter)': '$any($event.currentTarget).click()',
  },
})
export class CardingOnePassageComponent {
  private readonly i18n = inject(I18nService);
  private readonly passageTime = inject(FilterPassagePipe);
  private readonly tick = toSignal(inject(ClockService).tick);

  readonly element = input<ShownPassage | null>();
  readonly isLoading = input<boolean | null>(false);
  /** Whether the row is a card of its own, not a row inside a card. */
  readonly withBackground = input<boolean | null>(false);
  /** "allPassages" for a list with a darker background. */
  readonly type = input<string | null>();
  /** Whether the planned time is shown too, if the vehicle is early or late. */
  readonly withReport = input<boolean | null>(false);
  /** Whether this is the first departure: its time is large, on a dark tile. */
  readonly isNext = input(false);
  /** Whether the line's badge is shown. False inside the card of a line. */
  readonly withLine = input(true);
  /** Address of a picture to show instead of the line's badge. */
  readonly picture = input<string>();
  /**
   * Returns the number of days until the departure, which the row shows if there is at least one. By default, days begin at
   * midnight.
   */
  readonly countDays = input(daysFromToday);

  protected readonly iconEnum = IconEnum;
  protected readonly passage = computed(() => (this.isLoading() ? null : this.element()));
  protected readonly colors = computed(() => getBadgeColors(this.element()?.route.line ?? {}));
  protected readonly destination = computed(() => placeName(this.element()?.route.direction.name));
  /** Days until the departure. Follows the clock, since midnight may pass while the row is shown. */
  protected readonly dateCompare = computed(() => {
    this.tick();
    const planned = this.element()?.stopDateTime.arrival.baseDateTime;
    return planned ? this.countDays()(planned) : 0;
  });
  protected readonly plannedTime = computed(() => {
    const { baseDateTime, rtDateTime } = this.element()?.stopDateTime.arrival ?? {};
    if (!this.withReport() || !baseDateTime || baseDateTime === rtDateTime) return null;
    return toLocalTime(baseDateTime).toFormat('HH:mm');
  });
  protected readonly spokenName = computed(() => {
    this.tick();
    const passage = this.passage();
    if (!passage) return null;
    const { line, direction } = passage.route;
    const [word, towards] = ['other.line', 'aria.navigation.inDirectionOf'].map((key) => this.i18n.instant(key));
    const lineName = this.withLine() && !this.picture() ? `${word} ${line.code} ` : '';
    const time = this.passageTime.transform(passage.stopDateTime.arrival.rtDateTime, PassageFormat.SPEAKABLE);
    return `${lineName}${towards} ${placeName(direction.label)} ${time}`;
  });
}
