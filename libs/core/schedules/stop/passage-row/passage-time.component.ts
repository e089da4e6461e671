import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DataFreshness } from '@core/api/schema.generated';
import type { LineColors } from '@core/design/lines/line-colors';
import { RealtimeMarkComponent } from '@core/design/lines/realtime-mark.component';
import { ClockService } from '@core/foundation/language/clock.service';
import { minutesUntil, toLocalTime } from '@core/foundation/language/local-time';
import type { Schedule } from '@core/schedules/timetable/route-schedule';

const AN_HOUR = 60;

/** Time of a departure: the minutes left, or the clock time from an hour on. Waves mark a live time. */
@Component({
  selector: 'app-passage-time',
  imports: [RealtimeMarkComponent],
  template: `
    @if (minutes(); as minutes) {
      <b>{{ minutes }}</b>
      <span>min</span>
    } @else {
      <b class="clock">{{ clock() }}</b>
    }
    @if (isLive()) {
      <app-realtime-mark [line]="line()" />
    }
  `,
  styleUrl: './passage-time.component.scss',
  host: { '[class.tile]': 'isNext()', '[class.small]': 'isSmall()', '[class.live]': 'isLive()' },
})
export class PassageTimeComponent {
  private readonly tick = toSignal(inject(ClockService).tick);

  readonly schedule = input.required<Schedule>();
  readonly line = input.required<LineColors>();
  /** Whether the time is large, on a dark tile, to be read from afar. */
  readonly isNext = input(false);
  readonly isSmall = input(false);

  protected readonly isLive = computed(() => this.schedule().dataFreshness === DataFreshness.REALTIME);
  /** Minutes left. A string, since `@if` would leave out the number 0. */
  protected readonly minutes = computed(() => {
    this.tick();
    const wait = minutesUntil(this.schedule().rtDateTime ?? '');
    return wait >= 0 && wait < AN_HOUR ? String(Math.abs(wait)) : null;
  });
  protected readonly clock = computed(() => {
    const { rtDateTime } = this.schedule();
    return rtDateTime ? toLocalTime(rtDateTime).toFormat('HH:mm') : '';
  });
}
