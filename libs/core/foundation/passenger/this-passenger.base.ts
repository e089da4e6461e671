import { computed, inject, linkedSignal, type Signal, type WritableSignal } from '@angular/core';
import { NetworkService } from '@core/foundation/network/network.service';
import { TokenStoreService } from './token-store.service';

export interface Passenger {
  /** The same id as in `UserState`. */
  id: string;
  /** The current network: tickets, cards and the like belong to a passenger on one network. */
  networkId: string | undefined;
}

/**
 * The signed-in passenger and the current network; undefined for a visitor. Known before the first page and without a connection.
 * What the backend answers for a passenger is loaded with this as part of its question: `loaded(thisPassenger(), ({ networkId })
 * => …)`. Then it goes when another passenger signs in.
 */
export function thisPassenger(): Signal<Passenger | undefined> {
  const { owner } = inject(TokenStoreService);
  const { current } = inject(NetworkService);
  const networkId = computed(() => current()?.id);
  return computed(() => {
    const id = owner();
    return id ? { id, networkId: networkId() } : undefined;
  });
}

/** A signal that is emptied when another passenger signs in, at a sign-out, and on another network. */
export function perPassenger<T>(createEmpty: () => T): WritableSignal<T> {
  return linkedSignal({ source: thisPassenger(), computation: createEmpty });
}

/** Like `perPassenger`, for a value that visitors have as well: a visitor who signs in keeps it. */
export function perTraveller<T>(createEmpty: () => T): WritableSignal<T> {
  const { owner } = inject(TokenStoreService);
  const { current } = inject(NetworkService);
  return linkedSignal<{ id?: string; networkId?: string }, T>({
    source: () => ({ id: owner(), networkId: current()?.id }),
    computation: ({ id, networkId }, former) => {
      const isSame = former?.source.networkId === networkId && [undefined, id].includes(former?.source.id);
      return former && isSame ? former.value : createEmpty();
    },
  });
}
