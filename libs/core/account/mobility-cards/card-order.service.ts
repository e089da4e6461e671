import { inject, Service } from '@angular/core';
import { UnknownOutcomeService } from '@core/foundation/connectivity/unknown-outcome.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { isBeingPaid } from '@core/shop/order/order';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { findCardLine, findCardVariant, type CardVariant } from './card-product';
import { CardReplacementService } from './card-replacement.service';
import { FreeCardService } from './free-card.service';

/** Orders the product that a network's card is. A free one at once; a priced one goes into the cart, and whoever pays gets it. */
@Service()
export class CardOrderService {
  private readonly record = inject(UserRecordService);
  private readonly networks = inject(NetworkService);
  private readonly orders = inject(OrderService);
  private readonly shops = inject(ShopsService);
  private readonly outcomes = inject(UnknownOutcomeService);
  private readonly free = inject(FreeCardService);
  private readonly replacements = inject(CardReplacementService);

  /** Whether the card can be asked for now. */
  readonly orderMobilityCard = async (address?: string): Promise<boolean> => {
    if (!this.networks.current()?.cardIssuer?.product?.id) return true;
    const variant = this.findVariant();
    if (!this.isPriced()) return this.free.orderTo(address, variant);
    await this.orderPaidMobilityCard(variant);
    return false;
  };

  /** One card is enough: another try only shows the cart again. The one in use goes before the new one can be paid. */
  readonly orderPaidMobilityCard = async (variant: CardVariant | undefined): Promise<boolean> => {
    if (!variant?.id) throw new Error('No product variant found to order mobility card');
    const isSameUser = this.record.followSession();
    try {
      await this.orders.getActiveOrder();
      if (isSameUser() && !this.orders.hasProductVariant(variant.id))
        await this.orders.addItemToOrder(variant.id, 1, this.shops.getShopId());
    } catch (error) {
      if (isSameUser()) this.outcomes.tell(error, { content: 'account.cards.request.error' });
      return false;
    }
    if (!isSameUser()) return false;
    if (!(await this.replacements.makeRoom())) {
      if (isSameUser()) await this.takeOutOfCart();
      return false;
    }
    const cart = await this.shops.openCart();
    void cart?.onWillDismiss().then(() => isSameUser() && this.isUnpaid() && this.replacements.tellNumber());
    return isSameUser();
  };

  /** Whoever asks for a new card pays for it. */
  isPriced(): boolean {
    return (this.findVariant()?.priceWithTax ?? 0) > 0;
  }

  isInCart(): boolean {
    return !!this.findLine();
  }

  /** Whoever has a card could pay for another one, and not get it. */
  async takeOutOfCart(): Promise<void> {
    const line = this.isUnpaid() && this.findLine();
    if (line) await this.orders.removeOrderLine(line, this.shops.getShopId()).catch((error: unknown) => console.error(error));
  }

  private findVariant(): CardVariant | undefined {
    return findCardVariant(this.networks.current());
  }

  private findLine() {
    return findCardLine(this.orders.current(), this.networks.current());
  }

  private isUnpaid(): boolean {
    const order = this.orders.current();
    return !!order && !isBeingPaid(order);
  }
}
