/*
 * Describes Aubrane as a plan of streets, river, railway, parks and districts. Coordinates are
 * written in metres around its own middle, then shifted by EAST and NORTH onto the grid that
 * ground.ts measures from `CENTRE`. Rays are listed clockwise, and lanes.ts relies on neighbours
 * in that list being neighbours on the ground. The numbers beside the street names add up to the
 * spots of each ray, and to the seven rays for each ring.
 */
import { toSpot, type Position, type Spot } from './ground.ts';
import type { TownPlan } from './plan.ts';
import { bends, joined } from './shapes.ts';

export const AUBRANE_CENTRE: Position = [5.9871, 47.2846];

/**
 * Whole metres east and north of `CENTRE`, roughly 51.8 km and 25.9 km.
 */
const [EAST, NORTH] = toSpot(AUBRANE_CENTRE).map(Math.round);
/**
 * Moves local coordinates onto the shared grid. Spots that have already been through here must not
 * be passed again, or they would be shifted twice.
 */
const from = (spots: Spot[]) => spots.map(([east, north]): Spot => [EAST + east, NORTH + north]);

/** A slightly curved street that leaves the centre in a direction given in degrees. */
const ray = (degrees: number, count: number) =>
  from(
    Array.from({ length: count }, (_, index): Spot => {
      // The first spot lies 340 m from the middle and the others follow every 390 m, so a ray of 7
      // ends at 2,680 m and one of 6 at 2,290 m.
      const reach = 340 + index * 390;
      // The sine bends the street by at most 0.1 radians, about 6 degrees, to either side. Adding
      // `degrees` inside it only shifts the phase, so that rays don't all bend alike.
      const angle = (degrees * Math.PI) / 180 + 0.1 * Math.sin(index * 1.3 + degrees);
      // Sine gives east and cosine north, so 0 degrees points north and angles grow clockwise: 270
      // heads west.
      return [reach * Math.sin(angle), reach * Math.cos(angle)];
    }),
  );

/** A town in a bend of the river, below a citadel. */
export const AUBRANE: TownPlan = {
  name: 'Aubrane',
  zip: '25870',
  middle: [EAST, NORTH],
  reach: 1950,
  rays: [
    {
      spots: ray(12, 7),
      names: [
        ['Grande Rue', 3],
        ['Avenue des Marronniers', 4],
      ],
    },
    {
      spots: ray(70, 6),
      names: [
        ['Rue des Forges', 3],
        ['Route des Crêtes', 3],
      ],
    },
    {
      spots: ray(128, 7),
      names: [
        ['Rue du Grand Puits', 2],
        ['Route de Valmont', 5],
      ],
    },
    {
      spots: ray(178, 6),
      names: [
        ['Rue de la Préfecture', 3],
        ['Avenue du Midi', 3],
      ],
    },
    {
      spots: ray(222, 7),
      names: [
        ['Rue des Tisserands', 2],
        ['Route d’Ostrel', 5],
      ],
    },
    {
      spots: ray(270, 6),
      names: [
        ['Rue du Vieux Pont', 3],
        ['Avenue de la Source', 3],
      ],
    },
    {
      spots: ray(318, 6),
      names: [
        ['Rue du Théâtre', 2],
        ['Rue de l’Arsenal', 4],
      ],
    },
  ],
  rings: [
    {
      at: 0,
      kind: 'street',
      isRound: false,
      from: 0,
      names: [
        ['Rue des Échoppes', 2],
        ['Rue de la Monnaie', 3],
        ['Rue Neuve', 2],
      ],
    },
    {
      at: 2,
      kind: 'avenue',
      isRound: true,
      from: 0,
      names: [
        ['Boulevard de la Citadelle', 4],
        ['Boulevard des Platanes', 3],
      ],
    },
    {
      at: 4,
      kind: 'street',
      isRound: true,
      from: 3,
      names: [
        ['Rue des Vergers', 4],
        ['Rue du Belvédère', 3],
      ],
    },
  ],
  river: joined(
    bends(
      from([
        [-2200, 9000],
        [-1500, 5200],
        [-900, 3000],
        [-640, 1500],
        [-600, 600],
        [-480, -150],
        [-120, -560],
        [420, -640],
        [980, -900],
        [1500, -1700],
        [1700, -3200],
        [2600, -5600],
        [3100, -9000],
      ]),
    ),
  ),
  riverName: 'La Sorelle',
  railway: joined(
    bends(
      from([
        [-4200, -4600],
        [-1300, -2050],
        [900, -1450],
        [4500, -2400],
      ]),
    ),
  ),
  patches: [
    { kind: 'square', middle: [EAST, NORTH], reach: 52 },
    { kind: 'park', name: 'Parc de la Citadelle', middle: [EAST + 560, NORTH - 260], reach: 150 },
    { kind: 'park', name: 'Promenade des Tilleuls', middle: [EAST - 330, NORTH + 880], reach: 130 },
    { kind: 'park', name: 'Bois des Hérons', middle: [EAST + 1900, NORTH + 2200], reach: 620 },
    { kind: 'lake', name: 'Étang de la Source', middle: [EAST - 1900, NORTH - 900], reach: 230 },
  ],
  districts: {
    'Vieille Ville': [EAST - 150, NORTH + 190],
    'La Citadelle': [EAST + 700, NORTH + 60],
    'Les Prés Neufs': [EAST - 1100, NORTH + 420],
    'Rive Haute': [EAST + 60, NORTH - 950],
    'Les Charmilles': [EAST + 250, NORTH + 1400],
  },
  others: [],
};
