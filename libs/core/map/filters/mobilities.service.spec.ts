/*
 * Checks which filters `MobilitiesService` returns for the home page and for a journey, with a
 * made-up network and configuration. One test goes through both planner types by changing the
 * configuration between calls.
 */
import { TestBed } from '@angular/core/testing';
import { ConfigService } from '@core/foundation/config/config.service';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import { MobilitiesService } from './mobilities.service';

const config: Record<string, unknown> = { 'itinerary.type': 'navitia', 'itinerary.otp.modes': ['the planner’s own'] };
/**
 * The category from "open-street-map" has the highest position, so it would come first in the
 * result if it weren't filtered out.
 */
const network = aNetwork({
  poiCategories: [
    { category: 'bicycle_rental', source: 'pedralo', position: 2 },
    { category: 'parking', source: 'open-street-map', position: 9 },
  ],
  navitia: {
    ...{ coverageId: 'ostrel', datasetId: null },
    commercialModes: [
      { id: 'BUS', name: 'Bus', position: 1 },
      { id: 'TRAMWAY', name: 'Tramway', position: 2 },
    ],
  },
});

it('lists the network’s modes and services, or the planner’s own modes for a journey', async () => {
  TestBed.configureTestingModule({
    providers: [{ provide: ConfigService, useValue: { getConfig: (key: string) => config[key] } }, provideNetwork(network)],
  });
  const filters = TestBed.inject(MobilitiesService);
  // The rental and the tramway share position 2. The sort is stable and places are joined before
  // modes, so the rental stays first. The bus comes last with position 1.
  const ofTheNetwork = [
    { type: 'PoiCategory', label: 'bicycle_rental', source: 'pedralo', position: 2 },
    { type: 'CommercialModeEntity', label: 'Tramway', source: 'TRAMWAY', position: 2 },
    { type: 'CommercialModeEntity', label: 'Bus', source: 'BUS', position: 1 },
  ];
  expect(await filters.getFiltersNetwork()).toEqual(ofTheNetwork);
  expect(await filters.getFiltersNetwork('ITINERARY')).toEqual(ofTheNetwork);
  // Takes effect at once, because the fake `getConfig` looks the key up in this object at each
  // call.
  config['itinerary.type'] = 'otp';
  expect(await filters.getFiltersNetwork('ITINERARY')).toEqual(['the planner’s own']);
  expect(await filters.getFiltersNetwork()).toEqual(ofTheNetwork);
});
