import { TransferType } from '@core/api/schema.generated';
import type { Journey } from '@core/journeys/planners/planned-journey';

type Section = Pick<Journey['sections'][number], 'id' | 'transferType' | 'duration'>;
type FareTicket = NonNullable<Journey['fare']>['tickets'][number];

/** Seconds on board that one ticket is good for. */
const TICKET_DURATION = 3600;

/** The rides at whose beginning a ticket is needed. What one rides beyond the end of a ticket is taken from the next one. */
export function optimizeTicketsToDisplayForJourney(sections: readonly Section[]): string[] {
  let left = 0;
  return sections
    .filter(({ transferType }) => transferType === TransferType.PUBLIC_TRANSPORT)
    .filter(({ duration }) => {
      const needsTicket = left <= 0 && duration > 0;
      left += (needsTicket ? TICKET_DURATION : 0) - duration;
      return needsTicket;
    })
    .map(({ id }) => id);
}

/** One for each of these rides, all of the first kind; none where the planner names no ticket. */
export function computeNecessaryFareTicketsForJourney({ fare }: Pick<Journey, 'fare'>, rides: string[]): FareTicket[] {
  const ticket = fare?.tickets?.[0];
  return ticket ? rides.map(() => ticket) : [];
}

/** "fare:12" names the variant 12 of the shop, as "12" does. */
export const formatProductVariantId = (ticketId: string): string => ticketId.split(':')[1] ?? ticketId;
