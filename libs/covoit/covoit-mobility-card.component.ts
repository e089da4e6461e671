/*
 * Shows where the passenger stands with the service and offers at most one next step. Text and
 * buttons follow from one computed state, read from the passenger's record by the id of the given
 * service. The template asks canActivate first and isActive second; if neither holds, the text
 * stands without a button. The buttons lead to the activation modal or to the map.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { PagesService } from '@core/foundation/navigation/pages.service';
import type { Service } from '@core/foundation/network/network';
import { SourcesEnum } from '@core/foundation/network/services';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { mapLink } from '@core/map/map-page/map-link';
import { TranslatePipe } from '@ngx-translate/core';
import { CovoitActivationComponent } from './activation/covoit-activation.component';

/** Card among the mobility services: the state of the passenger's subscription, and a button to activate or use the service. */
@Component({
  selector: 'app-covoit-mobility-card',
  imports: [DsButtonComponent, IconComponent, TranslatePipe],
  template: `
    <h3><app-icon [icon]="icon" /> {{ service()?.name }}</h3>
    <p>{{ 'covoit.card.' + state() | translate }}</p>
    @if (canActivate()) {
      <app-ds-button background="var(--yd-covoit)" [text]="'covoit.activate' | translate" (clickElement)="activate()" />
    } @else if (isActive()) {
      <app-ds-button background="var(--yd-covoit)" [text]="'covoit.plan' | translate" (clickElement)="plan()" />
    }
  `,
  styles: `
    :host {
      display: block;
      padding: var(--s16);
    }
    app-icon {
      color: var(--yd-covoit);
      font-size: 40px;
    }
    h3 {
      display: flex;
      gap: var(--s12);
      align-items: center;
      margin: 0 0 var(--s8);
      font-size: var(--t20);
      font-weight: 900;
      line-height: 1.1;
    }
    p {
      margin: 0 0 var(--s12);
      color: var(--soft);
    }
  `,
  host: { class: 'card' },
})
export class CovoitMobilityCardComponent {
  private readonly record = inject(UserRecordService);
  private readonly services = inject(ServicesMaasService);
  private readonly pages = inject(PagesService);
  private readonly router = inject(Router);

  readonly service = input<Service | null>();

  protected readonly icon = IconEnum.SERVICES['COVOIT'];
  /**
   * A missing service, or one without an entry in the record, counts as disabled. The text key is
   * therefore always built from a real state and never ends in "undefined".
   */
  protected readonly state = computed(
    () => this.record.getServiceSubscriptionState(this.service()?.id ?? '') ?? ServiceSubscriptionState.DISABLED,
  );
  /**
   * The state alone isn't enough: because of the fallback above it is DISABLED also when no
   * passenger is known, and then the button must stay away.
   */
  protected readonly canActivate = computed(() => !!this.record.current() && this.state() === ServiceSubscriptionState.DISABLED);

  protected readonly isActive = computed(() => this.state() === ServiceSubscriptionState.ENABLED);

  protected async plan(): Promise<void> {
    await this.pages.open(mapLink, { mode: SourcesEnum.COVOIT });
  }

  protected async activate(): Promise<void> {
    const service = this.service();
    // The input may be empty, but the modal needs a whole service, so a tap without one does
    // nothing.
    if (!service) return;
    // The URL is read at the tap, so the modal gets the page that the passenger is on at that
    // moment.
    await this.services.openServiceActivationModal(service, CovoitActivationComponent, false, this.router.url);
  }
}
