import { TransferType } from '@core/api/schema.generated';
import type { Journey } from '@core/journeys/planners/planned-journey';

type Section = Pick<Journey['sections'][number], 'id' | 'transferType' | 'duration'>;
type FareTicket = NonNullable<Journey['fare']>['tickets'][number];

/** Seconds on board for which one ticket is valid. */
const TICKET_DURATION = 3600;

/**
 * Returns the ids of the rides for which a new ticket is needed. If a ticket ends during a ride, the rest of that ride is taken
 * from the time of the next ticket.
 */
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

/** Returns a ticket for each of these rides, always the first one that the planner names. Empty if it names none. */
export function computeNecessaryFareTicketsForJourney({ fare }: Pick<Journey, 'fare'>, rides: string[]): FareTicket[] {
  const ticket = fare?.tickets[0];
  return ticket ? rides.map(() => ticket) : [];
}

/** Returns the id of the shop's variant: "12" for the ticket "fare:12", and for "12". */
export const formatProductVariantId = (ticketId: string): string => ticketId.split(':')[1] ?? ticketId;
