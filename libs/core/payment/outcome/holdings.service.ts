import { inject, Service } from '@angular/core';
import { DebtsFetchService } from '@core/api/debts/debts-fetch.service';
import { JackpotsFetchService } from '@core/api/jackpots/jackpots-fetch.service';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { SortOrder } from '@core/api/schema.generated';
import { answered } from '@core/shop/order/order';
import { ShopsService } from '@core/shop/order/shops.service';
import type { PaymentWish } from '@core/shop/order/kept-payments.service';
import { readCart, readDebts, readOrders, readTransfers, type Holding } from './payment-outcome';

/** Number of the wallet's latest operations among which a transfer is looked for. */
const LATEST = 25;

/** Loads the shop's records among which a payment would be found. Rejects if the shop doesn't answer. */
@Service()
export class HoldingsService {
  private readonly orders = inject(OrdersFetchService);
  private readonly debts = inject(DebtsFetchService);
  private readonly jackpots = inject(JackpotsFetchService);
  private readonly shops = inject(ShopsService);

  async find({ kind, order, invoiceId }: PaymentWish): Promise<Holding> {
    if (kind === 'cart') return readCart(await this.findOrder(order?.id ?? ''));
    if (kind === 'debt') return readDebts(await this.findDebts(), invoiceId ?? '');
    return kind === 'transfer' ? readTransfers(await this.findOperations()) : readOrders(await this.findOrders());
  }

  /** Finds an order by its id, even if it is paid and therefore isn't the cart any more. */
  async findOrder(orderId: string) {
    const { data } = await this.orders.getUserOrderState({ orderId, shopId: this.shops.getShopId() });
    return answered(data?.me?.order);
  }

  async findDebts() {
    return answered((await this.debts.getAll({ shop: this.shops.getShopId() })).data?.me?.debtInvoices);
  }

  /** Loads the passenger's orders, the latest first. */
  async findOrders() {
    const input = { options: { sort: { createdAt: SortOrder.DESC } } };
    return answered((await this.orders.getAll({ input, shopId: this.shops.getShopId() })).data?.me?.orders).items;
  }

  private async findOperations() {
    const wallet = { search: { shopAccount: this.shops.getShopId() }, sort: { createdAt: SortOrder.DESC } };
    return answered((await this.jackpots.getJackpot({ ...wallet, limit: LATEST, offset: 0 })).data?.me).walletOperations
      .operations;
  }
}
