import { inject, Service } from '@angular/core';
import { ValidationState } from '@core/api/schema.generated';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { ValidationRequest } from '@core/tickets/offline/ticketing-local.service';

const { SENT_TRIPS } = StorageKeys.DEFAULT.keys;
/** How long a validation may still reach the backend after it was sent. */
const LATE_MS = 60_000;
/** After this time, validating the same ticket again is a new trip. */
const LIMIT_MS = 15 * 60_000;

export interface SentTrip {
  request: ValidationRequest;
  /** Time at which the ticket's last trip before this one began. */
  former?: string;
}

type Kept = SentTrip & { sentAt: number };

const isOfOther = (ticketId: string) => (trip: Kept) => trip.request.ticketId !== ticketId;

type Used = Pick<Ticket, 'lastValidValidation'>;

export const isInUse = ({ lastValidValidation }: Used) =>
  !!lastValidValidation && [ValidationState.VALID, ValidationState.PENDING].includes(lastValidValidation.state);

/**
 * Whether a trip has begun after the one that began at `former`. Being in use isn't enough, since a book of tickets is in use
 * from its first trip on. Trips are told apart by their time: no two begin at the same moment.
 */
export const isUsedSince = (ticket: Used, former?: string) =>
  isInUse(ticket) && Date.parse(ticket.lastValidValidation?.createdAt ?? '') !== Date.parse(former ?? '');

/**
 * Keeps validations that were sent, as long as the backend hasn't told whether they count. Until then, validating the same ticket
 * again repeats the same trip, even after a restart of the app.
 */
@Service()
export class SentTripsService {
  private readonly records = inject(AccountRecordsService);

  async findOf(ticketId: string): Promise<SentTrip | undefined> {
    return (await this.read()).find((trip) => trip.request.ticketId === ticketId && !isOlderThan(trip.sentAt, LIMIT_MS));
  }

  read(): Promise<Kept[]> {
    return this.records.read<Kept>(SENT_TRIPS);
  }

  /** Stores the trip, and replaces an earlier one of the same ticket. */
  keep({ request, former }: SentTrip): Promise<void> {
    const trip = { request, former, sentAt: Date.now() };
    return this.change((all) => [...all.filter(isOfOther(request.ticketId)), trip]);
  }

  forget(ticketId: string): Promise<void> {
    return this.change((all) => all.filter(isOfOther(ticketId)));
  }

  /**
   * Removes the trips whose outcome shows in the tickets, which must be loaded after `trips` were read. Resolves to whether any
   * trip counts.
   */
  async compare(trips: Kept[], tickets: Ticket[]): Promise<boolean> {
    const isFound = ({ request, former }: Kept) =>
      tickets.some((ticket) => ticket.id === request.ticketId && isUsedSince(ticket, former));
    const found = trips.filter(isFound);
    // If the ticket isn't in use, the validation may still arrive until `LATE_MS` have passed.
    const told = trips.filter((trip) => found.includes(trip) || isOlderThan(trip.sentAt, LATE_MS));
    const isTold = ({ request, sentAt }: Kept) =>
      told.some((trip) => trip.request.ticketId === request.ticketId && trip.sentAt === sentAt);
    if (told.length) await this.change((all) => all.filter((trip) => !isTold(trip)));
    return found.length > 0;
  }

  /** A failure is only logged, so that a phone without free storage can validate too. */
  private async change(change: (all: Kept[]) => Kept[]): Promise<void> {
    await this.records.change<Kept>(SENT_TRIPS, change).catch((error: unknown) => console.error(error));
  }
}
