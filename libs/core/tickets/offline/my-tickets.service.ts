import { inject, Service, untracked } from '@angular/core';
import { isSame } from '@core/foundation/loading/loaded.base';
import { perPassenger, thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { StoredTicket } from './offline-validation';

const { name: STORE, keys } = StorageKeys.DEFAULT;

type ChangeList = (change: (kept: StoredTicket[] | undefined) => StoredTicket[] | undefined) => StoredTicket[];

/**
 * The passenger's tickets on this network: one list for every screen, which the phone keeps. It is there before the first page and
 * without a connection.
 */
@Service()
export class MyTicketsService {
  private readonly localDb = inject(LocalDbService);
  private readonly passenger = thisPassenger();
  private readonly known = perPassenger<StoredTicket[] | undefined>(() => undefined);

  /** Undefined for a visitor, and until something is known of the passenger's tickets. The same list stays until there is news. */
  readonly list = this.known.asReadonly();

  /** Those of the last run, for `restore`. */
  read(): Promise<StoredTicket[] | null> {
    return this.localDb.get<StoredTicket[]>(STORE, keys.TICKETS).catch(() => null);
  }

  /** To be called once it is known who is signed in, and on which network. */
  restore(kept: StoredTicket[] | null): void {
    const here = untracked(this.passenger)?.networkId;
    // Tickets that an older version has kept name no network: they are of this one.
    if (!here || !kept?.every(({ networkId = here }) => networkId === here)) return;
    if (kept.every(({ networkId }) => networkId)) this.known.set(kept);
    else this.follow()(() => kept);
  }

  /**
   * Returns a function that changes the list, and answers how it stands then. It changes nothing any more, and answers no tickets,
   * once somebody else is signed in or the passenger is on another network: to be called before the gateway is asked.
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
