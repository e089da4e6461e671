import { Component, input } from '@angular/core';
import type { Network } from '../../foundation/network/network';
import type { AgreementsBundle } from './agreement';

/** Asks for the terms that this passenger never answered. */
@Component({
  selector: 'app-agreements-client',
  template: `
    @for (agreement of agreements().network; track agreement.id) {
      <p>{{ agreement.label }}</p>
    }
  `,
})
export class AgreementsClientComponent {
  readonly agreements = input.required<AgreementsBundle>();
  readonly networkToUpdate = input<Network>();
  readonly showCloseButton = input(false);
}
