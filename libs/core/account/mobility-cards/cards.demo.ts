/*
 * Shows the real form for a new card with a configuration that asks for every block, or a button
 * to sign in while there is no passenger. The component provides its own `ConfigService`, so the
 * changed setting reaches what is injected through this component, while services created in the
 * root injector keep the app's own configuration.
 */
import { Component, inject } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ConfigService } from '@core/foundation/config/config.service';
import type { ConfigKey, RequiredInformations } from '@core/foundation/config/default-config';
import { NetworkService } from '@core/foundation/network/network.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { AuthService } from '@core/identity/token/auth.service';
import { AddCardPage } from './add-card.page';

/** All information that an edition can ask for. */
const EVERYTHING: RequiredInformations = {
  requiredAttributes: ['PROFILE', 'LASTNAME', 'EMAIL', 'GENDER', 'BIRTHDATE', 'PHONE', 'ADDRESS'],
  requiredDocuments: ['ID_CARD_SINGLE_FILE', 'DRIVER_LICENSE', 'BANK_ACCOUNT_STATEMENT', 'PASSPORT'],
  requiredSpecific: [
    { value: 'shipping', isMeta: false },
    { value: 'profile', isMeta: true },
  ],
};

/** The form for a new card, with every block that it can have. */
@Component({
  selector: 'app-cards-demo',
  imports: [AddCardPage, DsButtonComponent],
  template: `
    @if (passenger()) {
      <app-add-card-page class="ion-page" />
    } @else {
      <section>
        <h2>Whoever is signed in asks for a card with every block that the form can have</h2>
        <app-ds-button text="Sign in" background="var(--yd-primary)" (clickElement)="auth.openCredentials()" />
      </section>
    }
  `,
  styles: `
    section {
      display: grid;
      gap: var(--s16);
      padding: var(--s24) var(--s16);
    }
  `,
  host: { class: 'ion-page' },
  providers: [
    {
      provide: ConfigService,
      useFactory: () => {
        // Without `skipSelf`, the factory would ask for the service it is just making, and Angular
        // would report a circular dependency.
        const config = inject(ConfigService, { skipSelf: true });
        return {
          // One key is replaced and the others are passed through. The object has `getConfig`
          // alone, so the form can't use another member of the service here.
          getConfig: (key: ConfigKey) => (key === 'account.cards.add.requiredInformations' ? EVERYTHING : config.getConfig(key)),
        };
      },
    },
  ],
})
export class CardsDemo {
  protected readonly auth = inject(AuthService);
  protected readonly passenger = thisPassenger();

  constructor() {
    // Not awaited: the template can render before the network is ready.
    void inject(NetworkService).initNetwork('ydv2-aubrane');
  }
}
