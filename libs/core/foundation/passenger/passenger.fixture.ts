import { computed, signal, type Provider } from '@angular/core';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import { TokenStoreService } from './token-store.service';

/** Who is signed in, and on which network, as `thisPassenger` tells it. Both can change in a test. */
export function aPassenger(id?: string, networkId = 'ostrel') {
  const owner = signal(id);
  const current = signal({ id: networkId });
  const followSession = () => {
    const now = owner();
    return () => now === owner();
  };
  const providers: Provider[] = [
    { provide: TokenStoreService, useValue: { owner, followSession } satisfies Partial<TokenStoreService> },
    provideNetwork(computed(() => aNetwork(current()))),
  ];
  return { owner, current, providers };
}
