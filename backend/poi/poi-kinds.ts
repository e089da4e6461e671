import type { PoiCategory } from '../schema.generated.ts';

/** What the points of one category have in common. */
export interface PoiKind {
  category: PoiCategory;
  /** The type of what is known of them. */
  kind: `Data${'Administration' | 'Bakery' | 'BikeRental' | 'Cafe' | 'CarPooling' | 'ChargingStation' | 'College' | 'Museum' | 'Parking'}`;
}

/** The map shows them from that zoom level on. */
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
/** Hidden until somebody asks for them. */
export const BAKERIES = aKind('DataBakery', 'open-street-map/bakery', 9, 16);
/** Has no configuration on the content network. */
export const SCHOOLS = aKind('DataCollege', 'open-street-map/school', 10, 14);
export const CAR_POOLS = aKind('DataCarPooling', 'covoit/car_pooling', 11, 12);
/** Of a partner whose points the edition "full" leaves off its map. */
export const PARTNER_CAR_PARKS = aKind('DataParking', 'designa/parking', 12, 13);
/** Bikes by the day. */
export const CARGO_BIKES = aKind('DataBikeRental', 'tobrik/bicycle_rental', 13, 13);
export const BIKE_PARKS = aKind('DataParking', 'quarnel/bicycle_parking', 14, 14);
