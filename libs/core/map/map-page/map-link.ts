import type { AddressMap, AddressMapType } from '@core/foundation/addresses/address-map';
import { pageLink } from '@core/foundation/navigation/page-link';

export interface MapPageState {
  type?: AddressMapType;
  data?: AddressMap;
  /** Whether the planner opens, with the place as its destination. */
  isItinerary?: boolean;
  /** Mode of transport for the first journey, called as the planner's tab. */
  mode?: string;
  /** The only mobility service whose stations are shown. */
  service?: string;
  /** Whether the planner opens with the journeys that the passenger last looked at. */
  openItineraryPanel?: boolean;
  openFilterPanel?: boolean;
  /** Whether the map starts from the beginning, even if the page is open already. */
  reset?: boolean;
}

export const mapLink = pageLink<MapPageState>('/map-quenvo');
