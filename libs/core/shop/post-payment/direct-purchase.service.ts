import { inject, Service } from '@angular/core';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { UserService } from '@core/identity/user/user.service';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { PaymentSendingService, type Attempt } from '@core/payment/sending/payment-sending.service';
import { JackpotPaymentService } from '@core/payment/wallet/jackpot-payment.service';
import type { ProductVariant } from '@core/shop/catalogue/product';
import type { Order } from '@core/shop/order/order';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';

/** From the wallet, a purchase is paid at once. By "post-payment", the default card pays next month. */
export type DirectMethod = 'wallet' | 'post-payment';

export interface PaymentMeans {
  hasCard: boolean;
  /** Money in the wallet, in minor units. Undefined if the request for it failed. */
  balance?: number;
  hasWallet: boolean;
}

export interface Purchase {
  product: ProductVariant;
  quantity: number;
  method: DirectMethod;
  /** The service whose wallet shows the ticket. */
  service: { id: string };
}

/** Buys a product without the cart: one request makes the order and pays it. */
@Service({ autoProvided: false })
export class DirectPurchaseService {
  private readonly fetch = inject(OrdersFetchService);
  private readonly users = inject(UserService);
  private readonly record = inject(UserRecordService);
  private readonly networks = inject(NetworkService);
  private readonly shops = inject(ShopsService);
  private readonly orders = inject(OrderService);
  private readonly cards = inject(CbPaymentService);
  private readonly wallets = inject(JackpotPaymentService);
  private readonly sending = inject(PaymentSendingService);

  /** Rejects if the cards can't be loaded. If only the wallet can't, the card still pays. */
  async loadMeans(priceCents: number): Promise<PaymentMeans> {
    const [cards, wallet] = await Promise.all([
      this.cards.loadCards(),
      inTime(this.loadWallet(priceCents)).catch((error: unknown) => {
        console.error(error);
        return { hasWallet: false };
      }),
    ]);
    return { hasCard: cards.length > 0, ...wallet };
  }

  /**
   * Resolves to false if the purchase can be tried again. Otherwise `end` gets whether it is paid, or undefined if that is
   * unknown, and the order's id.
   */
  buy(sheet: Attempt['sheet'], end: Attempt['end'], { product, quantity, method, service }: Purchase): Promise<boolean> {
    let orderId: string | undefined;
    return this.sending.pay({
      wish: { kind: 'purchase', amount: product.priceWithTax * quantity, subject: product.id, service },
      sheet,
      send: async () => {
        const order = await this.createOrder(product, quantity, method);
        orderId = order.id;
        this.tellCart(product, order).catch((error: unknown) => console.error(error)); // the order is paid, even if this fails
        return true;
      },
      end: (isPaid, id) => end(isPaid, orderId ?? id),
    });
  }

  private async createOrder({ id }: ProductVariant, quantity: number, paymentMethodCode: DirectMethod): Promise<Order> {
    const [userId, network, shopId] = [this.record.getId(), this.networks.getId(), this.shops.getShopId()];
    const paymentCardMetadata = { userId, account: shopId };
    const { data } = await this.fetch.createOrderAndPay({
      items: [{ quantity, productVariantId: id }],
      shopId,
      paymentInput: { paymentCardMetadata, network, paymentMethodCode },
      couponCode: null,
    });
    const order = data?.createOrderAndPay.order;
    if (!order) throw new Error('The purchase has no answer');
    return order;
  }

  /** Updates the cart after the purchase. Other products in it stay there at the next visit of the shop. */
  private tellCart({ product }: ProductVariant, order: Order): Promise<Order | null> {
    return product.customFields?.autoActivation ? this.orders.getActiveOrder() : this.orders.setState(order);
  }

  private async loadWallet(priceCents: number): Promise<Pick<PaymentMeans, 'balance' | 'hasWallet'>> {
    await this.users.getReady();
    const balance = (await this.users.getUserWalletBalance())?.walletBalance ?? 0;
    return { balance, hasWallet: balance >= priceCents && (await this.wallets.isJackpotActivated()).length > 0 };
  }
}
