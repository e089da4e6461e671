import type { AddressMap, AddressMapType } from '@core/foundation/addresses/address-map';
import { pageLink } from '@core/foundation/navigation/page-link';

export interface MapPageState {
  type?: AddressMapType;
  data?: AddressMap;
  /** A journey goes on. */
  openItineraryPanel?: boolean;
  /** Everything begins anew, also on a map that is shown. */
  reset?: boolean;
}

export const mapLink = pageLink<MapPageState>('/map-quenvo');
