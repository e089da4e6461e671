import { SharedComponentSlot, type SharedComponentConfig } from '@core/foundation/service-modules/shared-component-config';
import { FavoriteElementType } from '@core/schedules/favorites/favorite-kinds';
import { YondraCardingSwiperShopComponent } from './shop-card/yondra-carding-swiper-shop.component';

/** The region's public-transport module. At start it is registered under the id of the current network's own service. */
export const EDITION_SERVICE_LIB: SharedComponentConfig = {
  serviceId: 'yondra',
  sourceId: null,
  cardingTypeIds: ['TRAIN', FavoriteElementType.LINE, FavoriteElementType.STOP],
  availableComponents: { [SharedComponentSlot.CARDING_SWIPER_SHOP_COMPONENT]: YondraCardingSwiperShopComponent },
};
