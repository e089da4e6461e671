import { Component, input, resource } from '@angular/core';
import { BarcodeType, drawCode } from './draw-code';

/**
 * A QR code for the phone of another passenger. It can be read with a third of it hidden, for example by scratches on the screen.
 * The margin in the picture is one module wide.
 */
@Component({
  selector: 'app-text-code',
  template: `
    @if (picture.value(); as picture) {
      <img [alt]="label()" [src]="picture" />
    }
  `,
  styles: `
    :host {
      display: block;
      box-sizing: border-box;
      width: 80%;
      padding: 12px;
      margin: var(--s24) auto var(--s32);
      aspect-ratio: 1;
      border-radius: var(--yd-radius);
      background: #fff;
      forced-color-adjust: none; /* scanners need a white margin */
      box-shadow: var(--card-shadow);
    }
    img {
      display: block;
      width: 100%;
    }
  `,
})
export class TextCodeComponent {
  readonly text = input<string>();
  readonly label = input('');

  protected readonly picture = resource({
    params: () => this.text(),
    loader: ({ params }) => drawCode(BarcodeType.QRCODE, params, { eclevel: 'H', padding: 2 }),
  });
}
