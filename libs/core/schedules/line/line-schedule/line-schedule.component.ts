/*
 * Presents a trip from its inputs and leaves the choice of another one to its parent, which is
 * told through outputs. A new `shown` record re-runs an effect after rendering, which slides in
 * the times that are on screen.
 */
import { afterRenderEffect, Component, computed, ElementRef, inject, input, output, viewChildren } from '@angular/core';
import { getBadgeColors } from '@core/design/lines/line-colors';
import type { Line } from '@core/schedules/timetable/line';
import type { StopSchedule } from '@core/schedules/timetable/route-schedule';
import { StopRowComponent } from '@core/schedules/line/stop-row/stop-row.component';
import type { Side } from '@core/schedules/line/trip-slots';
import { VehicleMarkerComponent } from '@core/schedules/line/vehicle-marker/vehicle-marker.component';
import { TripSwipeDirective } from './trip-swipe.directive';

const SLIDE_PX = 25;

/** Lists the stops that the shown trip serves, with its vehicle between them. */
@Component({
  selector: 'app-line-schedule',
  imports: [StopRowComponent, TripSwipeDirective, VehicleMarkerComponent],
  templateUrl: './line-schedule.component.html',
  styleUrl: './line-schedule.component.scss',
  host: { '[style.--rail]': 'colors().background', '[class.ring]': 'colors().hasRing' },
})
export class LineScheduleComponent {
  readonly line = input.required<Line>();
  readonly currentTrip = input.required<StopSchedule[]>();
  readonly activeIndexSlide = input.required<number>();
  /** New record for each trip that is shown. Its times slide in from `side`, or appear at once without one. */
  readonly shown = input<{ side?: Side } | null>();
  readonly stopNearestMe = input<StopSchedule | null>();
  readonly loading = input(false);

  readonly openDetailStop = output<StopSchedule['stopPoint']>();
  readonly swiped = output<Side>();

  protected readonly fakeArStops = Array.from({ length: 7 }, (_, place) => place);
  protected readonly colors = computed(() => getBadgeColors(this.line()));
  protected readonly rows = viewChildren(StopRowComponent, { read: ElementRef<HTMLElement> });

  constructor() {
    const { nativeElement: host } = inject<ElementRef<HTMLElement>>(ElementRef);
    // Runs after rendering, so that the new trip's times are in the DOM. `shown` is the one signal
    // read here: a new record restarts the slide even if its side is the same.
    afterRenderEffect(() => {
      const side = this.shown()?.side;
      if (!side || matchMedia('(prefers-reduced-motion: reduce)').matches) return;
      // The next trip starts 25 px to the right and moves left, the previous one starts 25 px to
      // the left.
      const from = `translateX(${side === 'next' ? SLIDE_PX : -SLIDE_PX}px)`;
      const isInView = (times: Element) => {
        const { top, bottom } = times.getBoundingClientRect();
        // Partly visible times count too: in a window 800 px high, a top of 790 does, 800 doesn't.
        return bottom > 0 && top < innerHeight;
      };
      for (const times of [...host.querySelectorAll('.times')].filter(isInView)) {
        // The last keyframe names no transform, so the times end at their own position.
        times.animate([{ opacity: 0, transform: from }, { opacity: 1 }], { duration: 200, easing: 'ease-out' });
      }
    });
  }
}
