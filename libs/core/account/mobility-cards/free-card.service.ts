/*
 * Orders a card that has no price: free text becomes a postal address, one request creates and
 * pays the order, and a check kept per passenger tells whether such an order exists. Control runs
 * from orderTo through the geocoder to orderFreeMobilityCard, which asks that check first and
 * sends when it answers false. A send that throws asks the same check again, so an order whose
 * answer got lost still counts as placed. Until end() resets the check, a repeated call finds the
 * former order instead of making a second one.
 */
import { inject, Service } from '@angular/core';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { AddressType, type CreateAddressInput } from '@core/api/schema.generated';
import { UnknownOutcomeService } from '@core/foundation/connectivity/unknown-outcome.service';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { findMeantHit } from '@core/foundation/geocoding/meant-hit';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { NewOrdersService } from '@core/shop/order/new-orders.service';
import { ShopsService } from '@core/shop/order/shops.service';
import type { CardVariant } from './card-product';

/**
 * Written into the payment and looked for when searching the orders, so both sides must use the
 * same value.
 */
const FREE = 'free-order';
const FAILED = { content: 'account.cards.request.error' };

/** Orders a card that costs nothing, past the cart. Once for each card: a former order of which none has come yet still counts. */
@Service()
export class FreeCardService {
  private readonly record = inject(UserRecordService);
  private readonly users = inject(UserService);
  private readonly networks = inject(NetworkService);
  private readonly geocoder = inject(GeocoderService);
  private readonly fetch = inject(OrdersFetchService);
  private readonly newOrders = inject(NewOrdersService);
  private readonly shops = inject(ShopsService);
  private readonly toaster = inject(ToasterService);
  private readonly outcomes = inject(UnknownOutcomeService);
  /** Asks the shop whether there is such an order, also when its answer got lost. */
  private readonly isOrdered = perPassenger(() => async () => false);

  /** The address is where it is sent: without one, where parcels of this passenger go. */
  async orderTo(address: string | undefined, variant: CardVariant | undefined): Promise<boolean> {
    // Taken before the first wait, so that a change of passenger while the user or the address is
    // looked up ends in false and no order.
    const isSameUser = this.record.followSession();
    const user = await this.users.getReady();
    const text = address || describeShipping(user);
    // Without text, or without a usable hit, the destination is null and the order still goes out,
    // with a null address.
    const destination = text ? await this.manageAddressToOrder(text, user) : null;
    return isSameUser() && this.orderFreeMobilityCard(variant, destination);
  }

  readonly orderFreeMobilityCard = async (
    variant: CardVariant | undefined,
    address: CreateAddressInput | null,
  ): Promise<boolean> => {
    // A missing variant rejects instead of returning false, before a request is made.
    if (!variant?.id) throw new Error('No free product variant found to order mobility card');
    const isSameUser = this.record.followSession();
    // The watch has to start before the order is sent, as the check stored below searches through
    // it. If either request fails, nothing is sent, since an earlier order could then be doubled
    // unnoticed.
    const watch = await Promise.all([this.newOrders.watch(), this.isOrdered()()]).catch(() => null);
    if (!isSameUser()) return false;
    if (!watch) {
      this.toaster.enabled(FAILED);
      return false;
    }
    const [findNew, isOrdered] = watch;
    if (!isOrdered) {
      // Stored before sending because send() runs this check when the request throws. One order
      // with a "free-order" payment makes it true; an empty list makes it false.
      this.isOrdered.set(async () => (await findNew()).some(({ payments }) => payments.some(({ method }) => method === FREE)));
      const failure = await this.send(variant.id, address);
      if (!isSameUser()) return false;
      if (failure) {
        this.outcomes.tell(failure, FAILED);
        return false;
      }
    }
    this.users.getMobilityCards().catch((error: unknown) => console.error(error)); // nobody waits for the list
    return true;
  };

  /** The card is there: the next one needs an order of its own. */
  end(): void {
    this.isOrdered.set(async () => false);
  }

  readonly manageAddressToOrder = async (
    text: string,
    { firstName, lastName }: Pick<UserState, 'firstName' | 'lastName'>,
  ): Promise<CreateAddressInput | null> => {
    const hit = findMeantHit(await this.geocoder.search_address(text, false), text);
    // The caller gets null both when nothing fits the text and when the hit carries no address.
    if (!hit || !('address' in hit.rawData)) return null;
    // Number "12" and street "Rue Haute" give "12 Rue Haute"; without a number the street stands
    // alone. A missing country counts as France.
    const { streetNumber, streetName = '', municipality, postalCode, countryCode = 'FR' } = hit.rawData.address;
    return {
      streetLine1: streetNumber ? `${streetNumber} ${streetName}` : streetName,
      city: municipality,
      postalCode,
      countryCode,
      defaultBillingAddress: true,
      defaultShippingAddress: true,
      fullName: `${firstName} ${lastName}`,
    };
  };

  /** Null when the order is there, else why it isn't. */
  private async send(productVariantId: string, address: CreateAddressInput | null): Promise<Error | null> {
    const [network, userId] = [this.networks.current()?.id ?? '', this.record.getId()];
    try {
      await this.fetch.createOrderAndPay({
        items: [{ quantity: 1, productVariantId }],
        shopId: this.shops.getShopId(),
        paymentInput: { paymentCardMetadata: { userId }, network, paymentMethodCode: FREE },
        address,
        couponCode: null,
      });
      return null;
    } catch (error) {
      // The first call fetches this passenger's check, the second runs it. If the check fails too,
      // the order counts as not placed and the first error is returned.
      return (await this.isOrdered()().catch(() => false)) ? null : (error as Error);
    }
  }
}

function describeShipping({ addresses }: UserState): string | undefined {
  // Takes the first address marked for shipping. Without one the result is undefined, and orderTo
  // goes on without a destination.
  const address = addresses.find(({ associations }) => associations.some(({ type }) => type === AddressType.SHIPPING));
  return address && [address.street, address.zip, address.city].join(' ');
}
