/*
 * Builds a fixed list of favourites out of the town's stops: some stops, lines, one bicycle rental
 * and two itineraries. Each record goes through the same builder, which derives its id from its
 * value, so repeated calls give the same ids for the same stops.
 */
import type { Favorite, FavoritePtObject } from '../schema.generated.ts';
import { STOPS, type TownStop } from '../town/stops.ts';

/**
 * A run of characters other than a-z and 0-9 becomes one hyphen, accented letters included: "Ligne
 * C3" gives `favorite-ligne-c3`, "Hôtel" gives `favorite-h-tel`. Values that differ only in such
 * characters would share an id.
 */
const aFavorite = (ptObject: FavoritePtObject, label: string, value: string, more: object = {}): Favorite => ({
  id: `favorite-${value.toLowerCase().replace(/[^a-z0-9]+/g, '-')}`,
  type: 'FAVORITE',
  ptObject,
  network: 'ydv2-ostrel',
  fullValue: { label, value, ...more },
  createdAt: '2025-10-06T18:12:00+02:00',
  updatedAt: '2025-10-06T18:12:00+02:00',
});

const aTrip = (departure: TownStop, arrival: TownStop): Favorite => {
  const label = `${departure.name} - ${arrival.name}`;
  const [from, to] = [departure, arrival].map(({ id, name, position: coord }) => ({
    type: 'StopArea',
    source: 'Map',
    id,
    name,
    coord,
    defaultIti: false,
    isFavorite: false,
  }));
  return aFavorite('ITINERARY', label, label, { departure: from, arrival: to });
};

/** 27 favourites of all kinds, so that they fill more than one page. The line 99 doesn't exist any longer. */
export function favoritesOfComplete(): Favorite[] {
  // The filter keeps the order of `STOPS`, not that of the names listed here, so each variable
  // gets its own stop only while `STOPS` has the four in this order.
  const [townHall, station, port, campus] = STOPS.filter(({ name }) =>
    ['Hôtel de Ville', 'Gare Centrale', 'Port Fluvial', 'Campus Sciences'].includes(name),
  );
  if (!townHall || !station || !port || !campus) throw new Error('The town has lost a stop');
  return [
    ...STOPS.filter((_, index) => index % 5 === 0).map(({ id, name, position: coords }) =>
      aFavorite('STOP', name, id, { coords, mode: 'BUS' }),
    ),
    ...['A', 'C3', '1', '10', '12', '30', '47', '99'].map((code) =>
      aFavorite('LINE', `Ligne ${code}`, `Ligne ${code}`, { mode: code === 'A' ? 'TRAMWAY' : 'BUS' }),
    ),
    aFavorite('POI', 'Vélos Gare Centrale', 'pedralo:gare-centrale', {
      type: 'bicycle_rental',
      source: 'pedralo',
      coords: station.position,
    }),
    aTrip(townHall, campus),
    aTrip(station, port),
  ];
}
