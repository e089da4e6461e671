/*
 * Draws two circles of the same radius, the upper one with a single dash as long as the whole
 * circumference. Shifting that dash by the unfilled part leaves the share visible: at 0.25, three
 * quarters are hidden. `share` is not clamped, so the caller has to keep it in range.
 */
import { Component, computed, input } from '@angular/core';

/** A ring that fills clockwise, beginning at the top. */
@Component({
  selector: 'app-ring',
  template: `
    <svg aria-hidden="true" [attr.viewBox]="'0 0 ' + size() + ' ' + size()" [style.width]="'var(--ring-size, ' + size() + 'px)'">
      <circle
        class="base"
        [attr.cx]="size() / 2"
        [attr.cy]="size() / 2"
        [attr.r]="radius()"
        [attr.stroke-width]="stroke()"
        [style.stroke]="color()"
      />
      <circle
        class="progress"
        [attr.cx]="size() / 2"
        [attr.cy]="size() / 2"
        [attr.r]="radius()"
        [attr.stroke-width]="stroke()"
        [attr.stroke-dasharray]="circumference() + ' ' + circumference()"
        [attr.stroke-dashoffset]="circumference() * (1 - share())"
        [style.stroke]="colorDone()"
      />
    </svg>
  `,
  styles: `
    :host {
      display: inline-block;
      line-height: 0;
    }
    svg {
      overflow: visible;
    }
    circle {
      fill: none;
    }
    .base {
      opacity: var(--ring-base, 1);
    }
    .progress {
      transform: rotate(-90deg);
      transform-origin: center;
    }
  `,
})
export class RingComponent {
  /** Diameter in pixels. */
  readonly size = input.required<number>();
  readonly stroke = input<number | null>();
  readonly color = input<string | null>();
  readonly colorDone = input<string | null>();
  /** Share of the ring that is filled, from 0 to 1. */
  readonly share = input(0);

  /**
   * The line is centred on the radius, so a stroke of 4 just reaches the edge: for size 48 the
   * radius is 22, and 22 + 2 = 24. A wider stroke extends past the view box, where `overflow:
   * visible` still shows it.
   */
  protected readonly radius = computed(() => this.size() / 2 - 2);
  protected readonly circumference = computed(() => 2 * Math.PI * this.radius());
}
