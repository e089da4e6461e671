/*
 * Turns one map address into a coloured title and a row of actions. The values are computed
 * signals over `itemParams`, so a new address or a changed favourite state redraws the header
 * without further calls. The address type picks the variant: a stop gets its place name and, with
 * a planner, a journey action, while any other type is treated as a line, with its code and the
 * time filter. The first action opens the timetable page that fits the variant.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { ActionItem } from '@core/design/cards/action-item';
import { ActionsComponent } from '@core/design/cards/actions.component';
import { placeName } from '@core/design/display/place-name';
import { IconEnum } from '@core/design/icons/icon-enum';
import { getBadgeColors } from '@core/design/lines/line-colors';
import { AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { I18nService } from '@core/foundation/language/i18n.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { starAction } from '@core/schedules/favorites/star-action';
import { FavoriteStarService } from '@core/schedules/favorites/favorite-star.service';
import { lineLink } from '@core/schedules/line/line-link';
import { slotTitle } from '@core/schedules/line/slot-title.base';
import { stopLink } from '@core/schedules/stop/stop-link';
import type { Line } from '@core/schedules/timetable/line';
import { HeaderDetailScheduleComponent } from '@core/shell/headers/header-detail-schedule.component';

/** The header above the map while it shows a single stop or line. */
@Component({
  selector: 'app-header-detail',
  imports: [ActionsComponent, HeaderDetailScheduleComponent],
  template: `
    <app-header-detail-schedule
      [type]="isStop() ? 'stop' : 'line'"
      [titleSchedule]="title()"
      [backgroundColor]="colors()?.background ?? 'var(--yd-header)'"
      [textColor]="colors()?.text?.slice(1) ?? 'ffffff'"
    />
    <app-actions [listItems]="itemActions()" [isFontAwesome]="true" />
  `,
  styles: `
    :host {
      --foot-radius: 0 0 28px 28px;
      position: relative;
      z-index: 0;
      display: block;
    }
    app-actions {
      --veiled: 1;
      margin: 0 var(--page-side);
    }
  `,
  host: { '[class.is-stop]': 'isStop()' },
})
export class HeaderDetailComponent {
  private readonly pages = inject(PagesService);
  private readonly star = inject(FavoriteStarService);
  private readonly i18n = inject(I18nService);

  readonly itemParams = input.required<AddressMap>();
  /** Plans a journey to the stop. Undefined where there is no planner. */
  readonly toggleItinerary = input<() => unknown>();

  protected readonly isStop = computed(() => this.itemParams().type === AddressMapType.StopArea);
  protected readonly title = computed(() => {
    const { name, line } = this.itemParams();
    return this.isStop() ? placeName(name) : `${this.i18n.instant('other.line')} ${line?.code ?? ''}`;
  });
  /**
   * Undefined for an address without a line; the template then uses its fallback colours. It also
   * drops the first character of `text`, so `#000000` is passed on as `000000`, the same form as
   * the fallback `ffffff`.
   */
  protected readonly colors = computed(() => {
    const { line } = this.itemParams();
    return line && getBadgeColors(line);
  });
  /**
   * Passed as a function because a required input can't be read yet while the fields are being
   * initialised.
   */
  private readonly hours = slotTitle(() => this.itemParams().line?.slot);
  private readonly isFavorite = computed(() => this.star.isFavorite(this.itemParams(), this.itemParams().type));
  /**
   * Reads `isFavorite` here, so toggling the star rebuilds the list. The last entry depends on the
   * variant and may be missing.
   */
  protected readonly itemActions = computed(() => [
    {
      icon: this.isStop() ? IconEnum.FAR.faClock : IconEnum.FAC.TRANSPORT_LINE,
      title: 'oneStop.hours',
      callback: () => this.openHours(),
    },
    starAction(this.isFavorite(), () => this.star.toggle(this.itemParams(), this.itemParams().type)),
    ...(this.isStop() ? this.wayThere() : this.timeFilter()),
  ]);

  /**
   * Without a planner the list is empty, and the spread in `itemActions` adds nothing.
   */
  private wayThere(): ActionItem[] {
    const callback = this.toggleItinerary();
    return callback ? [{ icon: IconEnum.FAR.faRoute, title: 'oneStop.goTo', ariaLabel: 'aria.action.goTo', callback }] : [];
  }

  /**
   * This entry only informs: it is marked as not clickable and its callback does nothing.
   */
  private timeFilter(): ActionItem[] {
    const title = this.hours();
    return title ? [{ icon: IconEnum.FAR.faClock, title, noClickable: true, callback: () => undefined }] : [];
  }

  private openHours(): Promise<boolean> {
    const { id, name, coord, line } = this.itemParams();
    if (this.isStop()) return this.pages.open(stopLink, { stop: { id, name, coord } });
    // `id` and `name` follow the spread, so the address's own values win over those of its line.
    return this.pages.open(lineLink, { line: { ...line, id, name } as Line });
  }
}
