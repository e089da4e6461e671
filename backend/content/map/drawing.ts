import type { Spot } from '../../town/ground.ts';

/** West, south, east and north edge. */
export type Box = [number, number, number, number];

/** A shape that stands on the tiles from a zoom level on. */
export interface Drawing {
  layer: string;
  shape: 'Point' | 'LineString' | 'Polygon';
  spots: Spot[];
  from: number;
  about: Record<string, string | number | undefined>;
  /** Zoom level from which the tiles also carry the name. */
  named?: number;
  box: Box;
}

function boxOf(spots: Spot[]): Box {
  const box: Box = [Infinity, Infinity, -Infinity, -Infinity];
  for (const [east, north] of spots) {
    if (east < box[0]) box[0] = east;
    if (north < box[1]) box[1] = north;
    if (east > box[2]) box[2] = east;
    if (north > box[3]) box[3] = north;
  }
  return box;
}

const draw =
  (shape: Drawing['shape']) =>
  (layer: string, spots: Spot[], from: number, about: Drawing['about'], named?: number): Drawing => ({
    layer,
    shape,
    spots,
    from,
    about,
    named,
    box: boxOf(spots),
  });

export const drawArea = draw('Polygon');
export const drawWay = draw('LineString');

const point = draw('Point');
export const drawTree = (spot: Spot, from: number) => point('trees', [spot], from, {});
export const drawName = (kind: string, name: string, spot: Spot, from: number, more: Drawing['about'] = {}) =>
  point('names', [spot], from, { kind, name, ...more });

export const touch = (a: Box, b: Box) => a[0] <= b[2] && a[2] >= b[0] && a[1] <= b[3] && a[3] >= b[1];
