/*
 * Serves the pictures, the plan of the lines, the store page and the version files that the app
 * loads by path. For most pictures, a handler looks up the network, shop or product named in the
 * path and passes on its drawing; if there is none, the answer is a 404.
 */
import { drawAreas } from '../fares/areas.ts';
import { notFound, page, picture, route } from '../route.ts';
import { linePlan } from './line-plan.ts';
import { mobilityCard, networkLogo, orderLogo } from './logos.ts';
import { PRODUCT_PICTURES } from './products.ts';
import { servicePicture } from './scenes.ts';

/** The environment for each version of the app. */
const ENVIRONMENTS = [{ version: '10.0.9', environment: 'production' }];

/**
 * The version in `ENVIRONMENTS` is written out again in the update configuration at the end of
 * this list. Changing one doesn't change the other.
 */
export const contentRoutes = [
  route('GET', '/content/versions/environments/:edition.json', () => Response.json(ENVIRONMENTS)),

  route('GET', '/content/logo-networks/:network.svg', ({ backend, params }) => {
    const network = backend.state.networks.find(({ id }) => id === params['network']);
    return network ? picture(networkLogo(network)) : notFound();
  }),

  // The file's name is the network's id without its prefix: "ostrel" for "ydv2-ostrel".
  route('GET', '/content/logo-networks/generic/:name.svg', ({ backend, params }) => {
    // Joins the remaining parts again, so that a name may itself contain hyphens: "ydv2-a-b" is
    // found as "a-b".
    const network = backend.state.networks.find(({ id }) => id.split('-').slice(1).join('-') === params['name']);
    return network ? picture(networkLogo(network)) : notFound();
  }),

  // 404 for Aubrane, whose orders then show a generic picture.
  route('GET', '/content/logo-orders/:network.svg', ({ backend, params }) => {
    const network = backend.state.networks.find(({ id }) => id === params['network']);
    return network && network.id !== 'ydv2-aubrane' ? picture(orderLogo(network)) : notFound();
  }),

  // The logo at the foot of the home page. The app asks for ".png", and gets an SVG.
  route('GET', '/content/logo-home/:network.png', ({ backend, params }) => {
    // Shows the same drawing as the orders do, but without their exception for Aubrane.
    const network = backend.state.networks.find(({ id }) => id === params['network']);
    return network ? picture(orderLogo(network)) : notFound();
  }),

  route('GET', '/content/services/:network/card.png', ({ backend, params }) => {
    const network = backend.state.networks.find(({ id }) => id === params['network']);
    // As with the logo of the home page, the path ends in ".png" and the answer is an SVG.
    return network ? picture(mobilityCard(network)) : notFound();
  }),

  route('GET', '/content/services/:owner/:service/:kind.svg', ({ params }) => {
    // The owner in the path isn't read: the service and the kind alone decide on the picture.
    const drawn = servicePicture(params['service'] ?? '', params['kind'] ?? '');
    return drawn ? picture(drawn) : notFound();
  }),

  route('GET', '/content/fare-areas/:network.svg', ({ backend, params }) => {
    // Finds the shop by its network, not by its own id, so a network without a shop has no map of
    // areas.
    const shop = backend.state.shops.find(({ network }) => network === params['network']);
    return shop ? picture(drawAreas(shop)) : notFound();
  }),

  route('GET', '/content/products/:name.svg', ({ params }) => {
    const drawn = PRODUCT_PICTURES[params['name'] ?? ''];
    return drawn ? picture(drawn) : notFound();
  }),

  route(
    'GET',
    '/content/plan-des-lignes/ydv2/ydv2-ostrel.pdf',
    () => new Response(new Uint8Array(linePlan()), { headers: { 'content-type': 'application/pdf' } }),
  ),

  route('GET', '/stores/:platform', () => page('Plume*', '<p>Ici, le magasin du téléphone propose la dernière version.</p>')),

  route('GET', '/yondra/update/:network/config.json', () =>
    Response.json({ version: '10.0.9', mandatory: false, type: 'store' }),
  ),
];
