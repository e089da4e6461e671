import { Component, computed, input } from '@angular/core';
import { getBadgeColors, type LineColors } from './line-colors';

/** Longer codes are written smaller, so that they leave some room for the line's name. */
const LONGEST_LARGE_CODE = 8;

/** A line's code on its colour. Mute: whatever holds it says the line's name. */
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
  /** Pixels: 40 in a row, 48 in the first row, 25 in a text. */
  readonly size = input(40);
  /** Grows with enlarged texts, to 44 px at most. */
  protected readonly cssSize = computed(() => `clamp(${this.size()}px, ${this.size() / 16}rem, ${Math.max(this.size(), 44)}px)`);
  protected readonly colors = computed(() => getBadgeColors(this.line()));
  protected readonly isLong = computed(() => (this.line().code?.length ?? 0) > LONGEST_LARGE_CODE);
}
