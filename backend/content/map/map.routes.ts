/*
 * Serves the map's style to callers with the right key, and its tiles by zoom, x and y. The style
 * contains the tile address, built on the request's own origin, so the map fetches tiles from the
 * host that it asked for the style.
 */
import { notFound, route } from '../../route.ts';
import { mapStyle } from './style.ts';

export const MAP_KEY = 'localmap0000000000000000000000000000key';

export const mapRoutes = [
  route('GET', '/content/map/style.json', ({ url }) =>
    url.searchParams.get('key') === MAP_KEY
      ? Response.json(mapStyle(`${url.origin}/content/map/{z}/{x}/{y}.pbf`))
      : Response.json({ message: 'Wrong key' }, { status: 401 }),
  ),
  route('GET', '/content/map/:zoom/:x/:y.pbf', async ({ params }) => {
    const [zoom, x, y] = [params['zoom'], params['x'], params['y']].map(Number);
    // One part that is missing or no number makes the whole sum NaN.
    if (!Number.isInteger(zoom + x + y)) return notFound();
    // Loaded with the first tile, since most runs of this backend never show the map.
    const { tileAt } = await import('./tiles.ts');
    return new Response(tileAt(zoom, x, y), {
      headers: { 'content-type': 'application/x-protobuf', 'cache-control': 'max-age=600' },
    });
  }),
];
