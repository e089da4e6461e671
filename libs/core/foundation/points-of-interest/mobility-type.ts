/** Kinds of vehicle in the mobility filters that aren't modes of public transport. */
export enum MobilityType {
  BICYCLE_RENTAL = 'bicycle_rental',
  BICYCLE_RENT = 'BICYCLE_RENT',
  PARKING = 'parking',
  SCOOTER = 'scooter',
}
