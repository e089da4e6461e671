import { ValidationState } from '@core/api/schema.generated';
import { localNow, toDateTimeOffset } from '@core/foundation/language/local-time';
import type { Ticket } from '@core/foundation/passenger/user-state';

/** A ticket as the phone keeps it. */
export type StoredTicket = Ticket & {
  /** The backend doesn't know of the trip yet. */
  offlineValidation?: boolean;
  /** Where the ticket was loaded: the ticket itself doesn't tell. */
  networkId?: string;
};

type TicketValidation = NonNullable<Ticket['lastValidValidation']>;

/** In use from then on, until the backend tells how long that lasts. */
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
