/*
 * Collects what the tiles show from a list of sheets, each a function of box and zoom. The first
 * sheet holds the wide features of all towns with rivers, railways and stops; each town adds one
 * sheet for lanes and one for houses; countryIn covers the land around. A sheet makes its drawings
 * at the first request that needs them and returns the same array afterwards. drawingsIn then
 * drops what starts at a higher zoom or lies outside the box.
 */
import { departureMinutes } from '../../timetable/frequencies.ts';
import { between } from '../../town/ground.ts';
import { ALL_STOPS, AUBRANE_LINES } from '../../town/aubrane-lines.ts';
import { LINES } from '../../town/lines.ts';
import { rimOf } from '../../town/patches.ts';
import { PLACES } from '../../town/places.ts';
import { mainStreets, type TownPlan } from '../../town/plan.ts';
import type { TownStop } from '../../town/stops.ts';
import { streetsOf, TOWNS } from '../../town/streets.ts';
import { countryIn } from './country.ts';
import { drawArea, drawName, drawTree, drawWay, touch, type Box, type Drawing } from './drawing.ts';
import { hallOf, housesOf } from './houses.ts';
import { RAILWAYS, RIVERS } from './long-ways.ts';
import { treesOf } from './trees.ts';

const [LANES_FROM, HOUSES_FROM] = [12, 15];
/** Largest distance in metres between the centre of a town and the end of a street. */
const AREA = 5500;

/**
 * Lanes are skipped because this sheet is made for every zoom level; drawLanes supplies lanes in a
 * sheet of its own from zoom 12.
 */
const drawTown = (town: TownPlan): Drawing[] => [
  drawName('town', town.name, town.middle, 5),
  ...town.patches.flatMap((patch) => [
    drawArea('land', rimOf(patch), 9, { kind: patch.kind }),
    ...(patch.name ? [drawName(patch.kind, patch.name, patch.middle, 11)] : []),
  ]),
  ...Object.entries(town.districts).map(([name, spot]) => drawName('district', name, spot, 12)),
  drawWay('river', town.river, 5, { name: town.riverName }),
  drawWay('tracks', town.railway, 8, {}),
  ...mainStreets(town).flatMap(({ name, kind, way }) =>
    kind === 'lane' ? [] : [drawWay('streets', way, 9, { kind, name }, 14)],
  ),
];

const drawLanes = (town: TownPlan): Drawing[] =>
  streetsOf(town).flatMap(({ name, kind, way }) =>
    kind === 'lane' ? [drawWay('streets', way, LANES_FROM, { kind, name }, 16)] : [],
  );

/**
 * Draws the stops with a weight that grows with their number of departures. Where names overlap, the map keeps the stop with the
 * higher weight.
 */
function drawStops(): Drawing[] {
  // Keyed by the stop objects themselves, so ALL_STOPS must hold the same objects as the lines do.
  // A copy would find no weight.
  const weights = new Map<TownStop, number>();
  for (const line of [...LINES, ...AUBRANE_LINES]) {
    // Squared, so that one frequent line outweighs several rare ones: 40 departures give 1600,
    // while four lines with 10 each give 400 together.
    const weight = departureMinutes(line, false, 'weekday').length ** 2;
    for (const stop of line.stops) weights.set(stop, (weights.get(stop) ?? 0) + weight);
  }
  // A stop that no line serves keeps an undefined weight.
  return ALL_STOPS.map((stop) => drawName('stop', stop.name, stop.spot, 12, { weight: weights.get(stop) }));
}

function drawHouses(town: TownPlan): Drawing[] {
  // Halls are worked out before the houses, because housesOf needs their outlines to keep the
  // ground around them free.
  const places = PLACES.filter((place) => place.town === town).map((place) => ({ name: place.name, hall: hallOf(place) }));
  const halls = places.map(({ hall }) => hall);
  // Corners a and c lie opposite each other, so the point halfway between them is the middle of
  // the hall, where its name goes.
  return [
    ...housesOf(town, streetsOf(town), halls).map((house) => drawArea('houses', house, HOUSES_FROM, {})),
    ...halls.map((hall) => drawArea('houses', hall, HOUSES_FROM, { kind: 'hall' })),
    ...treesOf(town).map((tree) => drawTree(tree, 17)),
    ...places.map(({ name, hall: [a, , c] }) => drawName('hall', name, between(a, c, 0.5), HOUSES_FROM)),
  ];
}

/** Makes drawings when a tile first needs them, because laying out a town takes long. */
function sheet(from: number, make: () => Drawing[], town?: TownPlan) {
  // The fallback only keeps the next line working: without a town, the area is not tested.
  const [east, north] = town?.middle ?? [0, 0];
  const area: Box = [east - AREA, north - AREA, east + AREA, north + AREA];
  let made: Drawing[] | undefined;
  // Both tests come before make, so a tile far from a town or at a low zoom doesn't cause its
  // layout. An empty result is kept as well, since ??= replaces only null and undefined.
  return (box: Box, zoom: number): Drawing[] => (zoom < from || (town && !touch(area, box)) ? [] : (made ??= make()));
}

/**
 * Lanes and houses have separate sheets, so a tile at zoom 12 to 14 gets the lanes without waiting
 * for the houses.
 */
const sheets = [
  sheet(0, () => [
    ...RIVERS.flatMap(({ name, ways }) => ways.map((way) => drawWay('river', way, 5, { name }))),
    ...RAILWAYS.map((way) => drawWay('tracks', way, 8, {})),
    ...TOWNS.flatMap(drawTown),
    ...drawStops(),
  ]),
  ...TOWNS.flatMap((town) => [sheet(LANES_FROM, () => drawLanes(town), town), sheet(HOUSES_FROM, () => drawHouses(town), town)]),
  countryIn,
];

/** All drawings in a part of the country at a zoom level. */
export const drawingsIn = (box: Box, zoom: number): Drawing[] =>
  sheets.flatMap((ofSheet) => ofSheet(box, zoom).filter((drawing) => drawing.from <= zoom && touch(drawing.box, box)));
