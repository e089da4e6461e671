/*
 * Turns the subscription state into a line of text and leads to the buying tab of the shop for
 * this service. The state is read from the passenger's record inside a computed, by the id of the
 * given service. A tap doesn't depend on that state: the shop opens for a disabled subscription
 * too.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { IconEnum } from '@core/design/icons/icon-enum';
import { withParams } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import type { Service } from '@core/foundation/network/network';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { shopLink } from '@core/shop/buy/shop-link';
import { DsCardingLeftComponent } from '@core/tickets/cards/carding-left.component';
import { CardingType } from '@core/tickets/cards/carding-type';
import { DsCardingComponent } from '@core/tickets/cards/carding.component';
import { TranslatePipe } from '@ngx-translate/core';

/** Card on the home page that opens the car-pooling tickets in the shop. */
@Component({
  selector: 'app-covoit-shop-card',
  imports: [DsCardingComponent, DsCardingLeftComponent, TranslatePipe],
  template: `
    <app-ds-carding (clicked)="open()">
      <app-ds-carding-left background="var(--yd-covoit)" iconColor="var(--yd-white)" [type]="types.ICON" [icon]="icon" />
      <span class="words">
        <b>{{ service()?.name }}</b>
        <span>{{ text() | translate }}</span>
      </span>
    </app-ds-carding>
  `,
  styles: `
    .words > * {
      display: block;
    }
    .words > span {
      color: var(--soft);
      font-size: var(--t14);
    }
  `,
})
export class CovoitShopCardComponent {
  private readonly pages = inject(PagesService);
  private readonly record = inject(UserRecordService);

  readonly service = input<Service | null>();

  /**
   * A template reaches only members of its class, so the enum is exposed here for types.ICON.
   */
  protected readonly types = CardingType;
  protected readonly icon = IconEnum.SERVICES['COVOIT'];
  protected readonly text = computed(() => {
    // A missing service or record entry counts as disabled, as on the mobility card.
    const state = this.record.getServiceSubscriptionState(this.service()?.id ?? '') ?? ServiceSubscriptionState.DISABLED;
    // Only an enabled subscription invites to buy. Any other state uses the 'covoit.card.' texts
    // of the mobility card, so a new state needs one text for both cards.
    return state === ServiceSubscriptionState.ENABLED ? 'covoit.buy' : `covoit.card.${state}`;
  });

  protected async open(): Promise<void> {
    const service = this.service()?.id;
    // The link needs an id, so a tap before the service is there does nothing.
    if (service) await this.pages.open(withParams(shopLink, { tab: 'buy', service }), {});
  }
}
