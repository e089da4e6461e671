/** A place in metres east and north of Ostrel's town hall. */
export type Spot = [east: number, north: number];
/** [longitude, latitude] */
export type Position = [number, number];

export const CENTRE: Position = [5.3042, 47.0518];
export const TOWN = { name: 'Ostrel', zip: '39940', region: 'Franche-Vallée', country: 'France', timezone: 'Europe/Paris' };

const METRES_A_DEGREE = 111_320;
const shrink = Math.cos((CENTRE[1] * Math.PI) / 180);

export const toPosition = ([east, north]: Spot): Position => [
  Number((CENTRE[0] + east / METRES_A_DEGREE / shrink).toFixed(6)),
  Number((CENTRE[1] + north / METRES_A_DEGREE).toFixed(6)),
];

export const toSpot = ([longitude, latitude]: Position): Spot => [
  (longitude - CENTRE[0]) * METRES_A_DEGREE * shrink,
  (latitude - CENTRE[1]) * METRES_A_DEGREE,
];

/** Distance in metres, computed on a plane. That is exact enough for one town, and to sort its neighbours. */
export function distance(from: Position, to: Position): number {
  const [a, b] = [toSpot(from), toSpot(to)];
  return Math.hypot(a[0] - b[0], a[1] - b[1]);
}

export const between = ([e1, n1]: Spot, [e2, n2]: Spot, share: number): Spot => [e1 + (e2 - e1) * share, n1 + (n2 - n1) * share];
