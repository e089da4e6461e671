import { DOCUMENT, inject, Service } from '@angular/core';
import type { StyleSpecification } from '@maplibre/maplibre-gl-style-spec';
import { whenIdle } from '@core/foundation/device/when-idle';
import { EnvService } from '@core/foundation/environment/env.service';
import { loadOnce } from '@core/foundation/loading/load-once';
import { HttpClient } from '@angular/common/http';
import { firstValueFrom } from 'rxjs';

type MapLibrary = typeof import('maplibre-gl');

const LIMIT_MS = 20_000;
const FIRST_SCREEN_MS = 2000;

/** The library that draws maps: heavy, and fetched when nobody waits for it. */
@Service()
export class MapLibraryService {
  private readonly http = inject(HttpClient);
  private readonly env = inject(EnvService);
  private readonly document = inject(DOCUMENT);
  private loaded?: MapLibrary;
  private worker?: Promise<boolean>;

  /** Only once `load` is done, as for everybody who draws on a map. */
  get current(): MapLibrary {
    if (!this.loaded) throw new Error('There is no map yet');
    return this.loaded;
  }

  /** Once the first screen stands and the phone has nothing else to do: a tap then finds it there. */
  async loadAhead(): Promise<void> {
    await new Promise((done) => setTimeout(done, FIRST_SCREEN_MS));
    await whenIdle();
    await this.load().catch(() => undefined); // the first map asks again
  }

  readonly load = loadOnce(() => this.fetch());

  /** For a map that is about to be made: the worker that reads its tiles starts too, and stays for the next ones. */
  async start(): Promise<MapLibrary> {
    const library = await this.load();
    library.prewarm();
    this.worker ??= answers(library);
    return library;
  }

  /** Whether the worker runs. Without it every map stays blank, and says nothing. */
  async hasWorker(): Promise<boolean> {
    return !!(await this.worker);
  }

  /** Without a connection the worker's script got lost too: it never starts, and every later map would stay blank. */
  async dropWorker(): Promise<void> {
    const library = await this.load().catch(() => null); // by then it has been started
    library?.clearPrewarmedResources();
    this.worker = undefined;
  }

  /** What the ground looks like. */
  getStyle(): Promise<StyleSpecification> {
    const { mapboxConfig, mapboxgl_token } = this.env.getEnv();
    const url = mapboxConfig.styleMap.replace('{token}', mapboxgl_token);
    return firstValueFrom(this.http.get<StyleSpecification>(url, { timeout: LIMIT_MS }));
  }

  private async fetch(): Promise<MapLibrary> {
    const library = await import('maplibre-gl');
    library.setWorkerUrl(new URL('maplibre/maplibre-gl-worker.js', this.document.baseURI).href);
    return (this.loaded = library);
  }
}

/** Its script may be lost on the way, or come as something else than a script. */
function answers(library: MapLibrary): Promise<boolean> {
  const dispatcher = library.getGlobalDispatcher();
  return Promise.race([dispatcher.ping(LIMIT_MS), dispatcher.once('error').then(() => false)]);
}
