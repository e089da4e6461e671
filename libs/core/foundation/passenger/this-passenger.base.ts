import { computed, inject, linkedSignal, type Signal, type WritableSignal } from '@angular/core';
import { NetworkService } from '@core/foundation/network/network.service';
import { TokenStoreService } from './token-store.service';

export interface Passenger {
  /** Of the person, as in `UserState`. */
  id: string;
  /** What somebody has lies on one network. */
  networkId: string | undefined;
}

/**
 * Who is signed in, and on which network; undefined for a visitor. What the backend answers for a passenger is loaded
 * with this in its question: `loaded(thisPassenger(), ({ networkId }) => …)`.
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

/** A value of the passenger who is signed in now: empty again for the next one, and on another network. */
export function perPassenger<T>(createEmpty: () => T): WritableSignal<T> {
  return linkedSignal({ source: thisPassenger(), computation: createEmpty });
}

/**
 * The same for what visitors have as well. It is empty again for the next passenger and on another network, but a visitor who
 * signs in keeps it.
 */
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
