import type { SharedComponentConfig } from '../core/foundation/service-modules/shared-component-config';

/** The region's public-transport module; it is registered under the name of the current network's service. */
export const EDITION_SERVICE_LIB: SharedComponentConfig = {
  serviceId: 'yondra',
  sourceId: null,
  cardingTypeIds: ['TRAIN', 'lines', 'stops'],
  availableComponents: {},
};
