import { inject, Service } from '@angular/core';
import type { Service as MobilityService } from '../../foundation/network/network';
import { NetworkService } from '../../foundation/network/network.service';

@Service()
export class ServicesMaasService {
  private readonly networks = inject(NetworkService);

  async getServices(): Promise<MobilityService[]> {
    return this.networks.current()?.services ?? [];
  }
}
