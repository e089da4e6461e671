/*
 * Draws the frame around projected content and turns its three inputs into classes and inline
 * styles on the host. It fills at least the height of its parent, and as the last child of a flex
 * column it also grows into the space left.
 */
import { Component, input } from '@angular/core';

/** The sheet with round corners that holds a page's body, below the header. */
@Component({
  selector: 'app-content',
  template: `<ng-content />`,
  styles: `
    :host {
      position: relative;
      z-index: 10;
      display: block;
      box-sizing: border-box;
      width: 100%;
      min-height: 100%;
      border-radius: var(--yd-radius) var(--yd-radius) 0 0;
    }
    :host(:last-child) {
      flex: 1 0 auto;
    }
    :host(.top-position) {
      align-self: flex-start;
      height: 100%;
    }
    :host(.bottom-position) {
      align-self: flex-end;
    }
  `,
  host: {
    '[class.top-position]': 'type() === "top"',
    '[class.bottom-position]': 'type() === "bottom"',
    '[style.background]': 'backgroundContainer()',
    '[style.padding]': 'paddings()',
  },
})
export class ContentComponent {
  /**
   * Takes effect in a flex parent. Without a value, neither class is set.
   */
  readonly type = input<'top' | 'bottom' | null>();
  /**
   * Any CSS background. Without one, what lies behind shows through.
   */
  readonly backgroundContainer = input<string | null>();
  readonly paddings = input('15px 0 20px 0');
}
