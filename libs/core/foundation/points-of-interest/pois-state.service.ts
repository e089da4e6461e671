import { HttpClient, type HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BehaviorSubject, filter, firstValueFrom, type Observable } from 'rxjs';
import { ConfigService } from '@core/foundation/config/config.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { EnvService } from '@core/foundation/environment/env.service';
import { uniqueBy } from '@core/foundation/lists/list-operations';
import type { Network } from '@core/foundation/network/network';
import type { PoiCategoryConfig, PoiCategoryFile } from './poi-category-config';

/** How long a network waits for the files of its categories. Files that come later are still used. */
const PATIENCE_MS = 3000;
const LIMIT_MS = 20_000;

interface Category {
  config: PoiCategoryConfig;
  folder: string;
  stamp: string;
  /** `known`: the file was read, or the server doesn't have it. If the answer got lost, the file is `wanted` again. */
  file: 'wanted' | 'asked' | 'known';
}

const isWanted = ({ file }: Category) => file === 'wanted';

/**
 * Knows how each category of points of interest looks. Each network has a small file for each category, on the content server.
 */
@Service()
export class PoisStateService {
  private readonly http = inject(HttpClient);
  private readonly env = inject(EnvService);
  private readonly config = inject(ConfigService);
  private readonly state = new BehaviorSubject<PoiCategoryConfig[]>([]);
  /** For views, which then change as the files come. */
  readonly current = toSignal(this.state, { requireSync: true });
  private categories?: Category[];
  private readonly isSettled = new BehaviorSubject(false);

  /** Kept for future editions; none uses it. */
  getState(): Observable<PoiCategoryConfig[]> {
    return this.state.asObservable();
  }

  /** For a single look-up. */
  getValue(): PoiCategoryConfig[] {
    return this.state.value;
  }

  setState(categories: PoiCategoryConfig[]): void {
    this.state.next(categories);
  }

  async getConfigPois(network: Network): Promise<PoiCategoryConfig[]> {
    const owner = this.config.getConfig('global.poi.generic-path') ? 'generic' : network.id;
    const stamp = `?t=${Math.floor(Date.now() / 1000)}`;
    const categories = (network.poiCategories ?? []).map(({ source, category }): Category => {
      const id = `${source}/${category}`;
      const config = { id, error: `${id} - CONFIG NOT FOUND`, category, source, active: false };
      return { config, folder: `${this.env.getEnv().url_cdn_azure}pois/${owner}/${id}`, stamp, file: 'wanted' };
    });
    this.categories = categories;
    await inTime(this.readWanted(categories), PATIENCE_MS).catch(() => this.publish(categories));
    return categories.map(({ config }) => config);
  }

  /** Asks again for files whose answer got lost. Resolves once no file is on its way. */
  async askForMissing(): Promise<void> {
    if (this.categories?.some(isWanted)) void this.readWanted(this.categories);
    await firstValueFrom(this.isSettled.pipe(filter(Boolean)));
  }

  private async readWanted(categories: Category[]): Promise<void> {
    this.isSettled.next(false);
    await Promise.all(categories.filter(isWanted).map((category) => this.read(category)));
    this.publish(categories);
  }

  private publish(categories: Category[]): void {
    if (categories !== this.categories) return; // the passenger has left that network
    const configs = categories.map(({ config }) => config);
    this.setState(uniqueBy(configs, 'id'));
    this.isSettled.next(categories.every(({ file }) => file !== 'asked'));
  }

  private async read(category: Category): Promise<void> {
    const { config, folder, stamp } = category;
    category.file = 'asked';
    try {
      const file = await firstValueFrom(this.http.get<PoiCategoryFile>(`${folder}/config.json${stamp}`, { timeout: LIMIT_MS }));
      const isMobility = file.type === 'mobility';
      const hasActiveMarker = file.type === 'interest' || (isMobility && this.env.getEnv().specificPoi);
      category.config = {
        ...config,
        error: null,
        active: true,
        ...file,
        icon: `${folder}/icon.svg${stamp}`,
        marker: `${folder}/marker.png${stamp}`,
        markerActive: hasActiveMarker ? `${folder}/marker_active.png${stamp}` : null,
        cluster: isMobility ? `${folder}/cluster.png${stamp}` : null,
        text: file.name,
        hasGauge: file.hasGauge === true,
      };
      category.file = 'known';
    } catch (error) {
      // The category stays in the list with its `error`, and isn't shown until its file comes.
      const { status } = error as HttpErrorResponse;
      category.file = !status || status >= 500 ? 'wanted' : 'known';
    }
  }
}
