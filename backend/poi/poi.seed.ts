import { AUBRANE } from '../town/aubrane.ts';
import { chance } from '../town/chance.ts';
import { toPosition, type Position, type Spot } from '../town/ground.ts';
import { OSTREL } from '../town/ostrel.ts';
import { PLACES } from '../town/places.ts';
import { mainStreets, type TownPlan } from '../town/plan.ts';
import { along, lengthOf } from '../town/shapes.ts';
import { STOPS } from '../town/stops.ts';
import { isWet } from '../town/water.ts';
import {
  BAKERIES,
  BIKES,
  CAFES,
  CAR_PARKS,
  CAR_POOLS,
  CHARGING,
  LIBRARIES,
  MUSEUMS,
  PARTNER_CAR_PARKS,
  RESERVED,
  SCHOOLS,
  SHARED_CARS,
  type PoiKind,
} from './poi-kinds.ts';

export interface PoiRecord extends PoiKind {
  id: string;
  name: string;
  position: Position;
  /** Places for cars, or docks and bikes together; null where nobody counts. */
  capacity?: number | null;
  /** Always that share of it, from 0 to 1, or null where nobody counts. Elsewhere it changes with the hour. */
  free?: number | null;
  /** Metres from the position that a search came with. */
  distance?: number | null;
}

export interface AreaRecord {
  pois: PoiRecord[];
}

type Figures = Pick<PoiRecord, 'capacity' | 'free'>;

/** On firm ground, so many metres from a spot. */
function near(town: TownPlan, [east, north]: Spot, metres: number, id: string): Position {
  const spots = Array.from({ length: 8 }, (_, turn): Spot => {
    const angle = (chance(id) + turn / 8) * 2 * Math.PI;
    return [east + metres * Math.cos(angle), north + metres * Math.sin(angle)];
  });
  return toPosition(spots.find((spot) => !isWet(town, spot, 10)) ?? [east, north]);
}

/** Around the corner from the stop of that name. */
function besideStop(kind: PoiKind, stopName: string, name: string, figures: Figures = {}): PoiRecord {
  const stop = STOPS.find((one) => one.name === stopName);
  if (!stop) throw new Error(`There is no stop ${stopName}`);
  const id = `${kind.category.source}:${stop.id.split(':').at(-1)}`;
  return { ...kind, id, name, position: near(OSTREL, stop.spot, 70, id), ...figures };
}

/** All over a town, in the blocks along its main streets. */
function scattered(
  town: TownPlan,
  kind: PoiKind,
  names: string[],
  figures: (index: number) => Figures = () => ({}),
): PoiRecord[] {
  const streets = mainStreets(town);
  return names.map((name, index) => {
    const id = `${kind.category.source}:${town.name.toLowerCase()}:${kind.category.category}-${index + 1}`;
    const street = streets[Math.floor(chance(`${id} street`) * streets.length)];
    const { spot } = along(street.way, chance(`${id} where`) * lengthOf(street.way));
    const position = near(town, spot, 30 + 50 * chance(`${id} metres`), id);
    return { ...kind, id, name: name.replace('{street}', street.name), position, ...figures(index) };
  });
}

const times = (count: number, name: string) => Array<string>(count).fill(name);

/** Stations that never change, and one whose computer is silent. */
const STEADY: Record<string, number | null> = { Médiathèque: 0, 'La Passerelle': 1, 'Palais de Justice': null };

const bikeStations = STOPS.filter((_, index) => index % 3 !== 1).map(({ name }, index) =>
  besideStop(BIKES, name, `Vélos ${name}`, { capacity: 12 + (index % 4) * 4, free: STEADY[name] }),
);

const carParks = Object.entries({
  Théâtre: ['Parking du Théâtre', { capacity: 320 }],
  'Les Halles': ['Parking des Halles', { capacity: 450 }],
  'Gare Centrale': ['Parking de la Gare', { capacity: 280 }],
  'Quai des Bateliers': ['Parking des Bateliers', { capacity: 160 }],
  'Hôpital Sud': ['Parking de l’Hôpital', { capacity: 210 }],
  'Parc Relais Ouest': ['Parc Relais Ouest', { capacity: 600 }],
  Cathédrale: ['Parking du Chapitre', { capacity: 90, free: null }],
  'Pont Vieux': ['Parking du Pont Vieux', { capacity: null, free: null }],
} satisfies Record<string, [string, Figures]>).map(([stop, [name, figures]]) => besideStop(CAR_PARKS, stop, name, figures));

const placesOf = (code: string, kind: PoiKind) =>
  PLACES.filter((place) => place.code === code).map(({ name, spot }, index) => ({
    ...kind,
    id: `${kind.category.source}:${kind.category.category}-${index + 1}`,
    name,
    position: toPosition(spot),
  }));

const CAFE_NAMES =
  'Le Petit Zinc|Café des Arts|Au Bon Coin|Le Balto|L’Écluse|Le Comptoir|Chez Odette|La Terrasse|Le Terminus|Café de la Poste|Aux Deux Ponts|La Civette|Le Perroquet'.split(
    '|',
  );
const cafes = (count: number) => Array.from({ length: count }, (_, index) => CAFE_NAMES[index] ?? 'Café {street}');

/** Of every town: what no operator of its own looks after. */
const everyday = (town: TownPlan): PoiRecord[] => [
  ...scattered(town, CAR_PARKS, times(24, 'Parking {street}'), (index) => ({ capacity: 40 + 30 * (index % 9) })),
  ...scattered(town, RESERVED, times(60, 'Place réservée {street}'), () => ({ capacity: 1, free: null })),
  ...scattered(town, CHARGING, times(30, 'Bornes {street}')),
  ...scattered(town, SHARED_CARS, times(24, 'Autopartage {street}'), (index) => ({ capacity: 2 + (index % 4) })),
  ...scattered(town, CAFES, cafes(50)),
  ...scattered(town, BAKERIES, times(40, 'Boulangerie {street}')),
];

export const POIS: PoiRecord[] = [
  ...bikeStations,
  ...carParks,
  besideStop(LIBRARIES, 'Médiathèque', 'Médiathèque Simone-Roux'),
  besideStop(CAFES, 'Hôtel de Ville', '1515'),
  besideStop(CAFES, 'Place du Marché', 'Café <b>Chez Léon</b> & Fils'),
  ...placesOf('LIBRARY', LIBRARIES),
  ...placesOf('MUSEUM', MUSEUMS),
  ...placesOf('SCHOOL', SCHOOLS),
  ...everyday(OSTREL),
];

export const AUBRANE_POIS: PoiRecord[] = [
  ...scattered(AUBRANE, BIKES, times(40, 'Vélos {street}'), (index) => ({ capacity: 10 + (index % 5) * 4 })),
  ...scattered(AUBRANE, CAR_POOLS, times(18, 'Covoiturage {street}')),
  ...scattered(AUBRANE, PARTNER_CAR_PARKS, times(6, 'Parking Designa {street}'), () => ({ capacity: 300 })),
  ...everyday(AUBRANE),
];
