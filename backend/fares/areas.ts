/*
 * Draws a shop's places and its town's river as an SVG map around the middle of the town. One
 * drawing unit is one metre, and what lies beyond `REACH` falls outside the view.
 */
import { escapeMarkup } from '../route.ts';
import type { ShopRecord } from '../shops/shops.seed.ts';
import type { Spot } from '../town/ground.ts';
import { placesOf, townOf } from './fares.ts';

/** Metres from the centre of the map to each edge. */
const REACH = 2100;
/** Longest name, in characters, that is written in one line. */
const LINE = 12;

function nameOf(name: string, [x, y]: Spot): string {
  const words = name.split(' ');
  // Splits a long name after half of its words, rounded up: `Place du Marché` has 15 characters
  // and three words, which gives `Place du` and `Marché`. A single long word stays in one line,
  // because the empty second part is dropped.
  const half = name.length > LINE ? Math.ceil(words.length / 2) : words.length;
  const lines = [words.slice(0, half), words.slice(half)].filter(({ length }) => length).map((line) => line.join(' '));
  return lines.map((line, index) => `<text x="${x}" y="${y + 290 + index * 155}">${escapeMarkup(line)}</text>`).join('');
}

/** Draws the map of the places between which a shop has fares. */
export function drawAreas(shop: ShopRecord): string {
  const { middle, river } = townOf(shop);
  // SVG counts downwards, so north is subtracted from the middle: around [1000, 2000], the spot
  // [1300, 2500] lands at [300, -500].
  const onPaper = ([east, north]: Spot): Spot => [Math.round(east - middle[0]), Math.round(middle[1] - north)];
  const places = Object.entries(placesOf(shop)).map(([name, spot]) => ({ name, spot: onPaper(spot) }));
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${-REACH} ${-REACH} ${2 * REACH} ${2 * REACH}">
<rect x="${-REACH}" y="${-REACH}" width="100%" height="100%" rx="230" fill="#F6ECDB"/>
<path d="M${river.map((spot) => onPaper(spot).join(' ')).join('L')}" fill="none" stroke="#B9DADF" stroke-width="150" stroke-linejoin="round"/>
${places.map(({ spot: [x, y] }) => `<circle cx="${x}" cy="${y}" r="110" fill="#194894" stroke="#fff" stroke-width="45"/>`).join('')}
<g fill="#14203A" stroke="#FBF5EA" stroke-width="45" paint-order="stroke" stroke-linejoin="round" text-anchor="middle" font-family="ui-rounded,system-ui,'Segoe UI',Roboto,sans-serif" font-size="140" font-weight="700">${places
    .map(({ name, spot }) => nameOf(name, spot))
    .join('')}</g></svg>`;
}
