/*
 * Checks the choice and order of the nearby elements, the list of tabs and the zoom of the small
 * map. The functions under test are called directly with small hand-made objects, so no service is
 * set up. The fixtures hold just the fields that these functions read, hence the casts.
 */
import { aNetwork } from '@core/foundation/network/network.fixture';
import type { NearestPoi, NearestStop } from '@core/map/nearby/nearest-element';
import { findZoom } from './find-zoom';
import { chooseNearby } from './nearby-elements.service';
import { listNearbyTabs } from './nearby-tabs';

const stopsAt = (...metres: number[]) => metres.map((distance) => ({ type: 'stops', distance }) as NearestStop);
const stationsAt = (type: string, ...metres: number[]) => metres.map((distance) => ({ type, distance }) as NearestPoi);
/**
 * Six and four stations, so that the limits of three and five per service both cut something off.
 */
const stations = [...stationsAt('pedralo', 15, 25, 35, 45, 55, 65), ...stationsAt('citiz', 1, 2, 3, 4)];

it.each([
  [
    'five stops and three stations of each service',
    stopsAt(10, 20, 30, 40, 50, 60),
    true,
    [1, 2, 3, 10, 15, 20, 25, 30, 35, 40, 50],
  ],
  ['five stations of each service if there is no stop', [], true, [1, 2, 3, 4, 15, 25, 35, 45, 55]],
  [
    'ten stops of one mode',
    stopsAt(...Array.from({ length: 12 }, (_, i) => 100 + i)),
    false,
    Array.from({ length: 10 }, (_, i) => 100 + i),
  ],
  ['no stop that is 500 m away or more', stopsAt(499.99, 500), true, [499.99]],
])('lists, of what is nearby, %s', (_, stops, isAll, distances) => {
  // The case at the 500 m limit leaves the stations out, as their distances would otherwise appear
  // in the result.
  const others = isAll && distances[0] !== 499.99 ? stations : [];
  expect(chooseNearby(stops, others, isAll).map(({ distance }) => distance)).toEqual(distances);
});

it('lists the tab "all" first, then modes and services in the network’s order', () => {
  const place = (source: string, category: string, position: number) => ({ source, category, position });
  const network = aNetwork({
    services: [{ id: 'ostrel:pedralo' }] as never,
    poiCategories: [place('pedralo', 'bicycle_rental', 2), place('covoit', 'car_pooling', 1)] as never,
    navitia: {
      coverageId: '',
      datasetId: null,
      commercialModes: [
        { id: 'TRAMWAY', name: 'Tram', position: 3 },
        { id: 'BUS', name: 'Bus', position: 1 },
      ],
    } as never,
  });
  const ids = (withBikes: boolean, from = network) => listNearbyTabs(from, { hasOwnIcons: false, withBikes }).map(({ id }) => id);
  // Positions 1, 2 and 3 give the order; `covoit` is missing because it isn't among the network's
  // services.
  expect(ids(true)).toEqual(['ALL', 'BUS', 'pedralo', 'TRAMWAY']);
  expect(ids(true, aNetwork())).toEqual(['ALL', 'bicycle_rental']);
});

// For 450 m: 2 * (450 + 250) / 310 is about 4.52 metres per pixel, which gives a zoom of about
// 13.9.
it.each([
  [undefined, 15],
  [{ metres: 450, latitude: 47 }, 14],
])('zooms the map so that it shows %j', (farthest, zoom) => expect(findZoom(farthest, 390)).toBeCloseTo(zoom, 0));
