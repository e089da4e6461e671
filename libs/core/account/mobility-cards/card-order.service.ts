import { inject, Service } from '@angular/core';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { AddressType, type CreateAddressInput } from '@core/api/schema.generated';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { findMeantHit } from '@core/foundation/geocoding/meant-hit';
import type { Network } from '@core/foundation/network/network';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';

type CardVariant = NonNullable<NonNullable<Network['cardIssuer']>['product']>['variants'][number];

const FAILED = 'account.cards.request.error';

/** Orders the product that a network's card is. A free one at once; a priced one goes into the cart, and whoever pays gets it. */
@Service()
export class CardOrderService {
  private readonly record = inject(UserRecordService);
  private readonly users = inject(UserService);
  private readonly networks = inject(NetworkService);
  private readonly geocoder = inject(GeocoderService);
  private readonly orders = inject(OrderService);
  private readonly fetch = inject(OrdersFetchService);
  private readonly shops = inject(ShopsService);
  private readonly toaster = inject(ToasterService);

  /** Whether the card can be asked for now. The address is where it is sent: without one, where parcels of this passenger go. */
  readonly orderMobilityCard = async (address?: string): Promise<boolean> => {
    const product = this.networks.current()?.cardIssuer?.product;
    if (!product?.id) return true;
    const isSameUser = this.record.followSession();
    const user = await this.users.getReady();
    const [variant] = product.variants;
    if (isPriced(variant)) {
      await this.orderPaidMobilityCard(variant);
      return false;
    }
    const text = address || describeShipping(user);
    const destination = text ? await this.manageAddressToOrder(text, user) : null;
    return isSameUser() && this.orderFreeMobilityCard(variant, destination);
  };

  readonly orderFreeMobilityCard = async (
    variant: CardVariant | undefined,
    address: CreateAddressInput | null,
  ): Promise<boolean> => {
    if (!variant?.id) throw new Error('No free product variant found to order mobility card');
    const [network, userId] = [this.networks.current()?.id ?? '', this.record.getId()];
    try {
      await this.fetch.createOrderAndPay({
        items: [{ quantity: 1, productVariantId: variant.id }],
        shopId: this.shops.getShopId(),
        paymentInput: { paymentCardMetadata: { userId }, network, paymentMethodCode: 'free-order' },
        address,
        couponCode: null,
      });
    } catch {
      return this.tellFailure();
    }
    this.users.getMobilityCards().catch((error: unknown) => console.error(error)); // nobody waits for the list
    return true;
  };

  isInCart(): boolean {
    const variant = this.networks.current()?.cardIssuer?.product?.variants[0];
    return !!variant && this.orders.hasProductVariant(variant.id);
  }

  /** One card is enough: another try only shows the cart again. */
  readonly orderPaidMobilityCard = async (variant: CardVariant | undefined): Promise<boolean> => {
    if (!variant?.id) throw new Error('No product variant found to order mobility card');
    const isSameUser = this.record.followSession();
    try {
      await this.orders.getActiveOrder();
      if (isSameUser() && !this.orders.hasProductVariant(variant.id))
        await this.orders.addItemToOrder(variant.id, 1, this.shops.getShopId());
    } catch {
      return isSameUser() && this.tellFailure();
    }
    if (isSameUser()) await this.shops.openCart();
    return isSameUser();
  };

  readonly manageAddressToOrder = async (
    text: string,
    { firstName, lastName }: Pick<UserState, 'firstName' | 'lastName'>,
  ): Promise<CreateAddressInput | null> => {
    const hit = findMeantHit(await this.geocoder.search_address(text, false), text);
    if (!hit || !('address' in hit.rawData)) return null;
    const { streetNumber, streetName = '', municipality, postalCode, countryCode = 'FR' } = hit.rawData.address;
    return {
      streetLine1: streetNumber ? `${streetNumber} ${streetName}` : streetName,
      ...{ city: municipality, postalCode, countryCode },
      ...{ defaultBillingAddress: true, defaultShippingAddress: true },
      fullName: `${firstName} ${lastName}`,
    };
  };

  private tellFailure(): false {
    this.toaster.enabled({ content: FAILED });
    return false;
  }
}

export const isPriced = (variant?: CardVariant): boolean => (variant?.priceWithTax ?? 0) > 0;

function describeShipping({ addresses }: UserState): string | undefined {
  const address = addresses.find(({ associations }) => associations.some(({ type }) => type === AddressType.SHIPPING));
  return address && [address.street, address.zip, address.city].join(' ');
}
