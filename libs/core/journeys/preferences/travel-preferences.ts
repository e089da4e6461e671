import { GeoveloProfile } from '@core/api/schema.generated';

/** The passenger's preferences for journeys by bike and by car pool. */
export interface TravelPreferences {
  geovelo: {
    eBike: boolean;
    profile: GeoveloProfile;
  };
  karos: {
    /** Distance between an end of the journey and the meeting place, in kilometres. */
    departureRadius: number;
    arrivalRadius: number;
    /** Time that the journey may lie before or after the wanted one, in seconds. */
    deltaTime: number;
  };
}

export const DEFAULT__PREFERENCES: TravelPreferences = {
  geovelo: { eBike: false, profile: GeoveloProfile.MEDIAN },
  karos: { departureRadius: 10, arrivalRadius: 10, deltaTime: 1800 },
};
