/**
 * Builds one fixed answer with stops, their departures and the points of interest around them.
 * Lines and stop names come first, as `departure` picks from both by index; `stopAreas` then calls
 * it three times per stop, and `pois` fills the rest of the answer. Nothing depends on the clock
 * or on chance, so times, ids and positions are the same on each load.
 */
const SET = 'AUB';
const typed = <T extends object>(__typename: string, record: T) => ({ __typename, ...record });
const point = (coordinates: number[]) => ({ type: 'Point', coordinates });
/**
 * Lays indexes out on a grid five wide, longitude first: index 7 is column 2, row 1, at 6.03 and
 * about 47.2333.
 */
const place = (index: number) => [6.02 + (index % 5) / 200, 47.23 + Math.floor(index / 5) / 300];

const STOPS = ['Gare', 'Halles', 'Port', 'Mairie', 'Musée', 'Théâtre', 'Stade', 'Lycée', 'Hôpital', 'Université'];
const STOP_NAMES = [...STOPS, ...STOPS.map((name) => `${name} Sud`)];
const labelOf = (name: string) => `${name} (Aubrane)`;

/**
 * Bus colours contain the index, from `005EB8` to `065EB8`, which gives six digits only while the
 * index is below 10.
 */
const LINES = ['1', '2', '3', '4', '5', '6', '7', 'T1', 'T2', 'T3'].map((code, index) => {
  const isTramway = code.startsWith('T');
  return typed('Line', {
    id: `line:${SET}:${code}`,
    name: `Ligne ${code}`,
    code,
    color: isTramway ? 'C8102E' : `0${index}5EB8`,
    textColor: 'FFFFFF',
    geojson: { type: 'MultiLineString', coordinates: [] },
    commercialMode: typed('CommercialModeEntity', isTramway ? { id: 'TRAMWAY', name: 'Tramway' } : { id: 'BUS', name: 'Bus' }),
  });
});

/** Returns the time of a passage: 60 of them are spread evenly from 17:40:00 to 18:28:05. */
function timeOf(passage: number, delaySeconds = 0): string {
  // 60 passages have 59 gaps of about 48.9 seconds: passage 1 comes 49 seconds after the start,
  // passage 59 comes 2885 seconds after it.
  const seconds = Math.round((2885 * passage) / 59) + delaySeconds;
  // Month 3 is April, and `Date.UTC` carries seconds above 59 into minutes and hours. The slice
  // drops `.000Z` to make room for the offset.
  const time = new Date(Date.UTC(2024, 3, 4, 17, 40, seconds)).toISOString().slice(0, 19);
  return `${time}+02:00`;
}

function departure(stop: number, passage: number) {
  const line = LINES[passage % LINES.length];
  // Seven stops on, wrapping at the end: stop 15 heads for stop 2, `Port`. The direction's id
  // below repeats the sum with a literal 20, so it fits the name only while there are 20 stop
  // names.
  const direction = STOP_NAMES[(stop + 7) % STOP_NAMES.length];
  // Passages 1, 3, 6, 8 and so on up to 56 are real-time and 45 seconds late; the bound leaves out
  // 58.
  const isRealtime = [1, 3].includes(passage % 5) && passage < 58;
  const name = STOP_NAMES[stop];
  return typed('Departure', {
    route: typed('Route', {
      id: `route:${SET}:${line.code}`,
      name: `${line.name} vers ${direction}`,
      line,
      direction: typed('StopArea', { id: `stop_area:${SET}:${(stop + 7) % 20}`, name: direction, label: labelOf(direction) }),
    }),
    stopPoint: typed('StopPoint', {
      id: `stop_point:${SET}:${stop}-0`,
      name,
      coord: point(place(stop)),
      label: labelOf(name),
      stopArea: typed('StopArea', { id: `stop_area:${SET}:${stop}` }),
    }),
    stopDateTime: typed('PtDateTime', {
      arrival: typed('Schedule', {
        baseDateTime: timeOf(passage),
        rtDateTime: timeOf(passage, isRealtime ? 45 : 0),
        dataFreshness: isRealtime ? 'REALTIME' : 'BASE_SCHEDULE',
      }),
    }),
  });
}

/**
 * `stop * 3 + index` hands out each passage once: stop 0 gets 0 to 2, stop 19 gets 57 to 59.
 */
const stopAreas = STOP_NAMES.map((name, stop) =>
  typed('StopArea', {
    id: `stop_area:${SET}:${stop}`,
    name,
    coord: point(place(stop)),
    stopPoints: Array.from({ length: 1 + (stop % 6) }, (_, index) =>
      typed('StopPoint', { equipments: (stop + index) % 3 ? ['WHEELCHAIR_BOARDING'] : [], wheelchairBoarding: null }),
    ),
    departures: [0, 1, 2].map((index) => departure(stop, stop * 3 + index)),
  }),
);

const poi = (index: number, category: string, source: string, distance: number, data: object) =>
  typed('Poi', {
    id: `poi-${index}`,
    name: `${category === 'parking' ? 'Parking' : 'Station'} ${index}`,
    coord: place(index),
    poiCategory: typed('PoiCategory', { category, source, displayDistanceMin: 9, displayDistanceMax: 20_000_000 }),
    distance,
    data,
  });

const plug = (connectorType: string, availableCable: boolean) => ({ connectorType, availableCable, power: 22 });

/**
 * Indexes run on over the three groups (0, 1 to 13, 14 to 20), which keeps the ids unique. For
 * bicycles, available and free slots add up to the capacity of 12.
 */
const pois = [
  poi(0, 'borne_recharge_izivia', 'izivia', 1, {
    capacity: 10,
    availableSlots: 8,
    slots: [plug('T2', true), plug('DOMESTIC', false)],
  }),
  ...Array.from({ length: 13 }, (_, index) =>
    poi(index + 1, 'bicycle_rental', 'pedralo', 40 * (index + 1), {
      ...typed('DataBikeRental', { address: `${index + 1} rue des Vélos`, capacity: 12 }),
      availableSlots: index % 12,
      freeSlots: 12 - (index % 12),
      externalId: `velo-${index}`,
    }),
  ),
  ...Array.from({ length: 7 }, (_, index) => {
    // The last three car parks have a capacity and no `externalId`; for the first four it is the
    // other way round.
    const hasCounter = index >= 4;
    const address = `${index + 1} place des Voitures`;
    return poi(index + 14, 'parking', hasCounter ? 'designa' : 'orbility', 534 + 50 * index, {
      ...typed('DataParking', { address, capacity: hasCounter ? 200 : null }),
      available: null,
      closed: null,
      externalId: hasCounter ? null : `parking-${index}`,
    });
  }),
];

export const MAIN_DEPARTURES = {
  network: typed('Network', {
    navitia: typed('Navitia', { stopAreas: typed('StopAreaPage', { stopAreas }) }),
    pois: typed('PoiPage', { pois }),
  }),
};
