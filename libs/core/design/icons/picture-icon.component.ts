import { Component, input } from '@angular/core';
import { arrived } from '@core/foundation/loading/arrived.base';
import { IonIcon } from '@ionic/angular/ion-icon';

/**
 * Shows an SVG file as an icon. Shapes without a colour of their own take the text colour. Few pages need `ion-icon`, which does
 * this, so it is loaded on demand.
 */
@Component({
  selector: 'app-picture-icon',
  imports: [IonIcon],
  template: `
    @defer (when isDrawerThere()) {
      <ion-icon [src]="src()" />
    }
  `,
  styles: `
    :host {
      display: inline-block;
      width: 1em;
      height: 1em;
    }
    ion-icon {
      display: block;
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class PictureIconComponent {
  readonly src = input<string>();

  protected readonly isDrawerThere = arrived(() => import('@ionic/angular/ion-icon'), undefined, { isExtra: true });
}
