import { afterRenderEffect, Component, computed, type ElementRef, inject, input, viewChild } from '@angular/core';
import { getBadgeColors } from '@core/design/lines/line-colors';
import { GestureController } from '@ionic/angular/gesture-controller';
import type { Line } from '@core/schedules/timetable/line';
import { VehicleMarkerComponent } from '@core/schedules/line/vehicle-marker/vehicle-marker.component';

/** Width of the preview in pixels, set by its widest part, the vehicle. */
const WIDTH = 37;

/**
 * Small picture of the whole trip at the edge of the screen: the visible part, the passenger's stop and the vehicle. Dragging its
 * thumb scrolls the page.
 */
@Component({
  selector: 'app-scroll-preview',
  imports: [VehicleMarkerComponent],
  templateUrl: './scroll-preview.component.html',
  styleUrl: './scroll-preview.component.scss',
  host: { 'aria-hidden': 'true', '[style.--rail]': 'colors().background', '[class.ring]': 'colors().hasRing' },
})
export class ScrollPreviewComponent {
  private readonly gestures = inject(GestureController);

  readonly line = input.required<Line>();
  readonly stopCount = input.required<number>();
  /** Index of the passenger's own stop, -1 without one. */
  readonly ownStop = input(-1);
  /** The element that scrolls, and the list of stops inside. */
  readonly scroller = input.required<HTMLElement>();
  readonly list = input.required<HTMLElement>();

  protected readonly colors = computed(() => getBadgeColors(this.line()));
  protected readonly stops = computed(() => Array.from({ length: this.stopCount() }, (_, stop) => stop));
  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');
  private readonly thumb = viewChild.required<ElementRef<HTMLElement>>('thumb');

  constructor() {
    afterRenderEffect((onCleanup) => {
      const [scroller, list] = [this.scroller(), this.list()];
      const follow = () => this.follow(scroller, list);
      const sizes = new ResizeObserver(() => {
        this.makeRoom(list);
        follow();
      });
      sizes.observe(list);
      sizes.observe(scroller);
      scroller.addEventListener('scroll', follow, { passive: true });
      onCleanup(() => {
        sizes.disconnect();
        scroller.removeEventListener('scroll', follow);
      });
    });
    afterRenderEffect((onCleanup) => {
      const gesture = this.createDrag(this.scroller(), this.list());
      onCleanup(() => gesture.destroy());
    });
  }

  /** Hides the preview if a large font makes the times so wide that the preview would cover them. */
  private makeRoom(list: HTMLElement): void {
    const times = [...list.querySelectorAll<HTMLElement>('.next')];
    const end = Math.max(...times.map(({ offsetLeft, offsetWidth }) => offsetLeft + offsetWidth));
    this.content().nativeElement.hidden = end > list.offsetWidth - WIDTH;
  }

  /** Moves the thumb with the page. Writes to the element directly: change detection at each scroll event would be too slow. */
  private follow({ scrollTop, scrollHeight, clientHeight }: HTMLElement, { offsetHeight }: HTMLElement): void {
    const { style } = this.thumb().nativeElement;
    const seen = clientHeight - (scrollHeight - offsetHeight);
    const share = Math.min(1, seen / offsetHeight);
    style.height = `${share * 100}%`;
    style.transform = `translate3d(0, ${(scrollTop / offsetHeight / share) * 100}%, 0)`;
  }

  private createDrag(scroller: HTMLElement, list: HTMLElement) {
    const thumb = this.thumb().nativeElement;
    let begin = 0;
    const gesture = this.gestures.create({
      el: thumb,
      gestureName: 'scroll-trip',
      gesturePriority: 32,
      direction: 'y',
      threshold: 0,
      disableScroll: true,
      onStart: () => void (begin = scroller.scrollTop),
      onMove: ({ deltaY }) => {
        const length = this.content().nativeElement.clientHeight;
        scroller.scrollTop = begin + (deltaY / length) * list.offsetHeight;
      },
    });
    gesture.enable();
    return gesture;
  }
}
