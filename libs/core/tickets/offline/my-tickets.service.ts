import { inject, Service, untracked } from '@angular/core';
import { isSame } from '@core/foundation/loading/loaded.base';
import { perPassenger, thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { StoredTicket } from './offline-validation';

const { name: STORE, keys } = StorageKeys.DEFAULT;

type ChangeList = (change: (kept: StoredTicket[] | undefined) => StoredTicket[] | undefined) => StoredTicket[];

/**
 * The passenger's tickets on the current network, in one list for all screens. It is stored on the phone, so it is there before
 * the first page, and without a connection.
 */
@Service()
export class MyTicketsService {
  private readonly localDb = inject(LocalDbService);
  private readonly passenger = thisPassenger();
  private readonly known = perPassenger<StoredTicket[] | undefined>(() => undefined);

  /** Undefined for a visitor, and until the tickets are known. The array is replaced only when something in it has changed. */
  readonly list = this.known.asReadonly();

  /** Reads the tickets that the last run has stored, for `restore`. */
  read(): Promise<StoredTicket[] | null> {
    return this.localDb.get<StoredTicket[]>(STORE, keys.TICKETS).catch(() => null);
  }

  /** Shows the stored tickets if they belong to this network. Must be called after passenger and network are known. */
  restore(kept: StoredTicket[] | null): void {
    const here = untracked(this.passenger)?.networkId;
    // Tickets that an older version of the app has stored have no `networkId`. They belong to the current network.
    if (!here || !kept?.every(({ networkId = here }) => networkId === here)) return;
    if (kept.every(({ networkId }) => networkId)) this.known.set(kept);
    else this.follow()(() => kept);
  }

  /**
   * Returns a function that changes the list and returns the new one. Call `follow` before a request, and the function with the
   * answer: if another passenger is signed in by then, or the network is another one, the function changes nothing and returns no
   * tickets.
   */
  follow(): ChangeList {
    const owner = untracked(this.passenger);
    return (change) => {
      if (!owner || !isSame(owner, untracked(this.passenger))) return [];
      const former = untracked(this.known);
      const tickets = change(former)?.map((ticket) => ({ ...ticket, networkId: owner.networkId }));
      if (!tickets || isSame(former, tickets)) return former ?? [];
      this.known.set(tickets);
      void this.localDb.set(STORE, keys.TICKETS, tickets);
      return tickets;
    };
  }
}
