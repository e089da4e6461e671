import { inject, Service } from '@angular/core';
import { ValidationState } from '@core/api/schema.generated';
import { ENDED_WORK_MS, WORK_MS } from '@core/foundation/connectivity/in-time';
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
  /** Number of the ticket's trips before this one. */
  former: number;
}

type Kept = SentTrip & {
  sentAt: number;
  /** Whether the request has ended, by errors or a broken connection. `sentAt` is then the time of its end. */
  hasEnded: boolean;
};

const isOfOther = (ticketId: string) => (trip: Kept) => trip.request.ticketId !== ticketId;

type Used = Pick<Ticket, 'lastValidValidation' | 'nbValidations'>;

export const isInUse = ({ lastValidValidation }: Used) =>
  !!lastValidValidation && [ValidationState.VALID, ValidationState.PENDING].includes(lastValidValidation.state);

/**
 * Whether a trip counts that began when the ticket had had `former` trips. Being in use isn't enough, since a book of tickets is
 * in use from its first trip on.
 */
export const isUsedSince = (ticket: Used, former: number | null) =>
  isInUse(ticket) && (ticket.nbValidations ?? 0) > (former ?? 0);

/**
 * Keeps validations that were sent, as long as the backend hasn't told whether they count. Until then, validating the same ticket
 * again is the same trip, even after a restart of the app.
 */
@Service()
export class SentTripsService {
  private readonly records = inject(AccountRecordsService);

  async findOf(ticketId: string): Promise<SentTrip | undefined> {
    return (await this.read()).find((trip) => trip.request.ticketId === ticketId && !isOlderThan(trip.sentAt, LIMIT_MS));
  }

  /** Whether the backend may still be working on a trip. If so, a ticket that lacks the trip may still get it. */
  async isAnyAtWork(): Promise<boolean> {
    return (await this.read()).some(({ sentAt, hasEnded }) => !isOlderThan(sentAt, hasEnded ? ENDED_WORK_MS : WORK_MS));
  }

  read(): Promise<Kept[]> {
    return this.records.read<Kept>(SENT_TRIPS);
  }

  /** Stores the trip, and replaces an earlier one of the same ticket. */
  keep({ request, former }: SentTrip, hasEnded = false): Promise<void> {
    const trip = { request, former, sentAt: Date.now(), hasEnded };
    return this.change((all) => [...all.filter(isOfOther(request.ticketId)), trip]);
  }

  forget(ticketId: string): Promise<void> {
    return this.change((all) => all.filter(isOfOther(ticketId)));
  }

  /**
   * Removes the trips whose outcome shows in the tickets, which must be loaded after `trips` were read. Resolves to those that
   * count.
   */
  async compare(trips: Kept[], tickets: Ticket[]): Promise<SentTrip[]> {
    const isFound = ({ request, former }: Kept) =>
      tickets.some((ticket) => ticket.id === request.ticketId && isUsedSince(ticket, former));
    const found = trips.filter(isFound);
    // If the ticket isn't in use, the validation may still arrive until `LATE_MS` have passed.
    const told = trips.filter((trip) => found.includes(trip) || isOlderThan(trip.sentAt, LATE_MS));
    const isTold = ({ request, sentAt }: Kept) =>
      told.some((trip) => trip.request.ticketId === request.ticketId && trip.sentAt === sentAt);
    if (told.length) await this.change((all) => all.filter((trip) => !isTold(trip)));
    return found;
  }

  /** A failure is only logged, so that a phone without free storage can validate too. */
  private async change(change: (all: Kept[]) => Kept[]): Promise<void> {
    await this.records.change<Kept>(SENT_TRIPS, change).catch((error: unknown) => console.error(error));
  }
}
