/*
 * Describes the car-pooling module as plain data: the source it belongs to and the component that
 * fills each slot. Code that knows only a slot can find the component through this object.
 */
import { SourcesEnum } from '@core/foundation/network/services';
import { SharedComponentSlot, type SharedComponentConfig } from '@core/foundation/service-modules/shared-component-config';
import { CovoitActivationComponent } from './activation/covoit-activation.component';
import { CovoitHomeBodyComponent } from './covoit-home-body.component';
import { CovoitMobilityCardComponent } from './covoit-mobility-card.component';
import { CovoitPoiDetailComponent } from './covoit-poi-detail.component';
import { CovoitShopCardComponent } from './covoit-shop-card.component';
import { CovoitSecretCodeComponent } from './covoit-secret-code.component';
import { CovoitWalletComponent } from './covoit-wallet.component';

/**
 * A slot holds one component, and a component that isn't listed can't be found through this
 * configuration. Both ids use SourcesEnum.COVOIT, the value that the mobility card also passes to
 * the map as its mode.
 */
export const COVOIT_SERVICE_LIB: SharedComponentConfig = {
  serviceId: SourcesEnum.COVOIT,
  sourceId: SourcesEnum.COVOIT,
  CB2DService: 'wordline',
  haveExternalQRCode: true,
  availableComponents: {
    [SharedComponentSlot.SECRET_CODE_COMPONENT]: CovoitSecretCodeComponent,
    [SharedComponentSlot.DETAIL_POI_SERVICE_COMPONENT]: CovoitPoiDetailComponent,
    [SharedComponentSlot.CARDING_SWIPER_SHOP_COMPONENT]: CovoitShopCardComponent,
    [SharedComponentSlot.CARDING_SWIPER_HOME_BODY_COMPONENT]: CovoitHomeBodyComponent,
    [SharedComponentSlot.MOBILITY_CARD_COMPONENT]: CovoitMobilityCardComponent,
    [SharedComponentSlot.WALLET_ACCOUNT]: CovoitWalletComponent,
    [SharedComponentSlot.SERVICE_ACTIVATION_MODAL_COMPONENT]: CovoitActivationComponent,
  },
};
