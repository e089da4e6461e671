import { Component, input } from '@angular/core';
import { arrived } from '@core/foundation/loading/arrived.base';
import { IonIcon } from '@ionic/angular/ion-icon';

/** A picture as an icon: what it draws without a colour of its own takes the text's. Its drawer comes on demand, as few pages have one. */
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
