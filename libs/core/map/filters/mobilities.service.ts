import { inject, Service } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { PlannerType } from '@core/foundation/patterns/constants';

/** A mode or a kind of place by which lists and maps are narrowed. */
export interface MobilityFilter {
  /** "CommercialModeEntity" for a mode. */
  type: string;
  label: string;
  /** A mode's id, or who delivers the places. */
  source: string;
  position: number | null;
}

@Service()
export class MobilitiesService {
  private readonly networks = inject(NetworkService);
  private readonly config = inject(ConfigService);

  /** What the current network has to offer, the highest position first. */
  async getFiltersNetwork(context: 'HOME' | 'ITINERARY' = 'HOME'): Promise<MobilityFilter[]> {
    if (context !== 'HOME' && this.config.getConfig('itinerary.type') === PlannerType.OTP) {
      return this.config.getConfig('itinerary.otp.modes');
    }
    const { poiCategories = [], navitia } = this.networks.current() ?? {};
    const places = poiCategories
      .filter(({ source }) => source !== 'open-street-map')
      .map(({ category, source, position }) => ({ type: 'PoiCategory', label: category, source, position }));
    const modes = (navitia?.commercialModes ?? []).map(({ id, name, position }) => ({
      type: 'CommercialModeEntity',
      label: name,
      source: id,
      position,
    }));
    return [...places, ...modes].sort((a, b) => (b.position ?? 0) - (a.position ?? 0));
  }
}
