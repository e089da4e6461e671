/*
 * Puts two parts of the shop on one screen, with buttons to sign in and out, so that their
 * behaviour can be compared for different accounts. Both parts get the first service of the
 * current network. The constructor changes the shop's settings, on which the parts depend, before
 * the template creates them.
 */
import { Component, computed, inject } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { AuthService } from '@core/identity/token/auth.service';
import { SignOutService } from '@core/identity/token/sign-out.service';
import { UserService } from '@core/identity/user/user.service';
import { BuyComponent } from './buy/buy.component';
import { CardingSwiperShopContainerComponent } from './cards/carding-swiper-shop-container.component';

/** Parts of the shop that no edition shows. The account "young@example.org" has a profile for which some products are meant. */
@Component({
  selector: 'app-shop-demo',
  imports: [BuyComponent, CardingSwiperShopContainerComponent, DsButtonComponent],
  template: `
    @if (service(); as service) {
      <section>
        <h2>Signed in: {{ users.current()?.email ?? 'nobody' }}</h2>
        <app-ds-button text="Sign in" background="var(--yd-primary)" (clickElement)="auth.openCredentials()" />
        <app-ds-button text="Sign out" background="var(--yd-primary)" (clickElement)="signOut.signOut()" />
      </section>
      <section>
        <h2>Passengers buy only what their profiles are for</h2>
        <app-buy [service]="service" [estimatedPrice]="true" />
      </section>
      <section>
        <h2>A service whose module brings no shop card</h2>
        <app-carding-swiper-shop-container [service]="service" />
      </section>
    }
  `,
  styles: `
    section {
      display: grid;
      align-content: start;
      gap: 12px;
    }
  `,
})
export class ShopDemo {
  protected readonly auth = inject(AuthService);
  protected readonly signOut = inject(SignOutService);
  protected readonly users = inject(UserService);
  private readonly networks = inject(NetworkService);
  /**
   * Undefined while there is no network, or if it has no services. The template then shows nothing
   * at all, not even the buttons.
   */
  protected readonly service = computed(() => this.networks.current()?.services[0]);

  constructor() {
    // A component's constructor runs before its template is rendered, so the child components find
    // these values from their start. It is also an injection context, which is why inject can be
    // called here directly.
    inject(ConfigService).set({
      'shop.access.disconnected': true,
      'shop.display.allCategories': true,
      'shop.forbidden.buy.profile': true,
      'shop.profiles.filter': true,
    });
  }
}
