/*
 * Continues the towns' rivers and railways across the country. The first and last spots of each
 * town's own way are reused as end points here, so both parts share a spot at the edge of the
 * town. Everything is computed once, when the module loads.
 */
import { AUBRANE } from '../../town/aubrane.ts';
import type { Spot } from '../../town/ground.ts';
import { OSTREL } from '../../town/ostrel.ts';
import { bends, joined } from '../../town/shapes.ts';

const soft = (...spots: Spot[]) => joined(bends(spots));
const ends = (way: Spot[]) => [way[0], way[way.length - 1]];
/**
 * Relies on the order of spots in the towns: rivers must be listed downstream and railways from
 * west to east. Reversing one would tie the outer ways to the wrong ends.
 */
const [intoOstrel, outOfOstrel] = ends(OSTREL.river);
const [intoAubrane, outOfAubrane] = ends(AUBRANE.river);
const [westOfOstrel, eastOfOstrel] = ends(OSTREL.railway);
const [westOfAubrane, eastOfAubrane] = ends(AUBRANE.railway);
/**
 * Aubrane's river ends at this spot, and Ostrel's has it among its own, which makes them join
 * here.
 */
const MEETING: Spot = [58000, -6500];

/** Rivers outside the towns, upstream and downstream. */
export const RIVERS = [
  {
    name: OSTREL.riverName,
    ways: [
      soft([-95000, -9000], [-70000, -2500], [-52000, -9500], [-38000, -2800], [-22000, -7200], intoOstrel),
      soft(
        outOfOstrel,
        [20000, -7600],
        [33000, -2600],
        [46000, -8200],
        MEETING,
        [76000, -11000],
        [98000, -6000],
        [130000, -19000],
      ),
    ],
  },
  {
    name: AUBRANE.riverName,
    ways: [
      soft([47000, 98000], [52000, 76000], [45500, 58000], [51500, 44000], intoAubrane),
      soft(outOfAubrane, [56500, 6500], MEETING),
    ],
  },
];

/** The railway that joins both towns and continues beyond them. */
export const RAILWAYS = [
  soft([-110000, 21000], [-60000, 9000], [-30000, 7500], [-12000, 2400], westOfOstrel),
  soft(eastOfOstrel, [20000, 12500], [36000, 18500], westOfAubrane),
  soft(eastOfAubrane, [80000, 30000], [130000, 41000]),
];
