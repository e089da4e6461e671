/*
 * Asks the current shop for places and fares, and brings the answers into the form that the fare
 * search shows. Places become options with a readable name. Fares are sorted by the position of
 * their product and, if the configuration says so, get the price of the route first. The answers
 * themselves are never changed: new arrays and objects are built where something differs.
 */
import { inject, Service } from '@angular/core';
import { FaresFetchService } from '@core/api/fares/fares-fetch.service';
import type { GetFaresSuggestionsQuery } from '@core/api/fares/fares.generated';
import type { SelectOption } from '@core/design/inputs/select/select-option';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import type { ProductVariant } from '@core/shop/catalogue/product';
import { ShopsService } from '@core/shop/order/shops.service';
import { describeWay, nameOf } from './way';

type Fares = NonNullable<NonNullable<GetFaresSuggestionsQuery['shop']>['fares']>['fares'];

/** A product with its price between two places. */
export type FareSuggestion = Fares[number] & { productVariant: Pick<ProductVariant, 'way'> };

interface SourceSearch {
  search?: string;
  limit?: number;
}

/** The fares of the network's shop, by origin and destination. The methods resolve to null if the shop has no answer. */
@Service()
export class FaresService {
  private readonly fares = inject(FaresFetchService);
  private readonly shops = inject(ShopsService);
  private readonly i18n = inject(I18nService);
  /**
   * Read once, when the service is created.
   */
  private readonly useDynamicFares = inject(ConfigService).getConfig('shop.buy.decision-helper.use-dynamic-fares');

  async getOrigins({ search, limit }: SourceSearch): Promise<SelectOption[] | null> {
    const source = { shopId: this.shops.getShopId(), search: { source: { contains: search } }, limit };
    return this.toOptions((await this.fares.getOrigins(source)).data?.shop?.faresOrigins);
  }

  async getDestinations({ search, limit }: SourceSearch): Promise<SelectOption[] | null> {
    const source = { shopId: this.shops.getShopId(), search: { source: { contains: search } }, limit };
    return this.toOptions((await this.fares.getDestinations(source)).data?.shop?.faresDestinations);
  }

  /** Returns the fares in the order that the shop has set. */
  async getSuggestions({ origin, destination }: { origin: string; destination: string }): Promise<FareSuggestion[] | null> {
    const search = { origin: { contains: origin }, destination: { contains: destination } };
    const { data } = await this.fares.getSuggestions({ shopId: this.shops.getShopId(), search });
    const fares = data?.shop?.fares?.fares;
    // Null means that the answer holds no list, unlike an empty list, which means that no fare was
    // found.
    if (!fares) return null;
    // `sort` works in place, so without a copy it would reorder the array of the answer. `map`
    // already returns a new one.
    const shown = this.useDynamicFares ? fares.map((fare) => this.priceByWay(fare)) : [...fares];
    const placeOf = ({ productVariant }: FareSuggestion) => productVariant.customFields?.position ?? 0;
    // Products without a position count as 0. Equal positions keep the order of the answer, as the
    // sort is stable.
    return shown.sort((a, b) => placeOf(a) - placeOf(b));
  }

  /** Gives the product the price for these two places. A ticket that is valid everywhere keeps its own price. */
  private priceByWay(fare: FareSuggestion): FareSuggestion {
    const { customPrice: price, productVariant } = fare;
    const way = describeWay(fare, this.everywhere());
    // Both prices get the same amount. A fare from "Gare" to "Centre" with a `customPrice` of 150
    // shows 150 instead of the product's own price, and "Gare - Centre" as its way. From "ALL" to
    // "all" there is no way, and the fare is returned untouched.
    return way ? { ...fare, productVariant: { ...productVariant, price, priceWithTax: price, way } } : fare;
  }

  private toOptions(places: string[] | undefined): SelectOption[] | null {
    // The id stays the shop's own code, because the search for fares sends it back; only the name
    // is translated. An empty list stays empty, a missing one becomes null.
    return places?.map((id) => ({ id, name: nameOf(id, this.everywhere()) })) ?? null;
  }

  private everywhere(): string {
    return this.i18n.instant('quenvo.core.shop.buy.decision-helper.all');
  }
}
