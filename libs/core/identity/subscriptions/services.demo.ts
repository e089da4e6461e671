/*
 * Shows the subscription parts together on one page, to be tried by hand: signing in and out, the
 * list of services, the check before a purchase, the proof for a ticket and the form of
 * requirements. The list is a resource that depends on the passenger, and its loader selects the
 * demo network before it asks for the services. A tap on a service runs the check and writes its
 * answer into the outcome signal, which the template shows as a status. The form of requirements
 * appears once the services are loaded and a passenger is there.
 */
import { Component, inject, resource, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SUPPORTING_DOCUMENT } from '@core/account/documents/supporting-document.sheet';
import type { TicketToProve } from '@core/account/documents/ticket-to-prove';
import { PictureProfileComponent } from '@core/account/pictures/picture-profile.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconComponent } from '@core/design/icons/icon.component';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { RequiredInfosComponent } from '@core/identity/required-information/required-infos.component';
import { AuthService } from '@core/identity/token/auth.service';
import { SignOutService } from '@core/identity/token/sign-out.service';
import { UserService } from '@core/identity/user/user.service';
import { ServicesMaasService } from './services-maas.service';

/** The services of a network that has one of each kind, the check before their shop, and all that a service can require. */
@Component({
  selector: 'app-services-demo',
  imports: [DsButtonComponent, IconComponent, PictureProfileComponent, RequiredInfosComponent, TranslatePipe],
  template: `
    <section>
      <h2>Signed in: {{ users.current()?.email ?? 'nobody' }}</h2>
      <app-picture-profile [canModify]="true" [withDefaultPicture]="false" />
      <app-ds-button text="Sign in" background="var(--yd-primary)" (clickElement)="auth.openCredentials()" />
      <app-ds-button text="Sign out" background="var(--yd-primary)" (clickElement)="signOut.signOut()" />
    </section>
    <section>
      <h2>A tap puts a ticket of that service into the order, if it may</h2>
      <ul>
        @for (service of services.value(); track service.id) {
          <li>
            <button type="button" (click)="buy(service)">
              <app-icon [icon]="service.icon" />{{ service.name }} ({{ service.text | translate }}): {{ service.state }}
            </button>
          </li>
        }
      </ul>
      <p role="status">{{ outcome() }}</p>
    </section>
    <section>
      <h2>A ticket for grown-ups with a photo</h2>
      <app-ds-button text="Prove it" background="var(--yd-primary)" (clickElement)="prove()" />
    </section>
    @if (services.hasValue() && users.current(); as user) {
      <section>
        <h2>All that a service can require</h2>
        <app-required-infos service="aubrane:citiz" [withSecretCode]="true" [withMobilityCard]="true" [user]="user" />
      </section>
    }
  `,
  styles: `
    section {
      display: grid;
      gap: 12px;
    }
    li button {
      min-height: 44px;
      padding: 0;
      background: none;
      color: var(--yd-primary);
      font: inherit;
    }
  `,
})
export class ServicesDemo {
  /**
   * The protected members are used by the template; the private ones serve the methods of the
   * class alone.
   */
  protected readonly auth = inject(AuthService);
  protected readonly signOut = inject(SignOutService);
  protected readonly users = inject(UserService);
  private readonly networks = inject(NetworkService);
  private readonly modals = inject(ModalService);
  private readonly maas = inject(ServicesMaasService);
  protected readonly outcome = signal('');
  /**
   * The loader ignores the user it is given. Reading the user in params is what ties the list to
   * the passenger, because signals read inside a loader don't trigger a reload.
   */
  protected readonly services = resource({
    params: () => ({ user: this.users.current() }),
    loader: async () => {
      // The network has to be in place first, since getServices reads the current one and would
      // otherwise list another network's services or none. Later loads find the right id and skip
      // this step.
      if (this.networks.current()?.id !== 'ydv2-aubrane') await this.networks.initNetwork('ydv2-aubrane');
      return this.maas.getServices();
    },
  });

  protected async prove(): Promise<void> {
    // Describes a ticket with an unmet age condition, a photo to validate and one profile, so that
    // the sheet has several kinds of proof to ask for.
    const item: TicketToProve = { state: { age: false }, isPhotoRequired: 'VALIDATE', profiles: ['ostrel:solidaire'] };
    // The answer of the sheet isn't used; the page shows no result for this button.
    await this.modals.ask(SUPPORTING_DOCUMENT, { item, service: 'aubrane:vosca' });
  }

  /**
   * Runs the same check as a purchase, but no order is changed: the text reports the answer only.
   */
  protected async buy(service: { id: string; name: string }): Promise<void> {
    // Replaces the former result at once, because the check can take a while: it may open sheets
    // or wait for a subscription.
    this.outcome.set('…');
    // The product's id is fixed, as the check uses it for analytics and not for its decision.
    const isAllowed = await this.maas.handleUnsubscribedUserShopAccess({ id: 'ticket' }, service);
    this.outcome.set(`${service.name}: ${isAllowed ? 'in the order' : 'refused'}`);
  }
}
