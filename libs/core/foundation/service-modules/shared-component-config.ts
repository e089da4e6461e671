import type { Type } from '@angular/core';
import type { Cb2dScheme } from '@core/tickets/barcode-vendor/cb2d-scheme';

/** The places in core screens that a service module can fill. */
export enum SharedComponentSlot {
  I18N = 'i18n',
  CARDING_SWIPER_SHOP_COMPONENT = 'carding-swiper-shop-component',
  CARDING_SWIPER_HOME_BODY_COMPONENT = 'carding-swiper-home-body-component',
  DETAIL_POI_SERVICE_COMPONENT = 'detail-poi-service-component',
  MOBILITY_CARD_COMPONENT = 'mobility-card',
  WALLET_ACCOUNT = 'wallet-account',
  SECRET_CODE_COMPONENT = 'secret-code-component',
  SERVICE_ACTIVATION_MODAL_COMPONENT = 'activation-modal-component',
}

/** What one service module adds to the screens of the core. */
export interface SharedComponentConfig {
  /** The part after ":" of a service id. */
  serviceId: string;
  /** Source of the points of interest, or home-card type, that the module shows. */
  sourceId: string | null;
  availableComponents: Partial<Record<SharedComponentSlot, Type<unknown>>>;
  /** Further home-card types that the module serves. */
  cardingTypeIds?: string[];
  /** Tickets carry the 2D barcode: "wordline" is the built-in vendor service. */
  CB2DService?: 'wordline' | Cb2dScheme;
  /** Validations carry a code of an outside operator, which the wallet waits for. */
  haveExternalQRCode?: boolean;
}
