import { computed, inject, linkedSignal, Service, type Signal, untracked } from '@angular/core';
import { isSame } from '@core/foundation/loading/loaded.base';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { StoredTicket } from './offline-validation';

const { name: STORE, keys } = StorageKeys.DEFAULT;

interface Kept {
  networkId?: string;
  tickets: StoredTicket[];
}

type ChangeList = (change: (kept: StoredTicket[] | undefined) => StoredTicket[] | undefined) => StoredTicket[];

/**
 * The passenger's tickets on the current network, in one list for all screens. It is stored on the phone, so it is there before
 * the first page, and without a connection.
 */
@Service()
export class MyTicketsService {
  private readonly localDb = inject(LocalDbService);
  private readonly passenger = thisPassenger();
  /**
   * The tickets as they are stored: those of one network, until tickets of another one are loaded. A passenger who returns to the
   * network finds them again, also without a connection.
   */
  private readonly kept = linkedSignal<string | undefined, Kept | undefined>({
    source: inject(TokenStoreService).owner,
    computation: () => undefined,
  });

  /** Undefined for a visitor, and until the tickets are known. The array is replaced only when something in it has changed. */
  readonly list = computed(() => {
    const kept = this.kept();
    return kept?.networkId === this.passenger()?.networkId ? kept?.tickets : undefined;
  });

  /**
   * The newest version of tickets that were opened, for a screen that an inspector may look at for a while. A ticket that has left
   * the list stays as it was last, and one that hasn't changed stays the same object.
   */
  newestOf(opened: () => Ticket[]): Signal<Ticket[]> {
    return linkedSignal<{ tickets: Ticket[]; list?: Ticket[] }, Ticket[]>({
      source: () => ({ tickets: opened(), list: this.list() }),
      computation: ({ tickets, list }, former) =>
        tickets.map((ticket) => {
          const isMeant = ({ id }: Ticket) => id === ticket.id;
          const last = former?.value.find(isMeant) ?? ticket;
          const newest = list?.find(isMeant) ?? last;
          return isSame(newest, last) ? last : newest;
        }),
    });
  }

  /** Reads the tickets that the last run has stored, for `restore`. */
  read(): Promise<StoredTicket[] | null> {
    return this.localDb.get<StoredTicket[]>(STORE, keys.TICKETS).catch(() => null);
  }

  /** Shows the stored tickets on their network. Must be called after passenger and network are known. */
  restore(tickets: StoredTicket[] | null): void {
    const here = untracked(this.passenger)?.networkId;
    if (!here || !tickets) return;
    // Tickets that an older version of the app has stored have no `networkId`. They belong to the current network.
    if (tickets.some(({ networkId }) => !networkId)) this.follow()(() => tickets);
    else this.kept.set({ networkId: tickets.at(0)?.networkId ?? here, tickets });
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
      const former = untracked(this.list);
      const tickets = change(former)?.map((ticket) => ({ ...ticket, networkId: owner.networkId }));
      if (!tickets || isSame(former, tickets)) return former ?? [];
      this.kept.set({ networkId: owner.networkId, tickets });
      void this.localDb.set(STORE, keys.TICKETS, tickets);
      return tickets;
    };
  }
}
