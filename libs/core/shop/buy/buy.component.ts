import { Component, computed, inject, input, signal } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { busy } from '@core/foundation/loading/busy.base';
import type { Service } from '@core/foundation/network/network';
import { BuyDefaultComponent } from '@core/shop/catalogue/buy-default.component';
import type { ProductVariant } from '@core/shop/catalogue/product';
import { BuyDecisionHelperComponent } from '@core/shop/fare-helper/buy-decision-helper.component';
import { ProductPurchaseService, type ProductWish } from './product-purchase.service';

/** The products of a service, in the layout that the edition has chosen. A tap on one leads to its detail or to the cart. */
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
  /** Changes at each visit of the shop's page, so that the products are loaded again. */
  readonly entry = input(0);
  readonly estimatedPrice = input(false);

  private readonly wanted = signal<ProductVariant | undefined>(undefined);
  /** Runs until the cart, the product's detail or a refusal shows. Meanwhile, taps on other products do nothing. */
  protected readonly purchase = busy(
    async (step: 'viewDetail' | 'cardingButtonClicked' | 'manageClickOnButtonProduct', wish: Omit<ProductWish, 'service'>) => {
      this.wanted.set(wish.product);
      await this.purchases[step]({ ...wish, service: this.service() });
    },
  );
  protected readonly loadingButton = computed(() => (this.purchase.isBusy() ? this.wanted() : undefined));
}
