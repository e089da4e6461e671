/*
 * Hands each of the six journey and trip operations to the inherited send while the service is
 * being constructed, and keeps what comes back as a readonly member. The six calls differ in their
 * operation and share the 'no-cache' setting.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import {
  GetTripsGQL,
  ItineraryCalculatorGeoveloGQL,
  ItineraryCalculatorKarosGQL,
  JourneysRequestFluoGQL,
  JourneysRequestNavitiaGQL,
  JourneysRequestOTPGQL,
} from './journeys.generated';

@Service()
export class JourneysFetchService extends FetchService {
  readonly getFluoJourney = this.send(JourneysRequestFluoGQL, 'no-cache');
  readonly getNavitiaJourney = this.send(JourneysRequestNavitiaGQL, 'no-cache');
  readonly getOTPJourney = this.send(JourneysRequestOTPGQL, 'no-cache');
  readonly getGeoveloJourney = this.send(ItineraryCalculatorGeoveloGQL, 'no-cache');
  readonly getKarosJourney = this.send(ItineraryCalculatorKarosGQL, 'no-cache');
  readonly getTrips = this.send(GetTripsGQL, 'no-cache');
}
