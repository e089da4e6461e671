import type { AddressMap, AddressMapType } from '@core/foundation/addresses/address-map';
import { pageLink } from '@core/foundation/navigation/page-link';

export interface MapPageState {
  type?: AddressMapType;
  data?: AddressMap;
  /** Opens the planner, with the place as its destination. */
  isItinerary?: boolean;
  /** By what the first way is planned, as the planner's tabs are called. */
  mode?: string;
  /** Of all mobility services, only the stations of this one are shown. */
  service?: string;
  /** A journey goes on. */
  openItineraryPanel?: boolean;
  openFilterPanel?: boolean;
  /** Everything begins anew, also on a map that is shown. */
  reset?: boolean;
}

export const mapLink = pageLink<MapPageState>('/map-quenvo');
