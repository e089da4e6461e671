/** A position as the device reports it. Simulated ones have the same form. */
export interface DevicePosition {
  coords: {
    /** In degrees. */
    latitude: number;
    longitude: number;
    /** In metres. */
    accuracy: number;
    altitude?: number | null;
    altitudeAccuracy?: number | null;
    heading?: number | null;
    speed?: number | null;
  };
  /** In milliseconds since 1970. */
  timestamp: number;
}

/** The position as a pair, as the gateway, the map and `metresBetween` take it. */
export const toCoord = ({ coords }: DevicePosition): [longitude: number, latitude: number] => [coords.longitude, coords.latitude];
