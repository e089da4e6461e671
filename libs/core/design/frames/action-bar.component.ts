/*
 * Wraps projected content in a block that rises and fades in once, when it is created.
 */
import { Component, input } from '@angular/core';

/** Slides its content in from the bottom of the screen. */
@Component({
  selector: 'app-action-bar',
  template: `<ng-content />`,
  styles: `
    :host {
      display: block;
      animation: slide-in-from-bottom ease-out both;
    }
    @keyframes slide-in-from-bottom {
      from {
        opacity: 0;
        transform: translateY(100%);
      }
    }
    @media (prefers-reduced-motion: reduce) {
      :host {
        animation: none;
      }
    }
  `,
  host: { '[style.animation-duration]': 'transitionDuration()' },
})
export class ActionBarComponent {
  /**
   * A CSS time with its unit. The `animation` rule names no duration, so without this value the
   * bar would appear at once.
   */
  readonly transitionDuration = input('.3s');
}
