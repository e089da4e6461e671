import { inject, Service } from '@angular/core';
import { NetworkService } from '@core/foundation/network/network.service';

@Service()
export class ShopsService {
  private readonly networks = inject(NetworkService);

  /** Only once a network is loaded. */
  getShopId(): string {
    return `vendure:${this.networks.current()?.id}`;
  }
}
