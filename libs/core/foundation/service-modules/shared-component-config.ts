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
  /** The part of a service id after its first ":". */
  serviceId: string;
  /** The source of points of interest, or the type of home card, that the module shows. */
  sourceId: string | null;
  availableComponents: Partial<Record<SharedComponentSlot, Type<unknown>>>;
  /** Further types of home card that the module shows. */
  cardingTypeIds?: string[];
  /** The service that issues the 2D barcodes on the tickets. "wordline" is the one that is built in. */
  CB2DService?: 'wordline' | Cb2dScheme;
  /** Whether an outside operator adds a code to each validation. The wallet then waits for it. */
  haveExternalQRCode?: boolean;
}
