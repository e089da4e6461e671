import type { TransferType } from '@core/api/schema.generated';
import type { Journey, JourneyGeovelo, JourneyKaros, PlannedJourney } from '@core/journeys/planners/planned-journey';

/** Values that cards and details show of a journey. They are computed once for each answer. */
export interface JourneyDisplay {
  /** "4,2km" */
  distance: string;
  /** Duration of the journey: "1h05" or "25min". */
  requestedDateTime: string;
  /** "HH:mm" */
  departureTime: string;
  arrivalTime: string;
  listTransportType: { transferType: TransferType; commercialMode?: string | null }[];
  /** Minutes on foot, rounded down. */
  timeToWalk: number;
  /** Whether there are so many steps that the card leaves out the walks. */
  isMinified: boolean;
}

export type Shown<J extends PlannedJourney> = Omit<J, 'requestedDateTime' | 'sections'> &
  JourneyDisplay & { sections: (J['sections'][number] & { icon?: string })[] };

export type ShownJourney = Shown<Journey> | Shown<JourneyGeovelo> | Shown<JourneyKaros>;
