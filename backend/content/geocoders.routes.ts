/*
 * Answers searches for stops, addresses and towns from the town's data, in the formats of two
 * providers. Each provider has its own key and its own way to send it: in a header for stops, in
 * the URL for addresses. A wrong key gets a 401 before any search starts. The search functions
 * return the town's own objects, and the functions named `describe...` translate them. Positions
 * have the longitude first here, while the reverse search takes and returns the latitude first.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { route, type Visit } from '../route.ts';
import { TOWN, toPosition, type Position } from '../town/ground.ts';
import type { TownPlan } from '../town/plan.ts';
import { findAddresses, findStops, findTowns, nearestAddress, type Address } from '../town/search.ts';
import { townAt } from '../town/streets.ts';

export const GEOCODER_KEYS = {
  navitia: 'localstops00000000000000000000000000key0',
  azure: 'localaddresses00000000000000000000000000key',
};

/** Delays a search for "Impasse de la Tortue" beyond the time that the app waits. */
const waitForTheTortoise = (text: string) => (/tortue/i.test(text) ? pause(1500) : undefined);

/**
 * Without a house number, the field `streetNumber` is missing altogether, and the text begins with
 * the street.
 */
const describeAddress = ({ town, street, number }: Address) => ({
  ...(number && { streetNumber: String(number) }),
  streetName: street,
  municipality: town.name,
  postalCode: town.zip,
  countrySubdivision: TOWN.region,
  country: TOWN.country,
  countryCode: 'FR',
  freeformAddress: `${number ? `${number} ` : ''}${street}, ${town.zip} ${town.name}`,
});

/** Describes an address that was looked up by its position. This provider then names some fields differently. */
const describeNearest = (address: Address) => {
  const { town, street, number } = address;
  const buildingNumber = number ? String(number) : '';
  // Trimming removes the space that would otherwise lead when there is no number.
  const streetNameAndNumber = `${buildingNumber} ${street}`.trim();
  return { ...describeAddress(address), buildingNumber, street, streetNameAndNumber, localName: town.name };
};

const lonLat = ([lon, lat]: Position) => ({ lon, lat });
/** The provider of stops writes coordinates as texts. */
const textualLonLat = ([lon, lat]: Position) => ({ lon: String(lon), lat: String(lat) });

/**
 * An address with a place becomes a point of interest, even if it has a house number. Otherwise
 * the number decides between a point address and a street.
 */
function describeResult(address: Address) {
  const common = { address: describeAddress(address), position: lonLat(address.position) };
  if (!address.place) return { type: address.number ? 'Point Address' : 'Street', ...common };
  const { name, code } = address.place;
  return { type: 'POI', ...common, poi: { name, classifications: [{ code, names: [{ nameLocale: 'fr', name }] }] } };
}

const describeTown = ({ name, middle }: TownPlan) => ({
  type: 'Geography',
  entityType: 'Municipality',
  address: { municipality: name, countrySubdivision: TOWN.region, country: TOWN.country, freeformAddress: name },
  position: lonLat(toPosition(middle)),
});

async function searchStops({ request, url, params, backend }: Visit): Promise<Response> {
  // Basic authentication with the key as the user name and an empty password, hence the colon at
  // the end.
  const key = Buffer.from(`${GEOCODER_KEYS.navitia}:`).toString('base64');
  if (request.headers.get('authorization') !== `Basic ${key}`) return Response.json({ message: 'Wrong key' }, { status: 401 });
  const text = url.searchParams.get('q') ?? '';
  await waitForTheTortoise(text);
  const network = backend.state.networks.find(({ coverageId }) => coverageId === params['coverage']);
  // An unknown coverage, or a network that lists no stops, passes undefined and not an empty list,
  // so that `findStops` falls back to its default. The label adds the town, which tells stops of
  // the same name apart.
  const places = findStops(text, network?.stops.length ? network.stops : undefined).map(({ id, name, spot, position }) => {
    const label = `${name} (${townAt(spot).name})`;
    return { id, name: label, embedded_type: 'stop_area', stop_area: { id, name, label, coord: textualLonLat(position) } };
  });
  return Response.json({ places: places.slice(0, 10) });
}

/**
 * Wraps an answer in the check of the key. The function runs only if the key is right, and it may
 * return its result directly or as a promise.
 */
const withKey = (answer: (url: URL) => object | Promise<object>) => async (visit: Visit) =>
  visit.url.searchParams.get('subscription-key') === GEOCODER_KEYS.azure
    ? Response.json(await answer(visit.url))
    : Response.json({ error: { code: '401', message: 'Wrong key' } }, { status: 401 });

export const geocoderRoutes = [
  route('GET', '/geocoders/stops/:coverage/places', searchStops),
  route(
    'GET',
    '/geocoders/addresses/fuzzy/json',
    withKey(async ({ searchParams }) => {
      const text = searchParams.get('query') ?? '';
      await waitForTheTortoise(text);
      // A missing parameter becomes 0, as `Number(null)` is 0. A latitude of 0 therefore counts as
      // no position, and the addresses are searched without one.
      const [longitude, latitude] = [searchParams.get('lon'), searchParams.get('lat')].map(Number);
      const near: Position | undefined = latitude ? [longitude, latitude] : undefined;
      // Towns come first and share the limit of ten: two matching towns leave room for eight
      // addresses.
      const results = [...findTowns(text).map(describeTown), ...findAddresses(text, near).map(describeResult)];
      return { results: results.slice(0, 10) };
    }),
  ),
  route(
    'GET',
    '/geocoders/addresses/address/reverse/json',
    withKey(({ searchParams }) => {
      // The query "47.5,6.1" has the latitude first, so the two are swapped to [6.1, 47.5] for the
      // lookup. The answer repeats the position that was asked for, not that of the address found.
      const [latitude = 0, longitude = 0] = (searchParams.get('query') ?? '').split(',').map(Number);
      const found = nearestAddress([longitude, latitude]);
      return { addresses: found ? [{ address: describeNearest(found), position: `${latitude},${longitude}` }] : [] };
    }),
  ),
];
