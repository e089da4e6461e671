import { inject, Service } from '@angular/core';
import { placeName } from '@core/design/display/place-name';
import { AddressMapSource, AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { escapeHtml } from '@core/foundation/toasts/escape-html';
import { gaugeSuffix, gaugeUrl } from '@core/map/canvas/gauge-picture';
import { OVERLAP } from '@core/map/canvas/map-drawings.base';
import { PoisService } from '@core/map/points/pois.service';
import { stopLink } from '@core/schedules/stop/stop-link';
import type { Marker, Popup } from 'maplibre-gl';
import { PageLinesService } from './layers/page-lines.service';
import { PageMapService, SELECTED, type Tapped } from './layers/page-map.service';
import { PagePoisService } from './layers/page-pois.service';

const { Geocoder, Line, POI, StopArea, StopLine, UserAddress } = AddressMapType;
/** Stops from these sources open the page of their departures. */
const LEADING_ON = [AddressMapSource.HomeSwiper, AddressMapSource.Map];
const BUBBLE = { className: 'map-popup information', anchor: 'top' } as const;
/** How far above the map's centre a chosen stop stands, in degrees, so that its panel doesn't cover it. */
const ABOVE_PANEL = 0.005;
const ADDRESS_ZOOM = 14;
/** How far above the map's centre a chosen address stands, as a share of the map's height. */
const ADDRESS_UPWARDS = 1 / 4.6;
const INTEREST_SIZE = 0.6;

/** Shows the place that the passenger has chosen on the map, or for which they opened it. */
@Service({ autoProvided: false })
export class SelectionService {
  private readonly page = inject(PageMapService);
  private readonly lines = inject(PageLinesService);
  private readonly shownPois = inject(PagePoisService);
  private readonly pois = inject(PoisService);
  private readonly addresses = inject(AddressService);
  private readonly pages = inject(PagesService);
  private readonly look = inject(ConfigService).getConfig('map.poi-service.properties');

  private activeMarker?: Marker;
  private activePopup?: Popup;

  /** Handles a tap on the map. Without a feature, nothing is chosen afterwards. That is how the details are closed. */
  async getElementClickMap(feature?: Tapped | null): Promise<void> {
    this.page.selectedAddress.set(null);
    await this.resetMapLayers();
    const place = feature && this.processElementProperties(feature.properties);
    if (!place) return;
    this.lines.hasUserSelectedLine = false;
    await this.manageData(place);
  }

  /** Shows the place. A tapped stop opens its own page instead, but not again when the passenger returns from that page. */
  async manageData(place: AddressMap, isReturn = false): Promise<void> {
    if (place.type === StopArea && !isReturn && LEADING_ON.includes(place.source)) return this.navigateToStopDetails(place);
    const isShown = this.page.selectedAddress() === place;
    this.page.selectedAddress.set(place);
    await this.clear();
    this.shownPois.setOpacity(false);
    if (!isShown) this.lines.setOpacity(false);
    if (place.type === StopArea) await this.handleStopArea(place);
    if (place.type === POI) await this.handlePOI(place);
    if (place.type === Line) await this.lines.drawLine([place]);
    if (place.type === UserAddress || place.type === Geocoder) this.handleUserAddressMarker(place);
  }

  /** Shows all points and lines again, after nothing is chosen. Removes lines that were only drawn for a chosen stop. */
  private async resetMapLayers(): Promise<void> {
    await this.clear();
    this.shownPois.setOpacity(true);
    this.lines.setOpacity(true);
    if (!this.lines.hasUserSelectedLine) this.lines.removeLines();
  }

  private async clear(): Promise<void> {
    await this.page.map()?.resetLayers(SELECTED, this.activeMarker, this.activePopup);
    if (this.activePopup) this.page.map()?.hideName(null);
    this.activeMarker = this.activePopup = undefined;
  }

  private async navigateToStopDetails(stop: AddressMap): Promise<void> {
    await this.drawStop(stop);
    await this.pages.open(stopLink, { stop });
  }

  private async handleStopArea(stop: AddressMap): Promise<void> {
    await this.drawStop(stop);
    this.handleStopAreaPopup(stop);
  }

  private async drawStop(stop: AddressMap): Promise<void> {
    await this.page.map()?.addItem(stop, SELECTED, 1, this.page.elementColor, '#FFFFFF', 6, 3);
  }

  private handleStopAreaPopup({ coord = [], name = '' }: AddressMap): void {
    this.activePopup = this.page.map()?.addPopup(coord, escapeHtml(placeName(name)), BUBBLE);
    this.page.map()?.hideName(name);
    const [longitude, latitude] = coord;
    this.page.map()?.centerTo([longitude, latitude - (this.page.mapHasItem() ? ABOVE_PANEL : 0)]);
  }

  /** Shows a chosen point. A station keeps the ring that it had on the map. */
  private async handlePOI(poi: AddressMap): Promise<void> {
    const type = this.shownPois.findType(poi);
    const map = this.page.map();
    if (!type || !map) return;
    const ring = type.hasGauge ? gaugeSuffix(this.pois.getPercentCapacity(poi) ?? -1) : '_active';
    const picture = type.hasGauge ? gaugeUrl(type.marker ?? '', ring) : type.markerActive;
    const layout = {
      'icon-image': `image_${type.id}${ring}`,
      'icon-size': type.type === 'mobility' ? this.look.size : INTEREST_SIZE,
      'icon-offset': [0, -20],
      ...OVERLAP,
    };
    map.centerTo(poi.coord ?? [], true);
    await map.addItem(poi, SELECTED, 1, this.page.elementColor, '#FFFFFF', 6, 0.05, picture, { layout });
  }

  private handleUserAddressMarker(address: AddressMap): void {
    const map = this.page.map();
    this.activeMarker = map?.addMarker(address, 'far fa-map-marker');
    const upwards = (map?.map?.getContainer().clientHeight ?? 0) * ADDRESS_UPWARDS;
    map?.jumpTo({ center: address.coord as [number, number], zoom: ADDRESS_ZOOM, offset: [0, -upwards] });
  }

  /** Turns a tapped feature into a place. Only stops and points of interest can be tapped. */
  private processElementProperties(properties: Record<string, unknown>): AddressMap | undefined {
    const isOfLine = properties['type'] === StopLine;
    const isPoi = 'poiCategory' in properties;
    const place = isOfLine ? { ...properties, id: properties['idStopArea'] } : properties;
    return this.addresses.convertAddressForMap(place, isPoi ? POI : StopArea, AddressMapSource.Map);
  }
}
