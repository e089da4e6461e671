/*
 * Chooses between two sources of filters: the planner's configured modes for a journey planned
 * with OTP, and otherwise the list that `listFilters` builds from the current network.
 */
import { inject, Service } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { PlannerType } from '@core/foundation/patterns/constants';
import { listFilters, type MobilityFilter } from './mobility-filter';

@Service()
export class MobilitiesService {
  private readonly networks = inject(NetworkService);
  private readonly config = inject(ConfigService);

  /** Returns the modes and kinds of places that the current network offers, the highest position first. */
  async getFiltersNetwork(context: 'HOME' | 'ITINERARY' = 'HOME'): Promise<MobilityFilter[]> {
    // For "HOME" the planner type isn't even read. The configured modes are returned as they are,
    // without sorting.
    if (context !== 'HOME' && this.config.getConfig('itinerary.type') === PlannerType.OTP) {
      return this.config.getConfig('itinerary.otp.modes');
    }
    // The network is read at each call, and without one the list is empty.
    return listFilters(this.networks.current());
  }
}
