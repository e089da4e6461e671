import { signal, type Provider } from '@angular/core';
import { NetworkService } from '@core/foundation/network/network.service';
import { TokenStoreService } from './token-store.service';

/** Who is signed in, and on which network, as `thisPassenger` tells it. Both can change in a test. */
export function aPassenger(id?: string, networkId = 'ostrel') {
  const owner = signal(id);
  const current = signal({ id: networkId });
  const providers: Provider[] = [
    { provide: TokenStoreService, useValue: { owner } },
    { provide: NetworkService, useValue: { current } },
  ];
  return { owner, current, providers };
}
