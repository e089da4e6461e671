import { computed, signal } from '@angular/core';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import { aUser, provideUser } from './user-state.fixture';

/** Who is signed in, and on which network, as `thisPassenger` tells it. Both can change in a test. */
export function aPassenger(id?: string, networkId = 'ostrel') {
  const owner = signal(id);
  const current = signal({ id: networkId });
  const user = computed(() => (owner() ? aUser({ id: owner() }) : null));
  return { owner, current, providers: [provideUser(user), provideNetwork(computed(() => aNetwork(current())))] };
}
