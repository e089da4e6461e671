import type { Spot } from '../../town/ground.ts';
import { LINES } from '../../town/lines.ts';
import { rimOf } from '../../town/patches.ts';
import type { TownPlan } from '../../town/plan.ts';
import { STOPS } from '../../town/stops.ts';
import { streetsOf, TOWNS } from '../../town/streets.ts';
import { housesOf } from './houses.ts';
import { boxOf, touch, type Box, type Drawing } from './tiles.ts';

const HOUSES_FROM = 15;

const draw = (layer: string, shape: Drawing['shape'], spots: Spot[], from: number, about: Drawing['about']): Drawing => ({
  ...{ layer, shape, spots, from, about },
  box: boxOf(spots),
});

const drawTown = (town: TownPlan): Drawing[] => [
  ...town.patches.flatMap((patch) => {
    const { kind, name, middle } = patch;
    return [
      draw('land', 'Polygon', rimOf(patch), 9, { kind }),
      ...(name ? [draw('names', 'Point', [middle], 11, { kind, name })] : []),
    ];
  }),
  draw('river', 'LineString', town.river, 0, { name: town.riverName }),
  ...streetsOf(town).map(({ name, kind, way }) => ({
    ...draw('streets', 'LineString', way, kind === 'lane' ? 12 : 9, { kind, name }),
    named: kind === 'lane' ? 16 : 14,
  })),
];

/** The busiest stops keep their names where there is no room for all. */
const drawStops = (): Drawing[] =>
  STOPS.map((stop) => {
    const lines = LINES.filter(({ stops }) => stops.includes(stop)).length;
    return draw('names', 'Point', [stop.spot], 12, { kind: 'stop', name: stop.name, lines });
  });

const drawHouses = (town: TownPlan): Drawing[] =>
  housesOf(town, streetsOf(town)).map((house) => draw('houses', 'Polygon', house, HOUSES_FROM, {}));

/** What takes long to lay out waits until somebody looks that close. */
let ground: Drawing[] | undefined;
let houses: Drawing[] | undefined;

/** What there is to draw in a part of the country at that zoom level. */
export function drawingsIn(box: Box, zoom: number): Drawing[] {
  ground ??= [...TOWNS.flatMap(drawTown), ...drawStops()];
  if (zoom >= HOUSES_FROM) houses ??= TOWNS.flatMap(drawHouses);
  const all = zoom >= HOUSES_FROM ? [...ground, ...(houses ?? [])] : ground;
  return all.filter((drawing) => drawing.from <= zoom && touch(drawing.box, box));
}
