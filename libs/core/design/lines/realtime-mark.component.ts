/*
 * Paints the real-time icon in the readable text colour of a line, on a disc in the line's
 * background colour. Both come from `getBadgeColors`, as for the badges, so that mark and badge of
 * a line match. On a white disc, a dark inner ring makes the edge visible.
 */
import { Component, computed, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { getBadgeColors, type LineColors } from './line-colors';

/** The sign for real-time departures: waves on a disc in the line's colour. */
@Component({
  selector: 'app-realtime-mark',
  template: `<span [style.mask-image]="picture"></span>`,
  styles: `
    :host {
      display: inline-grid;
      flex: none;
      box-sizing: border-box;
      width: 20px;
      height: 20px;
      border: 2px solid var(--yd-white);
      border-radius: 50%;
    }
    :host(.ring) {
      box-shadow: inset 0 0 0 1.5px var(--yd-black);
    }
    span {
      margin: 9%;
      background: currentColor;
      mask: center / contain no-repeat;
    }
    :host(.ring) span {
      margin: 15%;
    }
  `,
  host: {
    'aria-hidden': 'true',
    '[style.background]': 'colors().background',
    '[style.color]': 'colors().text',
    '[class.ring]': 'colors().hasRing',
  },
})
export class RealtimeMarkComponent {
  readonly line = input.required<LineColors>();
  protected readonly colors = computed(() => getBadgeColors(this.line()));
  /**
   * Serves as a mask, not as an image: the span's `currentColor` shows through the icon's shape,
   * so one picture suits all lines.
   */
  protected readonly picture = `url("${IconEnum.REALTIME}")`;
}
