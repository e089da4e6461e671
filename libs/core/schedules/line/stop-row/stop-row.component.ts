/*
 * Derives what a stop's row displays from its inputs, through computed signals that the template
 * can read. A new trip index makes only the times be worked out again, since name, accessibility
 * and connections don't read it. The rules for badges and times are in plain functions outside the
 * component.
 */
import { Component, computed, input, output } from '@angular/core';
import { PlaceNamePipe } from '@core/design/display/place-name.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LineBadgeComponent } from '@core/design/lines/line-badge.component';
import { RealtimeMarkComponent } from '@core/design/lines/realtime-mark.component';
import { TranslatePipe } from '@ngx-translate/core';
import type { Line } from '@core/schedules/timetable/line';
import type { StopSchedule } from '@core/schedules/timetable/route-schedule';
import { isStopPointAccessible } from '@core/foundation/addresses/wheelchair-access';
import { findConnections, findStopTimes } from '@core/schedules/line/stop-row';

/** A stop of the shown trip: name, connections and times. */
@Component({
  selector: 'app-stop-row',
  imports: [IconComponent, LineBadgeComponent, PlaceNamePipe, RealtimeMarkComponent, TranslatePipe],
  templateUrl: './stop-row.component.html',
  styleUrl: './stop-row.component.scss',
  host: { role: 'listitem', '[class.own]': 'isOwn()' },
})
export class StopRowComponent {
  readonly stop = input.required<StopSchedule>();
  readonly line = input.required<Line>();
  /**
   * Index into the stop's dateTimes. The same index means the same vehicle at each stop of the
   * line.
   */
  readonly trip = input.required<number>();
  /** Whether this is the passenger's own stop. */
  readonly isOwn = input(false);

  /**
   * Carries no value, so the listener must know by itself which stop the row shows.
   */
  readonly opened = output();

  protected readonly iconEnum = IconEnum;
  /**
   * If a new schedule holds the same stopPoint object, the signals that depend on it alone aren't
   * computed again.
   */
  private readonly stopPoint = computed(() => this.stop().stopPoint);
  protected readonly name = computed(() => this.stopPoint().name);
  protected readonly isAccessible = computed(() => isStopPointAccessible(this.stopPoint()));
  /**
   * The line's id is passed along so that the shown line gets no badge among its own connections.
   */
  protected readonly connections = computed(() => findConnections(this.stopPoint().stopArea, this.line().id));
  /**
   * An index without an entry gives undefined, which becomes null, just as for a stop that the
   * trip doesn't serve.
   */
  protected readonly times = computed(() => findStopTimes(this.stop().dateTimes[this.trip()]));
}
