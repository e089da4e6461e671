/*
 * Draws a card as one button around the parent's content. While `loading` is set, a placeholder
 * replaces the button, so the content isn't shown and nothing can be tapped. Colours go from the
 * inputs through custom properties on the host into the styles. An input left undefined sets no
 * property there, and the styles fall back to their own colour.
 */
import { Component, input, output } from '@angular/core';

/** A card with a frame. The parent puts the content inside. */
@Component({
  selector: 'app-ds-carding',
  template: `
    @if (loading()) {
      <div class="body" aria-hidden="true">
        <span class="tile is-loading"></span>
        <span class="words"><span class="line is-loading"></span><span class="line short is-loading"></span></span>
        <span class="notch"></span>
      </div>
    } @else {
      <button type="button" class="body" [attr.aria-pressed]="isPressed()" (click)="clicked.emit()">
        @if (smallTextHeader(); as text) {
          <span class="label">{{ text }}</span>
        }
        <ng-content />
      </button>
    }
  `,
  styles: `
    :host {
      --frame: var(--yd-white);
      display: block;
    }
    .body {
      position: relative;
      display: flex;
      align-items: center;
      gap: 12px;
      width: 100%;
      min-height: var(--card-height, 80px);
      padding: 8px 18px;
      border: 3px solid var(--frame);
      border-radius: var(--yd-radius);
      background: var(--paper, var(--yd-white));
      box-shadow: var(--card-shadow);
      text-align: start;
    }
    .label {
      position: absolute;
      top: -12px;
      left: 18px;
      padding: 2px 10px;
      border-radius: 12px;
      background: var(--frame);
      font-size: var(--t14);
      font-weight: 700;
    }
    .tile {
      width: 42px;
      height: 42px;
    }
    .words {
      flex: 1;
    }
    .line {
      display: block;
      width: 80%;
      height: 16px;
    }
    .short {
      width: 50%;
      height: 12px;
      margin-top: var(--s8);
    }
    .notch {
      position: absolute;
      top: calc(50% - 15px);
      right: -3px;
      width: 15px;
      height: 30px;
      border-radius: 15px 0 0 15px;
      background: var(--hole);
    }
  `,
  host: { '[style.--paper]': 'background()', '[style.--frame]': 'border()', '[style.--hole]': 'backgroundNotch()' },
})
export class DsCardingComponent {
  readonly background = input<string>();
  /**
   * Also fills the small header, so that the label looks like a part of the frame.
   */
  readonly border = input<string>();
  /**
   * Only the placeholder has a notch, so this has no effect once `loading` is false.
   */
  readonly backgroundNotch = input('var(--yd-back1)');
  readonly loading = input(false);
  /** Whether the card is chosen. Undefined for a card that can't be. */
  readonly isPressed = input<boolean>();
  /**
   * An empty text counts like null: no label is drawn. The label reaches above the top edge of the
   * card, so the parent has to leave some room there.
   */
  readonly smallTextHeader = input<string | null>();
  readonly clicked = output();
}
