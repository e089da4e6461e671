/*
 * Answers requests for a category's files: its settings as JSON, its icon drawn on the spot, and
 * its markers from the PNG files that `draw.ts` has written. The network in the path has no effect
 * on the answer.
 */
import { existsSync, readFileSync } from 'node:fs';
import { notFound, picture, route } from '../../route.ts';
import { GLYPHS } from '../glyphs.ts';
import { POI_CATEGORIES } from './categories.ts';

export const poiRoutes = [
  route('GET', '/content/pois/:network/:source/:category/:file', ({ params }) => {
    const id = `${params['source']}/${params['category']}`;
    const poi = POI_CATEGORIES[id];
    const file = params['file'] ?? '';
    if (!poi) return notFound();
    const { glyph, ...config } = poi;
    if (file === 'config.json') return Response.json(config);
    if (file === 'icon.svg') {
      return picture(
        `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256"><path fill="${poi.color}" d="${GLYPHS[glyph]}"/></svg>`,
      );
    }
    const path = `${import.meta.dirname}/${id}/${file}`;
    // Only a plain name of letters, digits and underscores passes, so the path can't leave the
    // category's folder.
    if (!/^\w+\.png$/.test(file) || !existsSync(path)) return notFound();
    return new Response(readFileSync(path), { headers: { 'content-type': 'image/png' } });
  }),
];
