import { computed, signal } from '@angular/core';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import { aUser, provideUser } from './user-state.fixture';

/**
 * Provides a signed-in passenger and their network, for code that uses `thisPassenger`. A test can set `owner` and `current` to
 * another passenger and network.
 */
export function aPassenger(id?: string, networkId = 'ostrel') {
  const owner = signal(id);
  const current = signal({ id: networkId });
  const user = computed(() => (owner() ? aUser({ id: owner() }) : null));
  return { owner, current, providers: [provideUser(user), provideNetwork(computed(() => aNetwork(current())))] };
}
