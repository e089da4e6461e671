/** A position as the device reports it; a simulated one has the same form. */
export interface DevicePosition {
  coords: {
    /** Degrees. */
    latitude: number;
    longitude: number;
    /** Metres. */
    accuracy: number;
    altitude?: number | null;
    altitudeAccuracy?: number | null;
    heading?: number | null;
    speed?: number | null;
  };
  /** Milliseconds since 1970. */
  timestamp: number;
}

/** The same place as the gateway, the map and `metresBetween` take it. */
export const toCoord = ({ coords }: DevicePosition): [longitude: number, latitude: number] => [coords.longitude, coords.latitude];
