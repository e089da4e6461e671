/*
 * Binds the shop queries to the send method of FetchService as ready-made fields. Each field
 * initializer calls send during construction, after the base class constructor has finished.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { ActiveShopFromServiceGQL, GetProductVariantsGQL, GetShopExistGQL, ShopsFromServiceGQL } from './shops.generated';

@Service()
export class ShopsFetchService extends FetchService {
  readonly getFromService = this.send(ShopsFromServiceGQL, 'no-cache');
  readonly getActiveFromService = this.send(ActiveShopFromServiceGQL, 'no-cache');
  readonly getShopExist = this.send(GetShopExistGQL, 'no-cache');
  readonly getProductVariants = this.send(GetProductVariantsGQL, 'no-cache');
}
