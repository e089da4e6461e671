/*
 * Turns an empty, bordered element by writing its `transform` at each animation frame, with the
 * angle supplied by `nextAngle`. The writes go straight to the element, so they need no change
 * detection. The loop starts after the first render and runs until the component is destroyed.
 */
import { afterNextRender, Component, DestroyRef, ElementRef, inject, input } from '@angular/core';
import { nextAngle } from './turn';

/**
 * A ring that turns fast, then slows down, again and again. `circleStroke` and `circleColor` must begin with a blank: they are
 * joined into one CSS border.
 */
@Component({
  selector: 'app-loader-circle',
  template: '',
  styles: `
    :host {
      display: inline-block;
      box-sizing: border-box;
      border-radius: 50%;
      vertical-align: middle;
    }
    @media (prefers-reduced-motion: reduce) {
      :host {
        transform: none !important; /* overrides the turn that the constructor sets at each frame */
      }
    }
  `,
  host: {
    'aria-hidden': 'true',
    '[style.width]': 'circleSize()',
    '[style.height]': 'circleSize()',
    '[style.border]': '"solid" + circleStroke() + circleColor()',
    '[style.border-top-color]': 'activeCircleColor()',
  },
})
export class LoaderCircleComponent {
  readonly circleSize = input('50px');
  readonly activeCircleColor = input('var(--yd-black)');
  readonly circleColor = input(' rgba(0, 0, 0, 0.1)');
  /**
   * With the defaults the border becomes "solid 2px rgba(0, 0, 0, 0.1)".
   */
  readonly circleStroke = input(' 2px');
  /**
   * Sets the full speed, not the average: at 1, a turn takes 105 frames because the ring slows
   * down after 90 degrees.
   */
  readonly roundPerSecond = input(1);

  constructor() {
    const { style } = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    let angle = 0;
    let frame = 0;
    const turn = () => {
      angle = nextAngle(angle, this.roundPerSecond());
      style.transform = `rotate(${angle}deg)`;
      // Keeps the newest id, since cancelling a frame that has already run would not stop the
      // loop.
      frame = requestAnimationFrame(turn);
    };
    afterNextRender(turn);
    inject(DestroyRef).onDestroy(() => cancelAnimationFrame(frame));
  }
}
