/*
 * Builds the points of interest of both towns once, when the module loads. Some are placed by hand
 * beside a named stop or around the centre, some come from the known places of a town, and the
 * rest are scattered along the main streets. Positions are drawn with `chance` from a point's id,
 * so renaming an id can move its point. The scattered points of a town share one record of
 * occupied spots, which makes the order of the calls matter.
 */
import { AUBRANE } from '../town/aubrane.ts';
import { chance } from '../town/chance.ts';
import { toPosition, type Position, type Spot } from '../town/ground.ts';
import { OSTREL } from '../town/ostrel.ts';
import { PLACES } from '../town/places.ts';
import { mainStreets, type TownPlan } from '../town/plan.ts';
import { along, aside, lengthOf, metresBetween } from '../town/shapes.ts';
import { STOPS } from '../town/stops.ts';
import { isWet } from '../town/water.ts';
import {
  BAKERIES,
  BIKE_PARKS,
  BIKES,
  CAFES,
  CAR_PARKS,
  CAR_POOLS,
  CARGO_BIKES,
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
  /** Number of parking places, or of docks. Null where nothing is counted. */
  capacity?: number | null;
  /**
   * Constant share of the capacity that is free, from 0 to 1, or null where nothing is counted. By default the share changes with
   * time.
   */
  free?: number | null;
  /** Metres to the position that was searched for. */
  distance?: number | null;
}

/**
 * What the resolvers of an area start from: the points already narrowed to its rectangle.
 */
export interface AreaRecord {
  pois: PoiRecord[];
}

/**
 * Leaving `free` out and setting it to null differ: without it the free share swings with time,
 * with null nothing is counted.
 */
type Figures = Pick<PoiRecord, 'capacity' | 'free'>;

/** A position about `metres` away from a spot, and not in the water. */
function near(town: TownPlan, [east, north]: Spot, metres: number, id: string): Position {
  // Tries eight directions, 45 degrees apart, and takes the first dry one. With a chance of 0.25,
  // turn 2 gives (0.25 + 0.25) * 2π = π, which is due west.
  const spots = Array.from({ length: 8 }, (_, turn): Spot => {
    const angle = (chance(id) + turn / 8) * 2 * Math.PI;
    return [east + metres * Math.cos(angle), north + metres * Math.sin(angle)];
  });
  // If all eight are wet, the point lies on the given spot itself.
  return toPosition(spots.find((spot) => !isWet(town, spot, 10)) ?? [east, north]);
}

/** A point near the stop with this name. */
function besideStop(kind: PoiKind, stopName: string, name: string, figures: Figures = {}): PoiRecord {
  const stop = STOPS.find((one) => one.name === stopName);
  // The lists below are built on loading, so a misspelt stop stops the backend at once.
  if (!stop) throw new Error(`There is no stop ${stopName}`);
  // Takes the last part of the stop's id. Two points of one source beside the same stop would get
  // the same id.
  const id = `${kind.category.source}:${stop.id.split(':').at(-1)}`;
  return { ...kind, id, name, position: near(OSTREL, stop.spot, 70, id), ...figures };
}

/**
 * Least distance in metres between a scattered point and anything already there.
 */
const ROOM = 75;

/** Finds places beside the main streets, away from stops and from the places found before. */
function roomIn(town: TownPlan): (id: string) => { street: string; spot: Spot } {
  const streets = mainStreets(town).map((street) => ({ ...street, length: lengthOf(street.way) }));
  const total = streets.reduce((metres, { length }) => metres + length, 0);
  // `concat` returns a new array, so the spots pushed later don't end up in the town's plan.
  const taken = town.rays.flatMap(({ spots }) => spots).concat([town.middle]);
  return (id) => {
    // Has no end condition of its own: attempt 20 is accepted whatever it finds, so the loop ends
    // after 21 tries at most.
    for (let attempt = 0; ; attempt++) {
      // The attempt is part of the text, so that a new try can draw another spot for the same id.
      const luck = (what: string) => chance(`${id} ${what} ${attempt}`);
      // A point on all streets laid end to end, so long streets get more points than short ones.
      let metres = luck('where') * total;
      // Subtracts street by street until the rest is negative. With streets of 100 and 300 metres
      // and 200 drawn, 100 is left after the first and -200 after the second, so the second is
      // chosen. Adding its length back gives 100 metres along it.
      const street = streets.find(({ length }) => (metres -= length) < 0) ?? streets[0];
      // Between 30 and 70 metres from the street, on either side.
      const spot = aside(along(street.way, metres + street.length), (luck('side') < 0.5 ? -1 : 1) * (30 + 40 * luck('aside')));
      const isFree = !isWet(town, spot, 10) && taken.every((one) => metresBetween(one, spot) > ROOM);
      // A crowded town gives up on the spacing rather than failing, so the last try may lie too
      // close or in the water.
      if (!isFree && attempt < 20) continue;
      // Later calls see this spot, whatever kind of point they place.
      taken.push(spot);
      return { street: street.name, spot };
    }
  };
}

/** Makes a point for each name, spread over a town. */
function scatterIn(town: TownPlan) {
  // One finder for the whole town. Calling `scatterIn` again for the same town would start without
  // the spots found so far, and points could overlap.
  const findRoom = roomIn(town);
  return (kind: PoiKind, names: string[], figures: (index: number) => Figures = () => ({})): PoiRecord[] =>
    names.map((name, index) => {
      // Numbers start at 1 in each call, so a kind should be scattered only once per town, or ids
      // repeat.
      const id = `${kind.category.source}:${town.name.toLowerCase()}:${kind.category.category}-${index + 1}`;
      const { street, spot } = findRoom(id);
      // Only names with the placeholder take the street; the others stay as they are.
      return { ...kind, id, name: name.replace('{street}', street), position: toPosition(spot), ...figures(index) };
    });
}

const times = (count: number, name: string) => Array<string>(count).fill(name);

/** Stations with a constant share of free bikes, and one that doesn't report any. */
const STEADY: Record<string, number | null> = { Médiathèque: 0, 'La Passerelle': 1, 'Palais de Justice': null };

/**
 * Leaves out the second of every three stops. The inner index counts the stations that remain, so
 * capacities repeat as 12, 16, 20 and 24. Names missing from `STEADY` give an undefined `free`,
 * and their share changes with time.
 */
const bikeStations = STOPS.filter((_, index) => index % 3 !== 1).map(({ name }, index) =>
  besideStop(BIKES, name, `Vélos ${name}`, { capacity: 12 + (index % 4) * 4, free: STEADY[name] }),
);

/**
 * The keys are names of stops and must match `STOPS` exactly. The last two have no count of free
 * places, one with a known capacity and one without.
 */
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

/**
 * Ids follow the order in `PLACES`, so a place inserted there renumbers the later ones of its
 * kind.
 */
const placesOf = (town: TownPlan, code: string, kind: PoiKind): PoiRecord[] =>
  PLACES.filter((place) => place.town === town && place.code === code).map(({ name, spot }, index) => ({
    ...kind,
    id: `${kind.category.source}:${kind.category.category}-${index + 1}`,
    name,
    position: toPosition(spot),
  }));

const CAFE_NAMES =
  'Le Petit Zinc|Café des Arts|Au Bon Coin|Le Balto|L’Écluse|Le Comptoir|Chez Odette|La Terrasse|Le Terminus|Café de la Poste|Aux Deux Ponts|La Civette|Le Perroquet'.split(
    '|',
  );
/**
 * The 13 fixed names are used first; of 50 cafés the other 37 are named after their street.
 */
const cafes = (count: number) => Array.from({ length: count }, (_, index) => CAFE_NAMES[index] ?? 'Café {street}');

/** Points that both towns have. */
const everyday = (scatter: ReturnType<typeof scatterIn>): PoiRecord[] => [
  ...scatter(CAR_PARKS, times(24, 'Parking {street}'), (index) => ({ capacity: 40 + 30 * (index % 9) })),
  ...scatter(RESERVED, times(60, 'Place réservée {street}'), () => ({ capacity: 1, free: null })),
  ...scatter(CHARGING, times(30, 'Bornes {street}')),
  ...scatter(SHARED_CARS, times(24, 'Autopartage {street}'), (index) => ({ capacity: 2 + (index % 4) })),
  ...scatter(CAFES, cafes(50)),
  ...scatter(BAKERIES, times(40, 'Boulangerie {street}')),
];

export const POIS: PoiRecord[] = [
  ...bikeStations,
  ...carParks,
  besideStop(LIBRARIES, 'Médiathèque', 'Médiathèque Simone-Roux'),
  besideStop(CAFES, 'Hôtel de Ville', '1515'),
  besideStop(CAFES, 'Place du Marché', 'Café <b>Chez Léon</b> & Fils'),
  ...placesOf(OSTREL, 'LIBRARY', LIBRARIES),
  ...placesOf(OSTREL, 'MUSEUM', MUSEUMS),
  ...placesOf(OSTREL, 'SCHOOL', SCHOOLS),
  ...everyday(scatterIn(OSTREL)),
];

/**
 * Kept in a constant because Aubrane's own kinds and the everyday ones must share the same
 * occupied spots.
 */
const inAubrane = scatterIn(AUBRANE);

/** One point of each service near the centre. */
const aroundTheCentre = (
  [
    [SHARED_CARS, 'Autopartage Saint-Ferjeux', { capacity: 4 }],
    [PARTNER_CAR_PARKS, 'Parking Saint-Ferjeux', { capacity: 420 }],
    [CHARGING, 'Bornes Saint-Ferjeux', {}],
    [CAR_POOLS, 'Covoiturage Saint-Ferjeux', {}],
    [CARGO_BIKES, 'Vélos-cargos Saint-Ferjeux', { capacity: 8 }],
    [BIKE_PARKS, 'Abri à vélos Saint-Ferjeux', { capacity: 60 }],
  ] satisfies [PoiKind, string, Figures][]
).map(([kind, name, figures], index): PoiRecord => {
  // Holds only the source, which works because each kind in this list has a different one.
  const id = `${kind.category.source}:aubrane:centre`;
  // Each point lies 55 metres further out than the one before, from 110 to 385 metres, so that
  // they don't pile up at the centre.
  return { ...kind, id, name, position: near(AUBRANE, AUBRANE.middle, 110 + 55 * index, id), ...figures };
});

/**
 * Spots are given out in this order, so a line added higher up can move the points of those below.
 */
export const AUBRANE_POIS: PoiRecord[] = [
  ...aroundTheCentre,
  ...inAubrane(CARGO_BIKES, times(8, 'Vélos-cargos {street}'), () => ({ capacity: 6 })),
  ...inAubrane(BIKE_PARKS, times(12, 'Abri à vélos {street}'), () => ({ capacity: 40 })),
  ...inAubrane(BIKES, times(40, 'Vélos {street}'), (index) => ({ capacity: 10 + (index % 5) * 4 })),
  ...inAubrane(CAR_POOLS, times(18, 'Covoiturage {street}')),
  ...inAubrane(PARTNER_CAR_PARKS, times(6, 'Parking Designa {street}'), () => ({ capacity: 300 })),
  ...placesOf(AUBRANE, 'MUSEUM', MUSEUMS),
  ...everyday(inAubrane),
];
