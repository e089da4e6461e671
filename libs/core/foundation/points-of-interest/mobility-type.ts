/** Pseudo-modes of the mobility filters. */
export enum MobilityType {
  BICYCLE_RENTAL = 'bicycle_rental',
  BICYCLE_RENT = 'BICYCLE_RENT',
  PARKING = 'parking',
  SCOOTER = 'scooter',
}
