/*
 * Draws two journeys in quick succession on a fake map and checks the layers that are left. The
 * map component is real, while its library, the network and the position are replaced. The ends
 * are drawn first, as their layers must outlive the journeys' own.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TransferType } from '@core/api/schema.generated';
import { AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { adjustValues } from '@core/journeys/results/adjust-values';
import { aJourney, aSection } from '@core/journeys/results/journey.fixture';
import { MapLibraryService } from '@core/map/canvas/map-library.service';
import { FakeMap, fakeLibrary } from '@core/map/canvas/map.fixture';
import { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { MapService } from '@core/map/position-layer/map.service';
import { provideTranslateService } from '@ngx-translate/core';
import { JourneyDrawingService } from './journey-drawing.service';

const { BSS_PUT_BACK, BSS_RENT, STREET_NETWORK } = TransferType;
const geojson = {
  type: 'LineString' as const,
  ...{ coordinates: [[5, 47] as [number, number], [5.1, 47] as [number, number]], properties: [] },
};
const ride = (id: string, color: string) => aSection({ id, color, geojson });
/**
 * A section without a colour or commercial mode. Without a way it has nothing to draw, like
 * renting or returning a bicycle.
 */
const step = (id: string, transferType: TransferType, way: typeof geojson | null = null) =>
  aSection({ id, transferType, color: null, commercialMode: null, geojson: way });
const journeyOf = (...sections: ReturnType<typeof aSection>[]) => adjustValues(aJourney({ sections }));
const place = (longitude: number): AddressMap => ({ coord: [longitude, 47], type: AddressMapType.StopArea }) as AddressMap;

it('draws only the latest journey, with each section in its colour and the ends on top', async () => {
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: MapLibraryService, useValue: fakeLibrary() },
      provideNetwork(null),
      { provide: MapService, useValue: { setUserLocationOnMap: () => undefined } },
      { provide: PoisStateService, useValue: { current: () => [{ id: 'bicycle_rental', color: '#0A7486' }] } },
    ],
  });
  const map = TestBed.createComponent(QuenvoMapComponent, { bindings: [inputBinding('mapId', () => 'map')] }).componentInstance;
  // The component creates its map asynchronously, and drawing needs it.
  await vi.waitUntil(() => map.map);
  const drawing = TestBed.inject(JourneyDrawingService);
  await drawing.drawPoints(map, { departure: place(5), arrival: place(5.1) });

  // Deliberately not awaited: the next call starts while this one still waits for the map to be
  // cleared, which makes it out of date.
  const former = drawing.drawTheMap(map, journeyOf(ride('former', 'FFD400'), ride('former', '0B7347')));
  await drawing.drawTheMap(
    map,
    journeyOf(
      step('walk', STREET_NETWORK, geojson),
      ride('tram', 'FFFFFF'),
      step('rent', BSS_RENT),
      step('bike', STREET_NETWORK, geojson),
      step('back', BSS_PUT_BACK),
    ),
  );
  // Lets the former drawing run to its end, so that a line it wrongly added would show up below.
  await former;
  const layers = [...FakeMap.last.layers.values()];
  const lines = layers.filter(({ type }) => type === 'line').map(({ id, paint }) => [id, paint?.['line-color']]);
  // The number is the section's place in the journey. Renting is number 2 and has no line, so the
  // ride after it is bike_3, and takes the colour of bike sharing because it follows a rental. The
  // white tram gets a dark colour instead.
  expect(lines).toEqual([
    ['walk_0', '#000000'],
    ['tram_1', '#14203a'],
    ['bike_3', '#0A7486'],
  ]);
  // The lines come first and so lie lowest. Each layer moved to the top lands above those before
  // it, which leaves the departure highest.
  expect(layers.slice(lines.length).map(({ id }) => id)).toEqual(['section_0', 'section_1', 'section_3', 'arrival', 'departure']);
});
