import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { BehaviorSubject, firstValueFrom, type Observable } from 'rxjs';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { uniqueBy } from '@core/foundation/lists/list-operations';
import type { Network } from '@core/foundation/network/network';
import type { PoiCategoryConfig, PoiCategoryFile } from './poi-category-config';

/** A network is shown only when its categories are known; a missing one is no reason to wait. */
const LIMIT_MS = 3000;

type PoiCategory = Network['poiCategories'][number];

/** How each category of points of interest looks: one small file per network, source and category. */
@Service()
export class PoisStateService {
  private readonly http = inject(HttpClient);
  private readonly env = inject(EnvService);
  private readonly config = inject(ConfigService);
  private readonly categories = new BehaviorSubject<PoiCategoryConfig[]>([]);

  getState(): Observable<PoiCategoryConfig[]> {
    return this.categories.asObservable();
  }

  /** For look-ups outside a subscription. */
  getValue(): PoiCategoryConfig[] {
    return this.categories.value;
  }

  setState(categories: PoiCategoryConfig[]): void {
    this.categories.next(categories);
  }

  async getConfigPois(network: Network): Promise<PoiCategoryConfig[]> {
    const loadTime = Math.floor(Date.now() / 1000);
    const configs = await Promise.all(
      network.poiCategories.map((category) => this.getConfig(category, network.id, `?t=${loadTime}`)),
    );
    this.setState(uniqueBy(configs, 'id'));
    return configs;
  }

  private async getConfig({ source, category }: PoiCategory, networkId: string, stamp: string): Promise<PoiCategoryConfig> {
    const id = `${source}/${category}`;
    const owner = this.config.getConfig('global.poi.generic-path') ? 'generic' : networkId;
    const folder = `${this.env.getEnv().url_cdn_azure}pois/${owner}/${id}`;
    try {
      const file = await firstValueFrom(this.http.get<PoiCategoryFile>(`${folder}/config.json${stamp}`, { timeout: LIMIT_MS }));
      const isMobility = file.type === 'mobility';
      const hasActiveMarker = file.type === 'interest' || (isMobility && this.env.getEnv().specificPoi);
      return {
        ...{ id, error: null, category, source, active: true },
        ...file,
        icon: `${folder}/icon.svg${stamp}`,
        marker: `${folder}/marker.png${stamp}`,
        markerActive: hasActiveMarker ? `${folder}/marker_active.png${stamp}` : null,
        cluster: isMobility ? `${folder}/cluster.png${stamp}` : null,
        text: file.name,
        hasGauge: file.hasGauge === true,
      };
    } catch {
      // The category stays in the list, hidden, with the reason.
      return { id, error: `${id} - CONFIG NOT FOUND`, category, source, active: false };
    }
  }
}
