/** Draws the pictures of the map's points. To be run after a change in this folder: node backend/content/pois/draw.ts */
import { mkdirSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { GLYPHS } from '../glyphs.ts';
import { POI_CATEGORIES, type PoiCategory } from './categories.ts';

/**
 * Each number becomes part of a file name, such as `marker_25`, so a change here also changes
 * which pictures exist.
 */
const GAUGES = [0, 25, 50, 75, 100];

/**
 * Glyph outlines fill a square of 256 units. Scaling and then moving by half the size centres them
 * on x and y: size 48 at (48, 48) becomes a scale of 0.1875 moved to (24, 24).
 */
const glyph = ({ glyph }: PoiCategory, x: number, y: number, size: number, fill = '#fff') =>
  `<path transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 256})" fill="${fill}" d="${GLYPHS[glyph]}"/>`;

const disc = (poi: PoiCategory) =>
  `<circle cx="48" cy="48" r="40" fill="${poi.color}" stroke="#fff" stroke-width="6"/>${glyph(poi, 48, 48, 48)}`;

/** The ring around a marker, filled to the given share of free bikes or places. */
const gauge = (poi: PoiCategory, percent: number) => `<circle cx="48" cy="48" r="45" fill="#fff"/>
<circle cx="48" cy="48" r="40" fill="none" stroke="#F3DFC1" stroke-width="8"/>
<circle cx="48" cy="48" r="40" fill="none" stroke="${percent ? '#0B7347' : '#B92C18'}" stroke-width="8" pathLength="100" stroke-dasharray="${percent || 100} 100" transform="rotate(-90 48 48)"/>
<circle cx="48" cy="48" r="34" fill="${poi.color}"/>${glyph(poi, 48, 48, 42)}`;

/**
 * Larger than the plain marker, 128 pixels instead of 96, to make room for the yellow ring around
 * the disc.
 */
const active = (poi: PoiCategory) =>
  `<circle cx="64" cy="64" r="58" fill="#FFC83D"/><circle cx="64" cy="64" r="48" fill="${poi.color}" stroke="#fff" stroke-width="6"/>${glyph(poi, 64, 64, 58)}`;

/** Marker of a cluster. The map writes the number of points into its right half. */
const cluster = (poi: PoiCategory) =>
  `<rect x="4" y="4" width="152" height="92" rx="46" fill="${poi.color}" stroke="#fff" stroke-width="6"/>${glyph(poi, 50, 50, 44)}`;

const sized = (width: number, height: number, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${drawing}</svg>`;

function pictures(poi: PoiCategory): Record<string, string> {
  // For other types this is `false`, and spreading `false` into an object adds nothing.
  const mobility = poi.type === 'mobility' && { cluster: sized(160, 100, cluster(poi)) };
  const gauges = poi.hasGauge ? GAUGES.map((percent) => [`marker_${percent}`, sized(96, 96, gauge(poi, percent))]) : [];
  return {
    marker: sized(96, 96, disc(poi)),
    marker_active: sized(128, 128, active(poi)),
    ...mobility,
    ...Object.fromEntries(gauges),
  };
}

/**
 * When CHROME_BIN isn't set, the path is undefined and Playwright starts the browser it installed
 * itself.
 */
const browser = await chromium.launch({ executablePath: process.env['CHROME_BIN'] });
const page = await browser.newPage();
// Pictures are made one after another because they share a single page, and each `setContent`
// replaces the drawing before it.
for (const [id, poi] of Object.entries(POI_CATEGORIES)) {
  // The id contains a slash, so this makes a folder for the source with one for the category
  // inside. `recursive` also accepts folders left by an earlier run.
  mkdirSync(`${import.meta.dirname}/${id}`, { recursive: true });
  for (const [name, svg] of Object.entries(pictures(poi))) {
    await page.setContent(`<body style="margin:0">${svg}</body>`);
    // Without `omitBackground` the corners around the round markers would be white instead of
    // transparent.
    await page.locator('svg').screenshot({ path: `${import.meta.dirname}/${id}/${name}.png`, omitBackground: true });
  }
}
await browser.close();
