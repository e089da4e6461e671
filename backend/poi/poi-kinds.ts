import type { PoiCategory } from '../schema.generated.ts';

/** Properties shared by all points of a category. */
export interface PoiKind {
  category: PoiCategory;
  /** GraphQL type of the details. */
  kind: `Data${'Administration' | 'Bakery' | 'BikeRental' | 'Cafe' | 'CarPooling' | 'ChargingStation' | 'College' | 'Museum' | 'Parking'}`;
}

/** Makes a category. `displayDistanceMin` is the zoom level from which the map shows its points. */
const aKind = (kind: PoiKind['kind'], id: string, position: number, displayDistanceMin: number): PoiKind => {
  const [source, category] = id.split('/');
  return { kind, category: { source, category, position, displayDistanceMin, displayDistanceMax: 22 } };
};

export const BIKES = aKind('DataBikeRental', 'pedralo/bicycle_rental', 1, 12);
export const CHARGING = aKind('DataChargingStation', 'izivia/charging-station', 2, 13);
export const CAR_PARKS = aKind('DataParking', 'open-street-map/parking', 3, 13);
export const SHARED_CARS = aKind('DataParking', 'citiz/car_sharing', 4, 13);
export const RESERVED = aKind('DataParking', 'open-street-map/parking_pmr', 5, 15);
export const LIBRARIES = aKind('DataAdministration', 'open-street-map/library', 6, 14);
export const MUSEUMS = aKind('DataMuseum', 'open-street-map/museum', 7, 14);
export const CAFES = aKind('DataCafe', 'open-street-map/cafe', 8, 16);
/** Hidden until the passenger chooses them in the filter. */
export const BAKERIES = aKind('DataBakery', 'open-street-map/bakery', 9, 16);
/** The content network has no configuration for this category. */
export const SCHOOLS = aKind('DataCollege', 'open-street-map/school', 10, 14);
export const CAR_POOLS = aKind('DataCarPooling', 'covoit/car_pooling', 11, 12);
/** Car parks of a partner. The edition "full" doesn't show them on its map. */
export const PARTNER_CAR_PARKS = aKind('DataParking', 'designa/parking', 12, 13);
/** Bikes that are lent by the day. */
export const CARGO_BIKES = aKind('DataBikeRental', 'tobrik/bicycle_rental', 13, 13);
export const BIKE_PARKS = aKind('DataParking', 'quarnel/bicycle_parking', 14, 14);
