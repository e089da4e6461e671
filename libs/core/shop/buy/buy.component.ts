import { Component, computed, inject, input, signal } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { busy } from '@core/foundation/loading/busy.base';
import type { Service } from '@core/foundation/network/network';
import { BuyDefaultComponent } from '@core/shop/catalogue/buy-default.component';
import type { ProductVariant } from '@core/shop/catalogue/product';
import { BuyDecisionHelperComponent } from '@core/shop/fare-helper/buy-decision-helper.component';
import { ProductPurchaseService, type ProductWish } from './product-purchase.service';

/** What a service sells, as the edition presents it, and what a tap on it leads to. */
@Component({
  selector: 'app-buy',
  imports: [BuyDecisionHelperComponent, BuyDefaultComponent],
  template: `
    @if (type === 'DEFAULT') {
      <app-buy-default
        [service]="service()"
        [entry]="entry()"
        [estimatedPrice]="estimatedPrice()"
        [loadingButton]="loadingButton()"
        (handleShowDetails)="purchase('viewDetail', $event)"
        (handleProductActionClick)="purchase('cardingButtonClicked', $event)"
      />
    } @else if (type === 'DECISION_HELPER') {
      <app-buy-decision-helper
        [entry]="entry()"
        [loadingButton]="loadingButton()"
        (handleShowDetails)="purchase('viewDetail', $event)"
        (handleProductActionClick)="purchase('manageClickOnButtonProduct', $event)"
      />
    }
  `,
})
export class BuyComponent {
  private readonly purchases = inject(ProductPurchaseService);
  protected readonly type = inject(ConfigService).getConfig('shop.buy.type');

  readonly service = input.required<Service>();
  /** Another number each time that the page is entered: it is kept when it is left. */
  readonly entry = input(0);
  readonly estimatedPrice = input(false);

  private readonly wanted = signal<ProductVariant | undefined>(undefined);
  /** Until the cart, the detail or a refusal shows, taps on other products do nothing either. */
  protected readonly purchase = busy(
    async (step: 'viewDetail' | 'cardingButtonClicked' | 'manageClickOnButtonProduct', wish: Omit<ProductWish, 'service'>) => {
      this.wanted.set(wish.product);
      await this.purchases[step]({ ...wish, service: this.service() });
    },
  );
  protected readonly loadingButton = computed(() => (this.purchase.isBusy() ? this.wanted() : undefined));
}
