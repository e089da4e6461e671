import { inject, Service } from '@angular/core';
import { ValidationState } from '@core/api/schema.generated';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { ValidationRequest } from '@core/tickets/offline/ticketing-local.service';

const { SENT_TRIPS } = StorageKeys.DEFAULT.keys;
/** So long after it was sent a validation may still reach the backend. */
const LATE_MS = 60_000;
/** Who has heard nothing for so long gets on another vehicle. */
const LIMIT_MS = 15 * 60_000;

export interface SentTrip {
  request: ValidationRequest;
  /** When the ticket's last trip before this one began. */
  former?: string;
}

type Kept = SentTrip & { sentAt: number };

const isOfOther = (ticketId: string) => (trip: Kept) => trip.request.ticketId !== ticketId;

type Used = Pick<Ticket, 'lastValidValidation'>;

export const isInUse = ({ lastValidValidation }: Used) =>
  !!lastValidValidation && [ValidationState.VALID, ValidationState.PENDING].includes(lastValidValidation.state);

/** A book of tickets is in use from its first trip on. No two trips begin at the same time. */
export const isUsedSince = (ticket: Used, former?: string) =>
  isInUse(ticket) && Date.parse(ticket.lastValidValidation?.createdAt ?? '') !== Date.parse(former ?? '');

/**
 * Validations that were sent, and of which the backend hasn't told whether they count: until then another try is the same trip,
 * also when the app was ended in between.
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

  /** From now on, in the place of what was kept for that ticket. */
  keep({ request, former }: SentTrip): Promise<void> {
    const trip = { request, former, sentAt: Date.now() };
    return this.change((all) => [...all.filter(isOfOther(request.ticketId)), trip]);
  }

  forget(ticketId: string): Promise<void> {
    return this.change((all) => all.filter(isOfOther(ticketId)));
  }

  /** Forgets those of which tickets tell that were loaded after `trips` had been read. Whether any of them counts. */
  async compare(trips: Kept[], tickets: Ticket[]): Promise<boolean> {
    const isFound = ({ request, former }: Kept) =>
      tickets.some((ticket) => ticket.id === request.ticketId && isUsedSince(ticket, former));
    const found = trips.filter(isFound);
    // One that isn't in use yet may still become so.
    const told = trips.filter((trip) => found.includes(trip) || isOlderThan(trip.sentAt, LATE_MS));
    const isTold = ({ request, sentAt }: Kept) =>
      told.some((trip) => trip.request.ticketId === request.ticketId && trip.sentAt === sentAt);
    if (told.length) await this.change((all) => all.filter((trip) => !isTold(trip)));
    return found.length > 0;
  }

  /** A phone without room for it validates all the same. */
  private async change(change: (all: Kept[]) => Kept[]): Promise<void> {
    await this.records.change<Kept>(SENT_TRIPS, change).catch((error: unknown) => console.error(error));
  }
}
