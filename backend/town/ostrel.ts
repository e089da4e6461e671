/*
 * Lays out the town of Ostrel as one `TownPlan` that other code turns into streets, addresses and
 * map shapes. The main streets take their spots from `AXIS_STOPS`, so moving a stop also moves the
 * street, the rings through it and, on the south-eastern axis, the river. The river and the
 * railway are rough lists of spots that `bends` rounds and `joined` makes into one way. Everything
 * is computed once, when the module loads.
 */
import { TOWN, type Spot } from './ground.ts';
import { street, type TownPlan } from './plan.ts';
import { bends, joined } from './shapes.ts';
import { AXIS_STOPS } from './stops.ts';

/**
 * The first index is the main street, clockwise from north, and the second counts outwards from
 * the centre. The names under `rays` are matched to these lists by index alone, so both must keep
 * the same order.
 */
const spots = AXIS_STOPS.map((stops) => stops.map(({ spot }) => spot));
const [SOUTH_EAST] = [3];

/** Beyond the quays, the river follows the avenue named after them. */
const besideTheQuays = spots[SOUTH_EAST].map(([east, north], index, all): Spot => {
  // The first spot has the centre before it and the last one has itself after it, so both still
  // get a direction.
  const [before, after] = [all[index - 1] ?? [0, 0], all[index + 1] ?? [east, north]];
  // The line between the two neighbours gives the direction of the avenue at this spot, smoother
  // than either adjoining piece alone.
  const [e, n] = [after[0] - before[0], after[1] - before[1]];
  // Moves the spot 78 metres to the left of the outward direction, here the north-eastern bank.
  // The first stop [264, -273] has the direction [584, -486], which puts the river at about [314,
  // -213].
  return [east - (78 * n) / Math.hypot(e, n), north + (78 * e) / Math.hypot(e, n)];
});

/**
 * The spots run from west to east and must stay in that order, as the curve passes through each in
 * turn. `bends` sets at most 24 steps between two spots, so the first stretch of about 4000 metres
 * gets a corner only every 167 metres or so.
 */
const RIVER = joined(
  bends([
    [-9000, -3600],
    [-5200, -2300],
    [-3600, -1560],
    [-2600, -1080],
    [-1750, -800],
    [-1050, -560],
    [-560, -340],
    [-250, -215],
    [30, -200],
    ...besideTheQuays.slice(0, 9),
    [3400, -2300],
    [5200, -3100],
    [9000, -3900],
  ]),
);

/** The railway passes north of the main station. */
const RAILWAY = joined(
  bends([
    [-5000, 1150],
    [-2400, 560],
    [-1300, 520],
    [-700, 690],
    [-250, 825],
    [80, 850],
    [450, 815],
    [900, 690],
    [1700, 600],
    [2900, 950],
    [6500, 2600],
  ]),
);

/**
 * The piece counts of a main street add up to its number of stops, because its first piece begins
 * in the centre: 3 + 3 + 4 for the ten northern stops, but 4 + 5 for the nine south-western ones.
 * Those of a ring add up to eight, one for each gap between main streets. With a smaller sum, the
 * last pieces would belong to no street. Three of the squares repeat the rounded spots of stops,
 * such as [77, 756] for the second northern one, and don't follow if the stops move.
 */
export const OSTREL: TownPlan = {
  name: TOWN.name,
  zip: TOWN.zip,
  middle: [0, 0],
  reach: 1950,
  rays: (
    [
      [
        ['Avenue de la Gare', 3],
        ['Rue des Remparts', 3],
        ['Route du Col', 4],
      ],
      [
        ['Boulevard de l’Université', 5],
        ['Rue du Campus', 5],
      ],
      [
        ['Rue du Théâtre', 3],
        ['Avenue du Stade', 5],
        ['Route du Vieux Chêne', 2],
      ],
      [
        ['Quai des Bateliers', 3],
        ['Rue du Port', 2],
        ['Route de l’Écluse', 5],
      ],
      [
        ['Avenue du Pont Vieux', 4],
        ['Rue de la Cité-Jardin', 6],
      ],
      [
        ['Rue des Lavoirs', 4],
        ['Route du Lac', 5],
      ],
      [
        ['Rue Molière', 3],
        ['Avenue de l’Ouest', 7],
      ],
      [
        ['Rue de la Cathédrale', 2],
        ['Montée du Funiculaire', 2],
        ['Chemin de l’Observatoire', 3],
        ['Route du Signal', 3],
      ],
    ] as [string, number][][]
  ).map((names, ray) => ({ spots: spots[ray], names })),
  rings: [
    {
      at: 0,
      kind: 'street',
      isRound: false,
      from: 0,
      names: [
        ['Rue des Arts', 2],
        ['Rue du Pont Neuf', 1],
        ['Rue Basse', 2],
        ['Rue du Palais', 2],
        ['Rue du Chapitre', 1],
      ],
    },
    {
      at: 1,
      kind: 'street',
      isRound: false,
      from: 7,
      names: [
        ['Boulevard du Nord', 2],
        ['Boulevard de l’Est', 2],
        ['Boulevard de la Rive Gauche', 2],
        ['Boulevard de l’Ouest', 2],
      ],
    },
    {
      at: 2,
      kind: 'avenue',
      isRound: true,
      from: 4,
      names: [
        ['Rue des Tanneurs', 1],
        ['Boulevard des Remparts', 7],
      ],
    },
    {
      at: 4,
      kind: 'street',
      isRound: true,
      from: 0,
      names: [
        ['Rue de Haute-Roche', 1],
        ['Rue des Amandiers', 1],
        ['Rue de la Sucrerie', 1],
        ['Rue des Ateliers', 1],
        ['Rue de la Roseraie', 1],
        ['Rue du Lycée Agricole', 1],
        ['Rue des Mésanges', 1],
        ['Rue du Belvédère', 1],
      ],
    },
  ],
  river: RIVER,
  riverName: 'La Vouzelle',
  railway: RAILWAY,
  patches: [
    { kind: 'square', middle: [0, 0], reach: 56 },
    { kind: 'square', middle: [0, 380], reach: 44 },
    { kind: 'square', middle: [77, 756], reach: 36 },
    { kind: 'square', middle: [760, -13], reach: 44 },
    { kind: 'lake', name: 'Lac d’Ostrel', middle: [-2950, -2790], reach: 560 },
    { kind: 'park', name: 'Square Molière', middle: [-800, -110], reach: 95 },
    { kind: 'park', name: 'Jardin du Théâtre', middle: [590, 160], reach: 100 },
    { kind: 'park', name: 'Parc des Lavoirs', middle: [-330, -680], reach: 150 },
    { kind: 'park', name: 'Jardin des Plantes', middle: [170, 1480], reach: 120 },
  ],
  districts: {
    'Saint-Aubin': [-560, 290],
    'Les Capucins': [330, 560],
    'Outre-Eau': [-130, -560],
    'Faubourg de l’Est': [960, -270],
    'Les Vergers': [-1560, 560],
    'Plateau des Sciences': [1330, 860],
    'Les Hauts d’Ostrel': [-800, 1500],
    'Val des Roses': [-760, -1280],
    'Cité des Docks': [620, -1150],
  },
  others: [
    street('Place de l’Hôtel de Ville', 'lane', [
      [-30, 0],
      [30, 0],
    ]),
    street('Impasse de la Tortue', 'lane', [
      [455, 366],
      [510, 290],
    ]),
  ],
};
