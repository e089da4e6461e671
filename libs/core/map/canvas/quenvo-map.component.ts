import { afterNextRender, Component, DestroyRef, inject, input, output, signal, ViewEncapsulation } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { I18nService } from '@core/foundation/language/i18n.service';
import { NetworkService } from '@core/foundation/network/network.service';
import type { CameraOptions, Map as MapLibreMap, MapOptions } from 'maplibre-gl';
import { findCentre } from './find-start';
import { MapCamera } from './map-camera.base';

/** Time that the page's opening animation takes. Making a map at the same time would make it jerk. */
const ARRIVAL_MS = 250;
/**
 * After this time the app draws on the map, even if the base map isn't complete. On a bad connection its last tiles come late.
 */
const GROUND_LIMIT_MS = 3000;
/** Limit for MapLibre to read the style. It reports no error for a style that it can't draw. */
const STYLE_LIMIT_MS = 3000;
const PICTURES = 'assets/images/carte';
const LOST = 'other.checkConnection';

/** Every map of the app. Nothing can be drawn on it before `mapIsInit` emits. */
@Component({
  selector: 'app-quenvo-map',
  imports: [NoDataComponent],
  template: `
    <div class="mainMap" [id]="mapId()"></div>
    @if (failure(); as text) {
      <app-no-data heading="interactiveMap.notLoaded" [text]="text" action="other.retry" (acted)="create()" />
    }
  `,
  styleUrl: './quenvo-map.component.scss',
  encapsulation: ViewEncapsulation.None,
})
export class QuenvoMapComponent extends MapCamera {
  private readonly networks = inject(NetworkService);
  private readonly i18n = inject(I18nService);

  readonly mapId = input.required<string>();
  /** Options for MapLibre. The centre has no effect: the map begins at the network's centre, or at `start`. */
  readonly options = input<Omit<MapOptions, 'container'>>();
  /** Where the map begins, in place of the network's centre. */
  readonly start = input<CameraOptions | null>();
  /** Emits once the map is there and its camera can be asked. Nothing can be drawn yet. */
  readonly mapIsMade = output();
  readonly mapIsInit = output<boolean>();

  readonly state = new BehaviorSubject({ initialize: false });
  /** Translation key of the reason why there is no map. */
  readonly failure = signal<string | null>(null);
  private isGone = false;

  constructor() {
    super();
    afterNextRender(() => void this.create());
    whenBackOnline(() => this.failure() === LOST && void this.create());
    inject(DestroyRef).onDestroy(() => this.leave());
  }

  protected async create(): Promise<void> {
    this.failure.set(null);
    this.networkData = this.networks.current();
    const arrival = new Promise((done) => setTimeout(done, ARRIVAL_MS));
    const found = await Promise.all([this.library.start(), this.library.getStyle(), arrival]).catch(() => null);
    if (!found) return this.giveUp();
    if (this.isGone) return;
    const [{ Map }, style] = found;
    const center = findCentre(this.networkData);
    try {
      this.map = new Map({
        container: this.mapId(),
        style,
        pitch: 0,
        zoom: 12,
        attributionControl: false,
        locale: this.getSpokenNames(),
        ...this.library.styleOptions,
        ...this.options(),
        ...(center && { center }),
        ...this.start(),
      });
    } catch (error) {
      console.error(error); // for instance on a phone without WebGL
      return this.failure.set('interactiveMap.notSupported');
    }
    this.mapIsMade.emit();
    const hasStyle = await readsStyle(this.map);
    if (this.isGone) return;
    if (!hasStyle || !(await this.library.hasWorker())) return this.giveUp();
    if (this.isGone) return;
    await Promise.all([
      untilDrawn(this.map),
      this.addPicture('current-loc', `${PICTURES}/user-position.png`),
      this.addPicture('user-orientation', `${PICTURES}/user-orientation.png`),
    ]);
    if (this.isGone) return;
    this.state.next({ initialize: true });
    this.mapIsInit.emit(true);
  }

  private getSpokenNames(): Record<string, string> {
    return {
      'Map.Title': this.i18n.instant('home.interactiveMap'),
      'Marker.Title': this.i18n.instant('aria.map.marker'),
    };
  }

  /** Removes the map and its worker, which may not have started. The next try makes both again. */
  private giveUp(): void {
    this.removeMap();
    void this.library.dropWorker();
    this.failure.set(LOST);
  }

  private leave(): void {
    this.isGone = true;
    this.removeMap();
  }

  private removeMap(): void {
    const { map } = this;
    this.map = undefined;
    try {
      map?.remove();
    } catch (error) {
      console.error(error);
    }
  }
}

/** Whether the map can draw its style. MapLibre reads it in the next frame, which an app in the background has to wait for. */
const readsStyle = (map: MapLibreMap) =>
  new Promise<boolean>((done) => {
    map.once('style.load', () => done(true));
    setTimeout(() => requestAnimationFrame(() => done(false)), STYLE_LIMIT_MS);
  });

const untilDrawn = (map: MapLibreMap) =>
  new Promise<unknown>((done) => {
    if (map.loaded()) return done(map);
    map.once('load', done);
    setTimeout(done, GROUND_LIMIT_MS);
  });
