import { inject, Service } from '@angular/core';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { Service as MobilityService } from '@core/foundation/network/network';
import { thisPassenger, type Passenger } from '@core/foundation/passenger/this-passenger.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { isPaidLater, isSmsProduct, readAdditionalInfos, type ProductVariant } from '@core/shop/catalogue/product';
import { CartChangesService } from '@core/shop/order/cart-changes.service';
import { OrderService } from '@core/shop/order/order.service';
import { describeOrder } from '@core/shop/order/purchase-report';
import { POST_PAYMENT } from '@core/shop/post-payment/post-payment.sheet';
import { TICKETS } from '@core/shop/product/tickets.sheet';
import { OrderChecksService } from './order-checks.service';

/** A product that a passenger wants to buy, and the service that sells it. */
export interface ProductWish {
  product: ProductVariant;
  service: MobilityService;
  quantity?: number;
  /** The places between which the ticket is valid, if the price depends on them. */
  origin?: string;
  destination?: string;
  additionalInfos?: string;
}

/** Leads from a tap on a product to the cart. Where a purchase isn't possible, a toast says why. */
@Service()
export class ProductPurchaseService {
  private readonly passenger = thisPassenger();
  private readonly config = inject(ConfigService);
  private readonly modals = inject(ModalService);
  private readonly changes = inject(CartChangesService);
  private readonly toaster = inject(ToasterService);
  private readonly analytics = inject(AnalyticsService);
  private readonly services = inject(ServicesMaasService);
  private readonly checks = inject(OrderChecksService);
  private readonly orders = inject(OrderService);
  private readonly cards = inject(CbPaymentService);
  private preparation?: { passenger: Passenger | undefined; end: Promise<void> };

  /**
   * Makes the cart ready for a purchase: removes what an earlier day left in it. Call it at each visit of the shop, and when
   * somebody signs in there.
   */
  prepare({ id }: MobilityService): Promise<void> {
    const alsoAccepted = this.config.getConfig('shop.buy.paid-mobility-card.required-service');
    const end = this.orders.resetActiveOrderForService(id, alsoAccepted);
    this.preparation = { passenger: this.passenger(), end };
    return end;
  }

  /** Handles a tap on the button of a product in the catalogue. */
  async cardingButtonClicked(wish: ProductWish): Promise<void> {
    const { product, service } = wish;
    const isOpenToVisitors = this.config.getConfig('shop.access.disconnected');
    if (isOpenToVisitors && !(await this.services.handleUnsubscribedUserShopAccess(product, service))) return;
    const isToBeRead = readAdditionalInfos(product) || this.config.getConfig('shop.add_to_cart.redirect_to_detail');
    await (isToBeRead ? this.viewDetail(wish) : this.manageClickOnButtonProduct(wish));
  }

  async viewDetail(wish: ProductWish): Promise<void> {
    if (!(await this.checks.isUserConnected())) return;
    const { product, service } = wish;
    const choice = await this.modals.ask(TICKETS, { step: 'tickets', product, service, purchasableProduct: true });
    if (choice) await this.manageClickOnButtonProduct({ ...wish, ...choice });
  }

  async manageClickOnButtonProduct(wish: ProductWish): Promise<void> {
    const { product, service } = wish;
    if (isSmsProduct(product)) return this.viewDetail(wish);
    if (!(await this.checks.pass(this.orders.current(), product, service.id))) return;
    if (!(await this.services.handleUnsubscribedUserShopAccess(product, service))) return;
    if (isPaidLater(product)) await this.modals.open(POST_PAYMENT, { product, service });
    else await this.addToCart(wish);
  }

  private async addToCart({ product, service, quantity = 1, ...details }: ProductWish): Promise<void> {
    // The cart needs its component and the passenger's bank cards: both are loaded while the product is being added.
    Promise.all([TICKETS.load(), this.cards.loadCards()]).catch((error: unknown) => console.error(error));
    try {
      await this.waitUntilPrepared(service);
    } catch (error) {
      console.error(error);
      return this.toaster.enabled({ content: 'itinerary.errorAddToCart' });
    }
    // A locked cart accepts no products until its payment has ended. It opens all the same, and says so.
    if (!(await this.orders.isLocked())) {
      if (!(await this.changes.add(product.id, quantity, { ...details, serviceId: service.id }))) return;
      const order = this.orders.current();
      const report = order && describeOrder(order, { item_category: 'pre_paiement' });
      void this.analytics.sendEvent(AnalyticsEvents.ECOMMERCE.ADD_TO_CART, report ?? {});
    }
    await this.modals.open(TICKETS, { step: 'cart', service });
  }

  /** Waits for `prepare`. Calls it again if it failed, or if it ran for a visitor who has signed in since. */
  private async waitUntilPrepared(service: MobilityService): Promise<void> {
    const { passenger, end } = this.preparation ?? {};
    const isDone = end && passenger === this.passenger() && (await end.then(() => true).catch(() => false));
    if (!isDone) await this.prepare(service);
  }
}
