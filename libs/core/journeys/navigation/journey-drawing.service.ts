import { inject, Service } from '@angular/core';
import { TransferType } from '@core/api/schema.generated';
import { AddressMapType, type AddressMap, type Trip } from '@core/foundation/addresses/address-map';
import { findBikeSharingColor } from '@core/foundation/points-of-interest/bike-sharing-color';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { escapeHtml } from '@core/foundation/toasts/escape-html';
import type { ShownJourney } from '@core/journeys/results/shown-journey';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { MapService } from '@core/map/position-layer/map.service';
import type { Popup } from 'maplibre-gl';
import { paintSection } from './paint-section';

/** Height of the map's covered parts, in pixels. */
export interface Covered {
  top: number;
  bottom: number;
}

const EDGE = 30;
/**
 * Height of the popup with the distance, in pixels. The map leaves this room above the journey, since the popup may stand above
 * its highest point.
 */
const BUBBLE = 46;
const [DEPARTURE, ARRIVAL] = ['departure', 'arrival'];
const [ACCURACY, HEADING, LOCATION] = ['accuracy', 'current-heading', 'current-location'];
const OWN_LAYERS = [DEPARTURE, ARRIVAL, LOCATION, ACCURACY, HEADING];

/** Draws the two ends of a trip on the map, and the chosen journey between them. */
@Service()
export class JourneyDrawingService {
  private readonly position = inject(MapService);
  private readonly categories = inject(PoisStateService).current;
  /** Another object for each drawing. A drawing that finds another one here than its own is out of date, and stops. */
  private latest = {};
  private distance: Popup | null = null;

  /** Removes everything from the map, then draws both ends and the passenger's position. */
  async drawPoints(map: QuenvoMapComponent, { departure, arrival }: Trip): Promise<void> {
    this.latest = {};
    await map.resetAll();
    this.position.setUserLocationOnMap(map);
    await this.drawEnd(map, DEPARTURE, departure, '#FFFFFF', '#000000');
    await this.drawEnd(map, ARRIVAL, arrival, '#000000', '#FFFFFF');
  }

  async drawTheMap(map: QuenvoMapComponent, journey: ShownJourney): Promise<void> {
    const drawing = (this.latest = {});
    await map.resetAll(OWN_LAYERS.filter((layer) => map.layerExist(layer)));
    const bikeColor = findBikeSharingColor(this.categories());
    const markers: string[] = [];
    for (const [index, section] of journey.sections.entries()) {
      const { geojson } = section;
      if (!geojson?.coordinates.length) continue;
      const isRented = journey.sections[index - 1]?.transferType === TransferType.BSS_RENT;
      const { color, marker, isDashed, mode } = paintSection(section, journey.__typename, isRented ? bikeColor : undefined);
      if (drawing !== this.latest) return;
      await map.addShape(geojson, color, `${section.id}_${index}`, isDashed, false, 1, mode);
      if (drawing !== this.latest) return;
      await map.addItem({ coord: geojson.coordinates[0] }, `section_${index}`, 1, marker, '#FFFFFF', 6, 2);
      markers.push(`section_${index}`);
    }
    if (drawing !== this.latest) return;
    for (const layer of [...markers, HEADING, ARRIVAL, DEPARTURE, ACCURACY, LOCATION]) map.moveToTopLayer(layer);
  }

  /** Shows the journey's length in a popup halfway between its ends. Null removes the popup. */
  tellDistance(map: QuenvoMapComponent, journey: ShownJourney | null): void {
    if (this.distance) map.removePopup(this.distance);
    this.distance = journey && map.addPopup(middleOf(journey), escapeHtml(journey.distance));
  }

  /** Moves the map so that the whole way is in view, between the covered parts. */
  fit(map: QuenvoMapComponent, way: ShownJourney | Trip, { top, bottom }: Covered): void {
    const center =
      'sections' in way
        ? way.sections.flatMap(({ geojson }) => geojson?.coordinates ?? [])
        : [way.departure, way.arrival].flatMap(({ coord }) => (coord ? [coord] : []));
    // On a small phone, little of the map is free. There the popup is hidden, because it would cover the way.
    const room = (map.map?.getContainer().clientHeight ?? 0) - top - bottom;
    const hasBubble = room > 4 * BUBBLE;
    this.distance?.getElement().style.setProperty('visibility', hasBubble ? 'visible' : 'hidden');
    const below = Math.max(0, Math.min(EDGE, room * 0.1));
    const above = this.distance && hasBubble ? BUBBLE : below;
    map.jumpTo({ center, pitch: 0, padding: { top: top + above, bottom: bottom + below, left: EDGE, right: EDGE } }, true);
  }

  private async drawEnd(map: QuenvoMapComponent, id: string, place: AddressMap, fill: string, stroke: string): Promise<void> {
    const { coord = [], type } = place;
    if (type === AddressMapType.Position) map.addSymbol(coord, null, id, 'geolocation');
    else await map.addItem({ coord }, id, 1, fill, stroke, 4, 3);
  }
}

const middleOf = ({ from, to }: ShownJourney): number[] => {
  const [start, end] = [from.coord.coordinates, to.coord.coordinates];
  return [(start[0] + end[0]) / 2, (start[1] + end[1]) / 2];
};
