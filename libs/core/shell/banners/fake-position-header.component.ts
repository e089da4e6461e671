/*
 * Shows a fixed strip at the top of the screen that lets taps through, and moves it down when
 * another banner is above it.
 */
import { Component, input } from '@angular/core';

/** Warns a tester that the position is simulated. */
@Component({
  selector: 'app-fake-position-header',
  template: `<p>Fake Position activée</p>`,
  host: { '[style.--above]': "preprodBannerIsEnable() ? '20px' : '0px'" },
  styles: `
    :host {
      position: absolute;
      inset: calc(var(--above) + env(safe-area-inset-top)) 0 auto;
      z-index: 20;
      height: 15px;
      background: var(--yd-cards-background-color);
      color: var(--yd-white);
      font-size: 12px;
      font-weight: 700;
      line-height: 15px;
      text-align: center;
      text-transform: uppercase;
      pointer-events: none;
    }
  `,
})
export class FakePositionHeaderComponent {
  /**
   * True sets --above to 20px, the height of the pre-production banner without the safe area.
   */
  readonly preprodBannerIsEnable = input(false);
}
