/*
 * Puts a button styled as a link right after a text and emits when it is tapped. The caller
 * decides what opens, as the component holds no address; the button's role has screen readers
 * announce it as a link.
 */
import { Component, input, output } from '@angular/core';

/** A legal notice that ends in a link. The caller translates both texts. */
@Component({
  selector: 'app-ds-account-cgv',
  template: `{{ text() }} <button type="button" role="link" (click)="clickElement.emit()">{{ link() }}</button>`,
  styles: `
    :host {
      display: block;
      color: var(--soft);
      font-size: var(--t12);
    }
    button {
      position: relative;
      display: inline;
      color: var(--yd-primary);
      font-weight: 700;
      text-align: left;
    }
    /* A larger touch target */
    button::after {
      position: absolute;
      inset: -12px 0;
      content: '';
    }
  `,
})
export class DsAccountCgvComponent {
  readonly text = input<string | null>();
  readonly link = input<string | null>();

  readonly clickElement = output();
}
