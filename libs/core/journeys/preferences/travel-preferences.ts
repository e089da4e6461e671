import { GeoveloProfile } from '@core/api/schema.generated';

/** How the passenger rides a bike, and how far a shared car may be. */
export interface TravelPreferences {
  geovelo: {
    eBike: boolean;
    profile: GeoveloProfile;
  };
  karos: {
    /** Kilometres around either end. */
    departureRadius: number;
    arrivalRadius: number;
    /** Seconds before and after the wanted time. */
    deltaTime: number;
  };
}

export const DEFAULT__PREFERENCES: TravelPreferences = {
  geovelo: { eBike: false, profile: GeoveloProfile.MEDIAN },
  karos: { departureRadius: 10, arrivalRadius: 10, deltaTime: 1800 },
};
