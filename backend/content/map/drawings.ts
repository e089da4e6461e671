import { departureMinutes } from '../../timetable/frequencies.ts';
import { between } from '../../town/ground.ts';
import { LINES } from '../../town/lines.ts';
import { rimOf } from '../../town/patches.ts';
import { PLACES } from '../../town/places.ts';
import type { TownPlan } from '../../town/plan.ts';
import { STOPS, type TownStop } from '../../town/stops.ts';
import { streetsOf, TOWNS } from '../../town/streets.ts';
import { countryIn } from './country.ts';
import { drawArea, drawName, drawWay, touch, type Box, type Drawing } from './drawing.ts';
import { hallOf, housesOf } from './houses.ts';
import { RAILWAYS, RIVERS } from './long-ways.ts';

const HOUSES_FROM = 15;

const drawTown = (town: TownPlan): Drawing[] => [
  drawName('town', town.name, town.middle, 5),
  ...town.patches.flatMap((patch) => [
    drawArea('land', rimOf(patch), 9, { kind: patch.kind }),
    ...(patch.name ? [drawName(patch.kind, patch.name, patch.middle, 11)] : []),
  ]),
  ...Object.entries(town.districts).map(([name, spot]) => drawName('district', name, spot, 12)),
  drawWay('river', town.river, 5, { name: town.riverName }),
  drawWay('tracks', town.railway, 8, {}),
  ...streetsOf(town).map(({ name, kind, way }) =>
    kind === 'lane' ? drawWay('streets', way, 12, { kind, name }, 16) : drawWay('streets', way, 9, { kind, name }, 14),
  ),
];

/** Stops keep their names where there is no room for all when busy lines meet there: one tram outweighs many small buses. */
function drawStops(): Drawing[] {
  const weights = new Map<TownStop, number>();
  for (const line of LINES) {
    const weight = departureMinutes(line, false, 'weekday').length ** 2;
    for (const stop of line.stops) weights.set(stop, (weights.get(stop) ?? 0) + weight);
  }
  return STOPS.map((stop) => drawName('stop', stop.name, stop.spot, 12, { weight: weights.get(stop) }));
}

function drawHouses(town: TownPlan): Drawing[] {
  const places = PLACES.filter((place) => place.town === town).map((place) => ({ name: place.name, hall: hallOf(place) }));
  const halls = places.map(({ hall }) => hall);
  return [
    ...housesOf(town, streetsOf(town), halls).map((house) => drawArea('houses', house, HOUSES_FROM, {})),
    ...halls.map((hall) => drawArea('houses', hall, HOUSES_FROM, { kind: 'hall' })),
    ...places.map(({ name, hall: [a, , c] }) => drawName('hall', name, between(a, c, 0.5), HOUSES_FROM)),
  ];
}

/** What takes long to lay out waits until somebody looks that close. */
let ground: Drawing[] | undefined;
let houses: Drawing[] | undefined;

/** What there is to draw in a part of the country at that zoom level. */
export function drawingsIn(box: Box, zoom: number): Drawing[] {
  ground ??= [
    ...RIVERS.flatMap(({ name, ways }) => ways.map((way) => drawWay('river', way, 5, { name }))),
    ...RAILWAYS.map((way) => drawWay('tracks', way, 8, {})),
    ...TOWNS.flatMap(drawTown),
    ...drawStops(),
  ];
  if (zoom >= HOUSES_FROM) houses ??= TOWNS.flatMap(drawHouses);
  return [countryIn(box, zoom), ground, zoom >= HOUSES_FROM && houses ? houses : []]
    .flat()
    .filter((drawing) => drawing.from <= zoom && touch(drawing.box, box));
}
