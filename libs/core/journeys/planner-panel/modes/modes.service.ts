import { computed, inject, Service, signal } from '@angular/core';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { ConfigService } from '@core/foundation/config/config.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { JourneySearchService } from '@core/journeys/planner-panel/journey-search.service';
import { MobilitiesService } from '@core/map/filters/mobilities.service';
import { chooseModes, closeToWheelchairs, createModeTabs, pickTab, readModeFilter } from './mode-filter';

/** The modes of travel that the planner offers, and which of them are chosen. */
@Service({ autoProvided: false })
export class ModesService {
  private readonly mobilities = inject(MobilitiesService);
  private readonly config = inject(ConfigService);
  private readonly network = inject(NetworkService).current;
  private readonly params = inject(JourneySearchService).paramsIti;

  private readonly chosen = signal<TabDefinition[]>([]);
  /** The modes of a search that was repeated before the tabs were loaded. */
  private former: string[] = [];
  readonly tabs = computed(() => closeToWheelchairs(this.chosen(), this.params().hasWheelchair));
  readonly modeFilter = computed(() => (this.tabs().length ? readModeFilter(this.tabs()) : this.former));

  constructor() {
    void this.getTabs();
  }

  restore(modeFilter: string[]): void {
    this.former = modeFilter;
    this.chosen.update((tabs) => chooseModes(tabs, modeFilter));
  }

  pick({ id }: TabDefinition): void {
    this.chosen.set(pickTab(this.tabs(), id));
  }

  /** Chooses modes. Those that are off because of a wheelchair stay off, even if the passenger later searches without one. */
  chooseFilter(tabs = this.tabs()): void {
    this.chosen.set(tabs);
  }

  private async getTabs(): Promise<void> {
    const filters = await this.mobilities.getFiltersNetwork('ITINERARY');
    const useNetworkIcons = this.config.getConfig('mobility.icon.specific-network');
    const options = {
      configured: this.config.getConfig('itinerary.tabs'),
      bypassVlsFilters: this.config.getConfig('bypass-vls-filters'),
      iconsOf: useNetworkIcons ? this.network()?.id : undefined,
    };
    this.chosen.set(chooseModes(createModeTabs(filters, options), this.former));
  }
}
