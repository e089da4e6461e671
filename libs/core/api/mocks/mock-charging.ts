/**
 * Builds the fixed answers for charging stations: a list of stations and the details of one
 * charging location. `station` makes the entries of the list, while `post` and `side` build the
 * details from nested lists of statuses. The two are joined by `LOCATION_ID`, which every station
 * carries, so the same details fit whichever station is chosen.
 */
type ConnectorType = 'T2' | 'DOMESTIC';
type Status = 'AVAILABLE' | 'CHARGING' | 'UNAVAILABLE' | 'UNKNOWN';

const LOCATION_ID = '1111-2222-3333';

/**
 * Id, name, address and longitude follow from `place`: station 3 lies at 6.023. Only station 1 has
 * the shorter `displayDistanceMax`.
 */
const station = (
  place: number,
  distance: number,
  availableSlots: number,
  power: number,
  type: ConnectorType,
  cable: boolean,
) => ({
  id: `charging-station-${place}`,
  name: `Station ${place}`,
  coord: [6.02 + place / 1000, 47.23],
  poiCategory: {
    category: 'charging-station',
    source: 'izivia',
    displayDistanceMin: 1,
    displayDistanceMax: place === 1 ? 20_000 : 2_000_000,
  },
  distance,
  data: {
    address: `${place} quai des Bornes`,
    capacity: 10,
    availableSlots,
    connectorPower: power,
    connectorType: type,
    cableAvailable: cable,
    status: 'AVAILABLE',
    chargingLocationId: LOCATION_ID,
  },
});

export const CHARGING_STATIONS = [
  station(1, 600, 10, 10, 'T2', true),
  station(2, 300, 8, 10, 'T2', true),
  station(3, 500, 5, 22, 'DOMESTIC', false),
  station(4, 400, 2, 22, 'T2', false),
  station(5, 200, 0, 22, 'DOMESTIC', true),
];

/** One side of a charging post, with its two plugs. */
const side = (id: string, number: number, status: Status, plugs: [Status, Status]) => ({
  id,
  label: `côté ${number}`,
  connectors: plugs.map((plug, index) => ({ id: `${id}-${index + 1}`, type: index ? 'DOMESTIC' : 'T2', status: plug })),
  status,
});

/**
 * Ids grow with each level: the second side of post 1 is `post-1-2`, and its plugs are
 * `post-1-2-1` (T2) and `post-1-2-2` (DOMESTIC).
 */
const post = (number: number, sides: [Status, [Status, Status]][]) => ({
  id: `post-${number}`,
  label: `Borne ${number}`,
  tariffs: ['<p>0.15€/kW</p>'],
  evseCount: 6,
  evses: sides.map(([status, plugs], index) => side(`post-${number}-${index + 1}`, index + 1, status, plugs)),
});

/**
 * Together the sides show all four `Status` values. A side's status is written out, not worked out
 * from its plugs.
 */
export const CHARGING_LOCATION = {
  id: LOCATION_ID,
  chargingStations: [
    post(1, [
      ['AVAILABLE', ['AVAILABLE', 'AVAILABLE']],
      ['UNAVAILABLE', ['UNAVAILABLE', 'AVAILABLE']],
    ]),
    post(2, [
      ['AVAILABLE', ['AVAILABLE', 'AVAILABLE']],
      ['CHARGING', ['CHARGING', 'CHARGING']],
    ]),
    post(3, [
      ['UNKNOWN', ['UNKNOWN', 'AVAILABLE']],
      ['UNAVAILABLE', ['AVAILABLE', 'AVAILABLE']],
    ]),
  ],
};
