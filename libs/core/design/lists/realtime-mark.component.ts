/*
 * Draws the picture as a CSS mask over a span filled with the current text colour, so one picture
 * fits every line colour. The colours are set on the host and follow the `line` input. Screen
 * readers skip the mark, so its meaning has to be given elsewhere.
 */
import { Component, computed, input } from '@angular/core';
import { IconEnum } from '../icons/icon-enum';
import { getBadgeColors, type LineColors } from './line-colors';

/** The waves that say "true right now", on a disc in the line's colour. */
@Component({
  selector: 'app-realtime-mark',
  template: `<span [style.mask-image]="picture"></span>`,
  styles: `
    :host {
      display: inline-grid;
      place-items: center;
      flex: none;
      box-sizing: border-box;
      width: 20px;
      height: 20px;
      border-radius: 50%;
      box-shadow: 0 0 0 2px var(--yd-white);
    }
    :host(.ring) {
      border: 1.5px solid var(--yd-black);
    }
    span {
      width: 12px;
      height: 12px;
      background: currentColor;
      mask: center / contain no-repeat;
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
   * The quotes allow characters in the address that an unquoted url() forbids, such as spaces and
   * brackets.
   */
  protected readonly picture = `url("${IconEnum.REALTIME}")`;
}
