import { localNow, toDateTimeOffset } from '@core/foundation/language/local-time';
import type { Ticket } from '@core/foundation/passenger/user-state';
import type { ValidationRequest } from '@core/tickets/offline/ticketing-local.service';
import { hasBegun } from '@core/tickets/rules/ticket-rules';

interface Circumstances {
  /** Id of the network on which the trip begins. */
  network: string;
  position?: Pick<GeolocationCoordinates, 'latitude' | 'longitude'>;
  /** Text of a code that was scanned on board. */
  qrCodeId?: string | null;
}

/**
 * Returns the time of a trip that begins now. If the phone's clock is slow, a ticket that was just bought isn't valid yet by that
 * clock. The trip then begins with the ticket, or a millisecond after the last trip, since the phone tells stored trips apart by
 * their time.
 */
function beginTrip({ lastValidValidation, ...ticket }: Ticket): string {
  const now = localNow();
  const from = Date.parse(ticket.dateFrom ?? '') || 0;
  if (now.toMillis() > from || !hasBegun(ticket, now)) return now.toJSDate().toISOString();
  const last = Date.parse(lastValidValidation?.createdAt ?? '') || 0;
  return new Date(Math.max(from, last + 1)).toISOString();
}

/** Returns the request that validates a ticket for a trip that begins now. */
export function createValidationRequest(ticket: Ticket, { network, position, qrCodeId }: Circumstances): ValidationRequest {
  const now = beginTrip(ticket);
  const isYearly = ticket.ticketOrderLine?.productVariant?.sku.includes('abonnement-annuel');
  return {
    input: {
      passengers: 1,
      validationDate: isYearly ? toDateTimeOffset(localNow().startOf('month')) : now,
      network,
      ...(position && { coordinates: [position.latitude, position.longitude] }),
      ...(qrCodeId && { qrCodeId }),
    },
    ticketId: ticket.id,
    currentDate: now,
  };
}
