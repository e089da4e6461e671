import { Component, computed, input } from '@angular/core';
import { getBadgeColors, type LineColors } from './line-colors';

/** Codes with more characters than this are written smaller, to leave room for the line's name. */
const LONGEST_LARGE_CODE = 8;

/** A line's code on its colour. Hidden from screen readers: the element around it says the line's name. */
@Component({
  selector: 'app-line-badge',
  template: `{{ line().code }}`,
  styleUrl: './line-badge.component.scss',
  host: {
    'aria-hidden': 'true',
    '[style.--size]': 'cssSize()',
    '[style.background]': 'colors().background',
    '[style.color]': 'colors().text',
    '[class.ring]': 'colors().hasRing',
    '[class.long]': 'isLong()',
  },
})
export class LineBadgeComponent {
  readonly line = input.required<LineColors>();
  /** Height in pixels at normal text size. */
  readonly size = input(40);
  /** The size as a CSS length. Grows with the system's text size, up to 44 pixels. */
  protected readonly cssSize = computed(() => `clamp(${this.size()}px, ${this.size() / 16}rem, ${Math.max(this.size(), 44)}px)`);
  protected readonly colors = computed(() => getBadgeColors(this.line()));
  protected readonly isLong = computed(() => (this.line().code?.length ?? 0) > LONGEST_LARGE_CODE);
}
