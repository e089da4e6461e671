/*
 * Draws a decorative SVG that scales with the host's width and is hidden from screen readers, so a
 * caller that must announce the wait has to do so itself.
 */
import { Component, input } from '@angular/core';

/** A spinner: two dots that chase each other on a disc. */
@Component({
  selector: 'app-ds-spinner',
  template: `
    <svg viewBox="0 0 100 100" aria-hidden="true">
      <g class="turn">
        <circle class="disc" cx="50" cy="50" r="50" [style.fill]="background()" />
        <circle class="dot" cx="10" cy="50" r="10" [style.fill]="color()" />
        <circle class="dot opposite" cx="90" cy="50" r="10" [style.fill]="color()" />
      </g>
    </svg>
  `,
  styleUrl: './ds-spinner.component.scss',
  host: { '[style.width]': 'size()' },
})
export class DsSpinnerComponent {
  readonly color = input('var(--yd-primary)');
  /**
   * Fills the disc under the dots; if it equals `color`, the dots can't be seen.
   */
  readonly background = input('var(--yd-white)');
  /** A CSS length. */
  readonly size = input('20vw');
}
