import { inject, Service } from '@angular/core';
import { defer, retry, type Observable } from 'rxjs';
import { ConduentFareFetchService } from '@core/api/conduent-fare/conduent-fare-fetch.service';
import type { GetConduentFaresQuery } from '@core/api/conduent-fare/conduent-fare.generated';
import type { Journey } from '@core/journeys/planners/planned-journey';
import { journeyToJourneyArgs } from './journey-args';

/** The operator's products that fit one section of a journey. */
export type SectionFare = NonNullable<GetConduentFaresQuery['getConduentFares']>[number];

/** Fares that an outside ticketing operator computes for a signed-in customer. */
@Service()
export class ConduentFareService {
  private readonly fares = inject(ConduentFareFetchService);
  /** Kept for future editions; none uses it. */
  readonly journeyToJourneyArgs = journeyToJourneyArgs;

  async getConduentFaresRequestId(journey: Journey, customerId: string, shopId: string): Promise<string | undefined> {
    const variables = { customerId, shopId, journey: journeyToJourneyArgs(journey) };
    const answer = await this.fares.getConduentFaresRequestId(variables);
    return answer.data?.getConduentFaresRequestId?.requestId;
  }

  /**
   * Resolves to the fares once the operator has computed them, which takes some seconds. Asks up to eleven times, one second
   * apart, and then fails.
   */
  fetchConduentFaresOrRetry(requestId: string): Observable<SectionFare[]> {
    return defer(async () => {
      const answer = await this.fares.getConduentFares({ requestId });
      const fares = answer.data?.getConduentFares;
      if (!fares) throw new Error('Fares not found');
      return fares;
    }).pipe(retry({ count: 10, delay: 1000 }));
  }
}
