import type { TransferType } from '@core/api/schema.generated';
import type { Journey, JourneyGeovelo, JourneyKaros, PlannedJourney } from '@core/journeys/planners/planned-journey';

/** What cards and details say of a journey, worked out once for each answer. */
export interface JourneyDisplay {
  /** "4,2km" */
  distance: string;
  /** How long it takes: "1h05", or "25min". */
  requestedDateTime: string;
  /** "HH:mm" */
  departureTime: string;
  arrivalTime: string;
  listTransportType: { transferType: TransferType; commercialMode?: string | null }[];
  /** Whole minutes. */
  timeToWalk: number;
  /** Too many steps for all of them to be drawn. */
  isMinified: boolean;
}

export type Shown<J extends PlannedJourney> = Omit<J, 'requestedDateTime' | 'sections'> &
  JourneyDisplay & { sections: (J['sections'][number] & { icon?: string })[] };

export type ShownJourney = Shown<Journey> | Shown<JourneyGeovelo> | Shown<JourneyKaros>;
