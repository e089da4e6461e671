import { Component, input } from '@angular/core';

/** Shown in place of an empty list. The caller translates the text. */
@Component({
  selector: 'app-ds-account-empty',
  template: `
    <span><img alt="" [src]="img()" /></span>
    <p>{{ text() }}</p>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      gap: 15px;
      color: var(--yd-carding-content);
      text-align: center;
    }
    span {
      display: grid;
      place-items: center;
      width: 200px;
      height: 200px;
      border-radius: 50%;
      background: var(--yd-back2);
    }
    img {
      max-width: 200px;
      max-height: 200px;
    }
    :host(.inline) {
      flex-direction: row;
      padding: 15px;
      border-radius: var(--yd-radius);
      background: var(--yd-white);
      box-shadow: var(--card-shadow);
      text-align: left;

      span {
        flex: 0 1 auto;
        width: auto;
        height: auto;
        border-radius: 0;
        background: none;
      }
      img {
        max-width: min(250px, 30vw);
        max-height: 120px;
      }
      p {
        flex: 1;
      }
    }
  `,
  host: { role: 'status', '[class.inline]': 'inline() !== false' },
})
export class DsAccountEmptyComponent {
  readonly img = input<string | null>();
  readonly text = input<string | null>();
  /** Whether picture and text stand side by side on a card. Otherwise the text stands below the picture. */
  readonly inline = input<boolean | null>(true);
}
