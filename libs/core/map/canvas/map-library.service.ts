import { DOCUMENT, inject, Service } from '@angular/core';
import type { StyleSpecification } from '@maplibre/maplibre-gl-style-spec';
import { whenIdle } from '@core/foundation/device/when-idle';
import { EnvService } from '@core/foundation/environment/env.service';
import { loadOnce } from '@core/foundation/loading/load-once';
import { HttpClient } from '@angular/common/http';
import type { MapOptions } from 'maplibre-gl';
import { firstValueFrom } from 'rxjs';
import { translateAddress } from './mapbox-address';

type MapLibrary = typeof import('maplibre-gl');

const LIMIT_MS = 20_000;
const FIRST_SCREEN_MS = 2000;

/** Loads MapLibre, which draws the maps. It is large, so it is fetched while the phone is idle. */
@Service()
export class MapLibraryService {
  private readonly http = inject(HttpClient);
  private readonly env = inject(EnvService);
  private readonly document = inject(DOCUMENT);
  private loaded?: MapLibrary;
  private worker?: Promise<boolean>;

  /** The library. Throws before `load` is done; whoever draws on a map may rely on it. */
  get current(): MapLibrary {
    if (!this.loaded) throw new Error('There is no map yet');
    return this.loaded;
  }

  /** Loads the library after the first screen, once the phone is idle. The map then opens without a wait. */
  async loadAhead(): Promise<void> {
    await new Promise((done) => setTimeout(done, FIRST_SCREEN_MS));
    await whenIdle();
    await this.load().catch(() => undefined); // the first map tries again
  }

  readonly load = loadOnce(() => this.fetch());

  /** Loads the library for a new map. Also starts the worker that reads the map's tiles, which is kept for later maps. */
  async start(): Promise<MapLibrary> {
    const library = await this.load();
    library.prewarm();
    this.worker ??= answers(library);
    return library;
  }

  /** Whether the worker runs. Without it every map stays blank, and MapLibre reports no error. */
  async hasWorker(): Promise<boolean> {
    return !!(await this.worker);
  }

  /** Removes a worker that never started, because its script couldn't be loaded. Otherwise every later map would stay blank. */
  async dropWorker(): Promise<void> {
    const library = await this.load().catch(() => null); // a `start` under way has made its worker by then
    library?.clearPrewarmedResources();
    this.worker = undefined;
  }

  /** Loads the style of the base map. */
  getStyle(): Promise<StyleSpecification> {
    const { mapboxConfig, mapboxgl_token } = this.env.getEnv();
    const url = mapboxConfig.styleMap.replace('{token}', mapboxgl_token);
    return firstValueFrom(this.http.get<StyleSpecification>(url, { timeout: LIMIT_MS }));
  }

  /** Lets MapLibre draw the styles of Mapbox, which have addresses and properties of their own. */
  readonly styleOptions: Partial<MapOptions> = {
    validateStyle: false,
    transformRequest: (url) => ({ url: translateAddress(url, this.env.getEnv().mapboxgl_token) }),
  };

  private async fetch(): Promise<MapLibrary> {
    const library = await import('maplibre-gl');
    library.setWorkerUrl(new URL('maplibre/maplibre-gl-worker.js', this.document.baseURI).href);
    return (this.loaded = library);
  }
}

/** Whether the worker answers. Its script may fail to load, or a server may send something else in its place. */
function answers(library: MapLibrary): Promise<boolean> {
  const dispatcher = library.getGlobalDispatcher();
  return Promise.race([dispatcher.ping(LIMIT_MS), dispatcher.once('error').then(() => false)]);
}
