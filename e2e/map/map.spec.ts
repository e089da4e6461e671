/*
 * Drives the town map in a browser, by taps and by the colours it draws. `standNear` sets the
 * passenger's position before the app opens, and that position is then handed to `tapOnMap` as the
 * centre of the map, from which the place to tap is worked out in metres. Drawing is checked by
 * `toShow`, which counts pixels of a colour in screenshots. The failure tests break something the
 * map needs, expect the message for it and, where the map can recover, press "retry" and wait for
 * the river's colour.
 */
import { mapStyle } from '../../backend/content/map/style.ts';
import { test as atRushHour } from '../schedules/rush-hour.ts';
import { findByLetters } from '../support/passenger.ts';
import { expect, standNear, tapOnMap, test, texts, toShow } from './town-map.ts';

const text = texts('fr');
/**
 * `countPixels` accepts a difference of at most 5 in each channel, so the red part, D8 or 216, may
 * lie between 211 and 221.
 */
const LINE_C3 = '#D8246E';
const RIVER = '#B9DADF';

test('a tap on a stop of the map shows its next departures, also for another stop after going back', async ({ app, page }) => {
  // The scale is about 3.26 metres per pixel, so 60 metres put the stop some 18 pixels left of and
  // below the centre, away from the passenger's own position.
  const here = await standNear(page, 'Hôtel de Ville', 60, 60);
  await app.open('/home');
  await page.getByRole('button', { name: text('footer.map') }).click();
  await tapOnMap(page, here, 'Hôtel de Ville');
  await expect(page.getByRole('heading', { name: 'Hôtel de Ville', level: 1 })).toBeVisible();
  await expect(page.locator('app-detail-stop app-carding-one-passage').first()).toContainText(/min|\d\d:\d\d/);
  await page.getByRole('button', { name: text('aria.header.goBack') }).click();
  // `here` still has to be the centre after going back. If the map came back at another place or
  // zoom, this tap would miss.
  await tapOnMap(page, here, 'Place du Marché');
  await expect(page.getByRole('heading', { name: 'Place du Marché', level: 1 })).toBeVisible();
});

test('a tap on a bike station of the map shows its number of free docks, until the panel is closed', async ({ app, page }) => {
  const here = await standNear(page, 'Vélos La Passerelle', 50, 50);
  await app.open('/map-quenvo');
  const detail = page.locator('app-detail-poi-osm');
  await tapOnMap(page, here, 'Vélos La Passerelle');
  await expect(detail).toContainText('Vélos La Passerelle');
  // A string given to `toHaveText` must match the whole text, so "10" would not pass for "0".
  await expect(detail.getByRole('definition').last()).toHaveText('0');
  await page.getByRole('button', { name: text('other.close'), exact: true }).click();
  await expect(detail).toHaveCount(0);
  await expect(page.getByRole('button', { name: text('itinerary.myPosition') })).toBeVisible();
});

atRushHour('a line chosen on the map is drawn in its colour, also after a look at a stop', async ({ openAtRushHour, page }) => {
  await standNear(page, 'Hôtel de Ville');
  await openAtRushHour('/map-quenvo');
  await page.getByRole('button', { name: text('other.filter') }).click();
  const sheet = page.locator('app-filter-interactive-map');
  // The word boundary keeps a line such as C35 from matching.
  await sheet.getByRole('checkbox', { name: /C3\b/ }).click();
  await sheet.getByRole('button', { name: text('other.filter') }).click();
  await toShow(page, LINE_C3, 500);
  await page.getByRole('button', { name: text('other.schedule') }).click();
  // Going back before the app has left the map would lead away from it, so the new address is
  // awaited first.
  await expect(page).toHaveURL(/schedules/);
  await page.goBack();
  // The choice in the filter has to outlive the visit to another page, since nothing is chosen
  // again here.
  await toShow(page, LINE_C3, 500);
});

atRushHour(
  'a stop can be shown on the map and taken as a destination, also if its name contains markup',
  async ({ openAtRushHour }) => {
    // The tags are part of the name. If the popup took them for markup, its text would read "Parc
    // R&D" and the comparison below would fail.
    const name = 'Parc <b>R&D</b>';
    const page = await openAtRushHour('/schedules/StopArea');
    await page.getByRole('textbox', { name: text('favourite.searchStop') }).fill('R&D');
    await page.getByRole('link', { name }).click();
    // The locator is looked up anew at each use, so it also works for the second click, after the
    // map was left.
    const showOnMap = page.getByRole('button', { name: text('aria.action.onMap') });
    await showOnMap.click();
    await expect(page.locator('.map-popup')).toHaveText(name);
    await expect(page.locator('app-detail-stoparea').getByRole('button', { pressed: true })).toBeVisible();
    await page
      .getByRole('button', { name: text('aria.header.goBack') })
      .first()
      .click();
    await showOnMap.click();
    await page
      .locator('app-header-detail')
      .getByRole('button', { name: text('aria.action.goTo') })
      .click();
    await (await findByLetters(page, 'halles', 'Les Halles')).click();
    await expect(page.getByRole('textbox', { name: text('itinerary.arrival') })).toHaveValue(/R&D/);
  },
);

test('the map shows a failure if its style can’t be loaded, and is drawn after "retry"', async ({ app, backend, page }) => {
  // Affects the next request for the style, so the one made by "retry" gets the real answer.
  await backend.next({ name: '/content/map/style.json', status: 503 });
  await app.open('/map-quenvo');
  await expect(page.getByText(text('interactiveMap.notLoaded'))).toBeVisible();
  await page.getByRole('button', { name: text('other.retry') }).click();
  await toShow(page, RIVER, 500);
});

test('the map draws a Mapbox style, and shows a failure for a style that it can’t draw', async ({
  app,
  backend,
  page,
  expectErrors,
}) => {
  expectErrors(/reading 'type'/);
  const style = mapStyle('');
  const ofMapbox = { ...style, projection: { name: 'globe' }, sources: { town: { type: 'vector', url: 'mapbox://town' } } };
  // Describes the backend's own tiles, so the translated style ends up drawing the same town.
  // `maxzoom` is copied from the source, since it tells the map beyond which zoom there are no
  // tiles to ask for.
  const tiles = { tilejson: '3.0.0', tiles: [`${backend.url}/content/map/{z}/{x}/{y}.pbf`], maxzoom: style.sources.town.maxzoom };
  const headers = { 'access-control-allow-origin': '*' };
  // Playwright asks the route registered last first. The one below therefore answers the first
  // request with a layer that can't be drawn, and expires after it, so "retry" gets the Mapbox
  // style from this one.
  await page.route('**/content/map/style.json?*', (route) => route.fulfill({ json: ofMapbox, headers }));
  await page.route(
    '**/content/map/style.json?*',
    (route) => route.fulfill({ json: { ...style, layers: [{ id: 'trees', type: 'model' }] }, headers }),
    { times: 1 },
  );
  await page.route('https://api.mapbox.com/v4/town.json?*', (route) => route.fulfill({ json: tiles, headers }));
  await app.open('/map-quenvo');
  await expect(page.getByText(text('interactiveMap.notLoaded'))).toBeVisible();
  await page.getByRole('button', { name: text('other.retry') }).click();
  await toShow(page, RIVER, 500);
});

test('the map is drawn after "retry" if its worker script couldn’t be loaded', async ({ app, page, expectErrors }) => {
  expectErrors(/Worker failed to load|module script/);
  // Browsers refuse a module script that is served as plain text. The route expires after one
  // request, so "retry" loads the real script.
  await page.route('**/maplibre-gl-worker.js', (route) => route.fulfill({ contentType: 'text/plain' }), { times: 1 });
  await app.open('/map-quenvo');
  await expect(page.getByText(text('interactiveMap.notLoaded'))).toBeVisible();
  await page.getByRole('button', { name: text('other.retry') }).click();
  await toShow(page, RIVER, 500);
});

test('the map’s page says so if the phone can’t draw maps', async ({ app, page, expectErrors }) => {
  expectErrors(/WebGL/);
  // Runs before the page's own scripts, so the app finds no way to get a WebGL context from its
  // first attempt on.
  await page.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null;
  });
  await app.open('/map-quenvo');
  await expect(page.getByText(text('interactiveMap.notSupported'))).toBeVisible();
});
