import { notFound, route } from '../../route.ts';
import { drawingsIn } from './drawings.ts';
import { mapStyle } from './style.ts';
import { boxOfTile, encode } from './tiles.ts';

const tiles = new Map<string, Uint8Array<ArrayBuffer>>();

export const mapRoutes = [
  route('GET', '/content/map/style.json', ({ url }) => Response.json(mapStyle(`${url.origin}/content/map/{z}/{x}/{y}.pbf`))),
  route('GET', '/content/map/:zoom/:x/:y.pbf', ({ params, url }) => {
    const [zoom, x, y] = [params['zoom'], params['x'], params['y']].map(Number);
    if (!Number.isInteger(zoom + x + y)) return notFound();
    const tile = tiles.get(url.pathname) ?? encode(drawingsIn(boxOfTile(zoom, x, y), zoom), zoom, x, y);
    tiles.set(url.pathname, tile);
    return new Response(tile, { headers: { 'content-type': 'application/x-protobuf', 'cache-control': 'max-age=3600' } });
  }),
];
