import { inject, Service } from '@angular/core';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { AddressType, type CreateAddressInput } from '@core/api/schema.generated';
import { WrittenAddressesService } from '@core/foundation/addresses/written-addresses.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { describeAddress } from '@core/identity/required-information/requirement-forms.service';
import { UserService } from '@core/identity/user/user.service';
import { CartChangesService } from '@core/shop/order/cart-changes.service';
import { NewOrdersService } from '@core/shop/order/new-orders.service';
import { isBeingPaid } from '@core/shop/order/order';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { findCardLine, findCardVariant, type CardVariant } from './card-product';
import { CardReplacementService } from './card-replacement.service';

const FREE = 'free-order';
const FAILED = { content: 'account.cards.request.error' } satisfies Toast;

/** Runs after an order. Resolves to whether the card exists. */
type Next = () => Promise<boolean>;
const nothing: Next = async () => true;

/**
 * Orders the network's card from its shop. A free card is ordered at once, without the cart, and only once: an earlier order that
 * hasn't led to a card yet still counts. A card with a price goes into the cart, and is issued after the payment.
 */
@Service()
export class CardOrderService {
  private readonly record = inject(UserRecordService);
  private readonly users = inject(UserService);
  private readonly networks = inject(NetworkService);
  private readonly written = inject(WrittenAddressesService);
  private readonly fetch = inject(OrdersFetchService);
  private readonly newOrders = inject(NewOrdersService);
  private readonly changes = inject(ChangesService);
  private readonly cart = inject(CartChangesService);
  private readonly orders = inject(OrderService);
  private readonly shops = inject(ShopsService);
  private readonly pages = inject(PagesService);
  private readonly toaster = inject(ToasterService);
  private readonly replacements = inject(CardReplacementService);
  /** Asks the shop whether the free card is ordered already, which also finds an order that got no answer. */
  private readonly isOrdered = perPassenger(() => async () => false);

  /**
   * Orders the card if the shop sells it, then calls `next`, which requests it from the network. `next` isn't called for a card
   * with a price: the shop issues that one after the payment.
   */
  readonly orderMobilityCard = async (address?: string, next = nothing): Promise<boolean> => {
    if (!this.networks.current()?.cardIssuer?.product?.id) return next();
    const variant = this.findVariant();
    if (this.isPriced()) {
      await this.orderPaidMobilityCard(variant);
      return false;
    }
    const isSameUser = this.record.followSession();
    const user = await this.users.getReady();
    const text = address || describeAddress(user, AddressType.SHIPPING);
    const destination = text ? await this.manageAddressToOrder(text, user) : null;
    return isSameUser() && this.orderFreeMobilityCard(variant, destination, next);
  };

  /** Orders a free card. Without an address, the card is sent to the passenger's delivery address in the shop. */
  readonly orderFreeMobilityCard = async (
    variant: CardVariant | undefined,
    address: CreateAddressInput | null,
    next = nothing,
  ): Promise<boolean> => {
    const productVariantId = variant?.id;
    if (!productVariantId) throw new Error('No free product variant found to order mobility card');
    let isThere = false;
    await this.changes.make({
      what: 'free mobility card',
      note: async () => {
        if (await this.isOrdered()()) return;
        const findNew = await this.newOrders.watch();
        this.isOrdered.set(async () => (await findNew()).some(({ payments }) => payments.some(({ method }) => method === FREE)));
      },
      send: async () => (await this.isOrdered()()) || this.orderFree(productVariantId, address),
      look: () => this.isOrdered()(),
      done: async () => {
        this.users.getMobilityCards().catch((error: unknown) => console.error(error)); // only refreshes the list
        isThere = await next();
      },
      failed: FAILED,
    });
    return isThere;
  };

  /** Adds a card to the cart, unless the cart holds one already, and shows the cart. */
  readonly orderPaidMobilityCard = async (variant: CardVariant | undefined): Promise<boolean> => {
    if (!variant?.id) throw new Error('No product variant found to order mobility card');
    const [isSameUser, isHere] = [this.record.followSession(), this.pages.followPage()];
    let isShown = false;
    const showCart = async () => {
      isShown = await this.showCart(isHere);
    };
    const order = await this.orders.getActiveOrder().catch((error: unknown) => (console.error(error), undefined));
    if (!isSameUser()) return false;
    if (order === undefined) this.toaster.enabled(FAILED);
    else if (this.orders.hasProductVariant(variant.id)) await showCart();
    else await this.cart.add(variant.id, 1, {}, { done: showCart, failed: FAILED });
    return isShown;
  };

  /** Forgets the order for a card that exists, so that the next card gets an order of its own. */
  end(): void {
    this.isOrdered.set(async () => false);
  }

  /** Whether a new card costs something. */
  isPriced(): boolean {
    return (this.findVariant()?.priceWithTax ?? 0) > 0;
  }

  isInCart(): boolean {
    return !!this.findLine();
  }

  /**
   * Removes an unpaid card from the cart. Where the network gives only one card, a passenger who has one would pay for another
   * and not get it.
   */
  async takeOutOfCart(): Promise<void> {
    const line = this.isUnpaid() && this.findLine();
    if (line) await this.orders.removeOrderLine(line, this.shops.getShopId()).catch((error: unknown) => console.error(error));
  }

  readonly manageAddressToOrder = async (
    text: string,
    { firstName, lastName }: Pick<UserState, 'firstName' | 'lastName'>,
  ): Promise<CreateAddressInput | null> => {
    const address = await this.written.find(text);
    if (!address) return null;
    const { street, streetLine2, city, zip, countryCode } = address;
    return {
      streetLine1: [street, streetLine2].filter(Boolean).join(', '),
      city,
      postalCode: zip,
      countryCode,
      defaultBillingAddress: true,
      defaultShippingAddress: true,
      fullName: `${firstName} ${lastName}`,
    };
  };

  /**
   * Disables the card in use, where the new one requires that, then opens the cart. If the passenger has left the page, no card
   * is disabled and the new one leaves the cart.
   */
  private async showCart(isHere: () => boolean): Promise<boolean> {
    const isSameUser = this.record.followSession();
    let isAwaited = isHere();
    const openCart = async () => {
      if (!isAwaited) {
        this.replacements.tellNumber();
        return false;
      }
      const cart = await this.shops.openCart();
      void cart?.onWillDismiss().then(() => isSameUser() && this.isUnpaid() && this.replacements.tellNumber());
      return isSameUser();
    };
    if (!isAwaited) this.toaster.enabled(FAILED);
    else if (await this.replacements.makeRoom(openCart)) return true;
    isAwaited = false;
    if (isSameUser()) await this.takeOutOfCart();
    return false;
  }

  private orderFree(productVariantId: string, address: CreateAddressInput | null) {
    const [network, userId] = [this.networks.getId(), this.record.getId()];
    return this.fetch.createOrderAndPay({
      items: [{ quantity: 1, productVariantId }],
      shopId: this.shops.getShopId(),
      paymentInput: { paymentCardMetadata: { userId }, network, paymentMethodCode: FREE },
      address,
      couponCode: null,
    });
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
