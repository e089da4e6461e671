import { inject } from '@angular/core';
import type { RectangleArgs } from '@core/api/schema.generated';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { minBy } from '@core/foundation/lists/list-operations';
import type { Network } from '@core/foundation/network/network';
import { toCoord, type DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { bbox } from '@turf/bbox';
import type { Point as Place } from 'geojson';
import type { FitBoundsOptions, FlyToOptions, GeoJSONSource, LngLat, MapGeoJSONFeature, Point, PointLike } from 'maplibre-gl';
import { findCentre, findStart, NEAR_ZOOM, type Coordinate } from './find-start';
import { MapGroups } from './map-groups.base';
import { MapPaintProperty } from './map-paint-property';

const SETTLED_MS = 100;
/** After this time, stations in a part of the map are asked for again, as their free bikes change. */
const BOX_KEPT_MS = 60_000;
const SINGLE_POINT_ZOOM = 16;
const FINGER_PX = 22;
const DIMMED = 0.1;

type PlacesInView = Omit<FitBoundsOptions, 'center'> & { center?: number[][] };
type Box = Pick<RectangleArgs, 'swCornerCoord' | 'neCornerCoord'>;
type Tapped = (feature: MapGeoJSONFeature | null) => unknown;

/** Moves the camera, and finds what is in view and under a finger. */
export abstract class MapCamera extends MapGroups {
  private readonly geolocation = inject(GeolocationService);

  networkData: Network | null = null;
  layersToClick: string[] = [];
  /** The part of the map that was last asked for, and the time when the oldest of its stations were loaded. */
  oldCoords?: Box & { since: number };
  private tapped?: Tapped;
  private settled?: () => unknown;
  private settling?: ReturnType<typeof setTimeout>;

  setMapZoom(zoom: number): void {
    this.map?.setZoom(zoom);
  }

  getMapCenter(): LngLat | undefined {
    return this.map?.getCenter();
  }

  /** Moves the camera to a place. With an offset, the place ends in the upper half of the screen. */
  centerTo([longitude, latitude]: number[], withOffset = false): void {
    const upwards = withOffset ? (this.map?.getContainer().clientHeight ?? 0) / 4 : 0;
    this.map?.flyTo({ center: [longitude, latitude], offset: [0, -upwards] });
  }

  /**
   * Moves the camera to this position, or to the network's centre if that is far away. Without a position, moves to the passenger
   * wherever they are, and zooms in to show what is around.
   */
  centerToLocation(position?: DevicePosition | null): void {
    if (position) return void this.map?.flyTo({ center: findStart(this.networkData, position) });
    const center = this.findCurrent() ?? findCentre(this.networkData);
    if (center) this.map?.flyTo({ center, zoom: Math.max(NEAR_ZOOM, this.map.getZoom()) });
  }

  jumpTo(camera: FlyToOptions, isFit?: false): void;
  /** Brings all these places into view. */
  jumpTo(camera: PlacesInView, isFit: true): void;
  jumpTo(camera: FlyToOptions | PlacesInView, isFit = false): void {
    if (!isFit || !camera.center) return this.flyTo(camera as FlyToOptions);
    const { center: coordinates = [], ...options } = camera as PlacesInView;
    delete camera.center;
    const [west, south, east, north] = bbox({ type: 'MultiPoint', coordinates });
    const closest = coordinates.length === 1 && { maxZoom: SINGLE_POINT_ZOOM };
    if (coordinates.length) this.map?.fitBounds([west, south, east, north], { ...closest, ...options });
  }

  /**
   * Returns the part of the map that is in view. With `isTracked`, the result also names the part of the last call, which the
   * gateway leaves out of its answer.
   */
  getMapBounds(isTracked = false): RectangleArgs | undefined {
    const bounds = this.map?.getBounds();
    if (!bounds) return undefined;
    const box = { swCornerCoord: bounds.getSouthWest().toArray(), neCornerCoord: bounds.getNorthEast().toArray() };
    if (!isTracked) return box;
    const old = this.oldCoords && !isOlderThan(this.oldCoords.since, BOX_KEPT_MS) ? this.oldCoords : undefined;
    this.oldCoords = { ...box, since: old?.since ?? Date.now() };
    return { ...box, ...(old && { swCornerCoordExclude: old.swCornerCoord, neCornerCoordExclude: old.neCornerCoord }) };
  }

  /** Calls back each time the map has come to rest. Only the latest callback is kept. */
  moveEventMap(callback: () => unknown): void {
    if (!this.settled) this.map?.on('moveend', () => this.waitUntilSettled());
    this.settled = callback;
  }

  /** Kept for future editions; none uses it. */
  projectCoordinates(longitude: number, latitude: number): Point | undefined {
    return this.map?.project([longitude, latitude]);
  }

  /** Returns what is drawn around this point of the screen, the topmost first. */
  getRenderedFeatures({ x, y }: { x: number; y: number }, half = 5): MapGeoJSONFeature[] {
    const square: [PointLike, PointLike] = [
      [x - half, y - half],
      [x + half, y + half],
    ];
    return this.map?.queryRenderedFeatures(square) ?? [];
  }

  /**
   * Calls back with the feature of these layers that is tapped, or with null. A tap on a cluster only zooms in. The first
   * callback is kept for good.
   */
  clickMap(layers: string[], callback: Tapped): void {
    this.layersToClick = layers;
    if (!this.tapped) this.map?.on('click', ({ point }) => void this.tap(point));
    this.tapped ??= callback;
  }

  /** Shows or dims all lines. The selected line is never dimmed, and comes to the top with its stops and vehicles. */
  setLinesOpacity(areAllShown: boolean, lines: { id?: string }[], selected?: { id?: string } | null): void {
    for (const { id = '' } of lines) this.setLineOpacity(id, areAllShown ? 1 : DIMMED);
    if (!selected?.id) return;
    this.setLineOpacity(selected.id, 1);
    this.moveLineToTop(selected.id);
  }

  moveLineToTop(id: string): void {
    this.moveToTopLayer(id);
    this.moveToTopLayer(`stops_${id}`);
    this.moveToTopLayer(`bus_${id}_`, true);
  }

  /** A flight ends beside its place when the map's height changes on the way, as when a keyboard goes: then it begins anew. */
  private flyTo(camera: FlyToOptions): void {
    const { map } = this;
    const flyAgain = () => this.flyTo(camera);
    map?.flyTo(camera);
    map?.once('resize', flyAgain);
    map?.once('moveend', () => map.off('resize', flyAgain));
  }

  private findCurrent(): Coordinate | undefined {
    const position = this.geolocation.currentPosition.value;
    return position ? toCoord(position) : undefined;
  }

  /** A map that only changes its height sends "moveend" too, perhaps just before a flight: the flight's own end follows. */
  private waitUntilSettled(): void {
    clearTimeout(this.settling);
    if (this.map) this.settling = setTimeout(() => this.map?.isMoving() === false && this.settled?.(), SETTLED_MS);
  }

  private setLineOpacity(id: string, opacity: number): void {
    this.updateLayer(id, { [MapPaintProperty.LINE_OPACITY]: opacity });
    this.updateLayer(`bus_${id}_`, { 'icon-opacity': opacity }, true);
    this.updateLayer(`stops_${id}`, {
      [MapPaintProperty.CIRCLE_STROKE_OPACITY]: opacity,
      [MapPaintProperty.CIRCLE_OPACITY]: opacity,
    });
  }

  private async tap(point: Point): Promise<void> {
    const hit = this.getRenderedFeatures(point).find((feature) => this.isMeant(feature)) ?? this.findNearest(point);
    const cluster = hit?.properties['cluster_id'] as number | undefined;
    if (!hit || cluster === undefined) return void this.tapped?.(hit ?? null);
    const source = this.map?.getSource<GeoJSONSource>(hit.source);
    const zoom = await source?.getClusterExpansionZoom(cluster).catch(() => undefined); // new stations have replaced it
    if (zoom) this.map?.easeTo({ center: placeOf(hit), zoom });
  }

  private isMeant({ layer, properties }: MapGeoJSONFeature): boolean {
    return this.layersToClick.includes(layer.id) || 'cluster_id' in properties;
  }

  /** Returns the feature nearest to the tap. A finger is wider than a stop on the map, so it may have missed it. */
  private findNearest(point: Point): MapGeoJSONFeature | undefined {
    const near = this.getRenderedFeatures(point, FINGER_PX).filter((feature) => this.isMeant(feature));
    return minBy(near, (feature) => this.map?.project(placeOf(feature)).dist(point) ?? 0);
  }
}

const placeOf = ({ geometry }: MapGeoJSONFeature): Coordinate => (geometry as Place).coordinates as Coordinate;
