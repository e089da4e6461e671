import { ValidationState } from '@core/api/schema.generated';
import { localNow, toDateTimeOffset } from '@core/foundation/language/local-time';
import type { Ticket } from '@core/foundation/passenger/user-state';

/** A ticket as it is stored on the phone. */
export type StoredTicket = Ticket & {
  /** Whether the ticket was validated without a connection, and the backend doesn't know of it yet. */
  offlineValidation?: boolean;
  /** Id of the network for which the ticket was loaded. The backend doesn't send it with the ticket. */
  networkId?: string;
};

/**
 * End of a ticket in use. Null until the backend knows of the ticket's first trip, since the end may depend on that: before, a
 * ticket for an hour ends when it can no longer be used, a year after its purchase.
 */
export const endOf = ({ dateUntil, firstValidation }: Pick<Ticket, 'dateUntil' | 'firstValidation'>): string | null =>
  firstValidation ? dateUntil : null;

type TicketValidation = NonNullable<Ticket['lastValidValidation']>;

/**
 * Returns the ticket as validated at this time. It is then in use for three months, or until the backend has sent the real end.
 */
export function withValidation(ticket: StoredTicket, createdAt: string, isOffline: boolean): StoredTicket {
  const validation: TicketValidation = {
    id: `${ticket.id}${createdAt}`,
    createdAt,
    validUntil: toDateTimeOffset(localNow().plus({ months: 3 })),
    state: ValidationState.VALID,
    passengers: 1,
    coordinates: [],
    externalQrCode: null,
  };
  return {
    ...ticket,
    lastValidValidation: validation,
    lastValidationStatus: { id: validation.id, state: ValidationState.VALID },
    validations: { validations: [...ticket.validations.validations, validation] },
    ...(isOffline && { offlineValidation: true }),
  };
}
