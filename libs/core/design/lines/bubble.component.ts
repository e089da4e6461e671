/*
 * Draws a small pill with a line's code, optionally with a warning chip in its corner. Colours
 * pass through `getBadgeColors`, which replaces a text colour that is hard to read, and are then
 * bound to the host's styles. Screen readers get the word for "line" and the label instead of the
 * visible code.
 */
import { Component, input, linkedSignal, output, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ChipComponent } from './chip.component';
import { getBadgeColors } from './line-colors';

/** A line's code within a text. The colours stay as they are until the label changes. */
@Component({
  selector: 'app-bubble',
  imports: [ChipComponent, TranslatePipe],
  template: `
    <span class="spoken-only">{{ 'other.line' | translate }} {{ label() }}</span>
    <b aria-hidden="true">{{ label() }}</b>
    @if (hasAlert()) {
      <app-chip />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: inline-flex;
      flex: none;
      align-items: center;
      justify-content: center;
      box-sizing: border-box;
      min-width: 25px;
      height: 25px;
      padding: 0 6px;
      border: 1px solid transparent;
      border-radius: 13px;
      font-size: var(--t12);
      line-height: 1;
      white-space: nowrap;
    }
    // Keeps the code clear of the warning sign in the corner.
    :host:has(app-chip) {
      padding-right: 10px;
    }
    app-chip {
      position: absolute;
      top: -9px;
      right: -8px;
    }
  `,
  host: {
    '[style.background]': 'look().background',
    '[style.color]': 'look().text',
    '[style.border-color]': 'look().border',
    '(click)': 'clicked.emit()',
  },
})
export class BubbleComponent {
  /**
   * Colour of the text, whereas `color` in `LineColors` means the background.
   */
  readonly color = input<string | null>();
  readonly backgroundColor = input<string | null>();
  /**
   * Used as it is, so hexadecimal digits need their "#" here. Without a value, the transparent
   * border of the styles remains.
   */
  readonly borderColor = input<string | null>();
  readonly label = input<string | null>();
  readonly hasAlert = input<boolean | null>(false);

  readonly clicked = output();

  /**
   * The label is the sole source. If it stays "C3" while a colour input changes, the former look
   * is kept; with the next label, the colours are read afresh.
   */
  protected readonly look = linkedSignal({
    source: this.label,
    // Without `untracked`, the colour inputs would become dependencies too, and each change of
    // them would recolour the bubble.
    computation: () =>
      untracked(() => ({
        ...getBadgeColors({ color: this.backgroundColor(), textColor: this.color() }),
        border: this.borderColor(),
      })),
  });
}
