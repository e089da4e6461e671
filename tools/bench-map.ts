import { join } from 'node:path';
import type { Browser, BrowserContext, BrowserContextOptions, Page } from '@playwright/test';
import { localSettings } from '../backend/local-settings.ts';
import { CENTRE } from '../backend/town/ground.ts';
import { App } from '../e2e/support/app.ts';
import type { Backend } from '../e2e/support/backend.ts';
import { texts } from '../e2e/support/texts.ts';
import { drawBareMap, loadLibrary, type BareMap } from './bench/bare-map.ts';

export interface MapTimes {
  /** Time from the tap to the first stations. */
  pointsMs: number;
  /** Longest frame while the map is dragged, with all stations and three lines on it. */
  frameMs: number;
}

const ROUNDS = 4;
const STATIONS = [10, 116, 134]; // #0A7486, the colour of the bike stations
const text = texts('fr');

/**
 * Compares the app's map with a bare map of the same library, which has the same base map, stations and lines. Both are measured
 * in turn, and the best round of each counts.
 */
export async function measureMap(
  browser: Browser,
  url: string,
  backend: Backend,
  visitor: BrowserContextOptions & { slowness: number },
): Promise<{ app: MapTimes; bare: MapTimes }> {
  await backend.reset();
  const [longitude, latitude] = CENTRE;
  const context = await browser.newContext({
    ...visitor,
    permissions: ['geolocation', 'local-network-access'],
    geolocation: { longitude, latitude, accuracy: 20 },
  });
  await context.addInitScript(keepPictureOfMaps);
  // The last page is in front. The browser draws a page behind another only once a second.
  const [barePage, appPage] = [await context.newPage(), await context.newPage()];
  const app = new App(appPage, backend, async () => url);
  const answers = listen(appPage);
  await openInApp(app);
  await chooseLines(appPage);
  const map = describe(url, backend, answers);
  await serveBareMap(context, url);

  const appTimes: MapTimes[] = [];
  const bareTimes: MapTimes[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const tab = await openInApp(app);
    const pointsMs = await slowly(appPage, visitor.slowness, () => timeUntilStations(appPage, tab));
    await chooseLines(appPage);
    appTimes.push({ pointsMs, frameMs: await slowly(appPage, visitor.slowness, () => drag(appPage)) });

    await barePage.bringToFront();
    const button = await openBare(barePage, url, map);
    const barePointsMs = await slowly(barePage, visitor.slowness, () => timeUntilStations(barePage, button));
    bareTimes.push({ pointsMs: barePointsMs, frameMs: await slowly(barePage, visitor.slowness, () => drag(barePage)) });
    await barePage.goto('about:blank');
    await appPage.bringToFront();
  }
  await context.close();
  return { app: best(appTimes), bare: best(bareTimes) };
}

const best = (times: MapTimes[]): MapTimes => ({
  pointsMs: Math.min(...times.map(({ pointsMs }) => pointsMs)),
  frameMs: Math.min(...times.map(({ frameMs }) => frameMs)),
});

async function slowly<T>(page: Page, rate: number, measure: () => Promise<T>): Promise<T> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
  const result = await measure();
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await session.detach();
  return result;
}

/** Opens the home page and returns the selector of the button that opens the map. */
async function openInApp(app: App): Promise<string> {
  await app.open('/home');
  await app.page.waitForTimeout(6000); // the app loads the map library when it has nothing else to do
  return `button[aria-label="${text('footer.map')}"]`;
}

async function openBare(page: Page, url: string, map: BareMap): Promise<string> {
  await page.goto(`${url}/bare-map`);
  await page.evaluate(loadLibrary, map);
  await page.evaluate(`document.querySelector('button').onclick = () => (${drawBareMap})(${JSON.stringify(map)})`);
  return 'button';
}

/** Runs in the page. Keeps what maps have drawn, so that their pixels can be read at any time. */
function keepPictureOfMaps(): void {
  const { getContext } = HTMLCanvasElement.prototype;
  HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, type: string, options?: object) {
    return getContext.call(this, type, { ...options, preserveDrawingBuffer: true });
  } as typeof getContext;
}

/** Taps the button and waits until the map shows the colour of the stations. Returns the time in milliseconds. */
const timeUntilStations = (page: Page, button: string): Promise<number> =>
  page.evaluate(
    async ({ button, wanted }) => {
      const [width, height] = [98, 196];
      const small = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true });
      if (!small) throw new Error('No canvas');
      small.imageSmoothingEnabled = false;
      const start = performance.now();
      document.querySelector<HTMLElement>(button)?.click();
      for (;;) {
        await new Promise(requestAnimationFrame);
        const map = document.querySelector<HTMLCanvasElement>('app-map-quenvo .maplibregl-canvas, #map .maplibregl-canvas');
        if (!map) continue;
        small.drawImage(map, 0, 0, width, height);
        const { data } = small.getImageData(0, 0, width, height);
        for (let at = 0; at < data.length; at += 4) {
          if (wanted.every((value, channel) => Math.abs(value - (data[at + channel] ?? 0)) < 6)) return performance.now() - start;
        }
      }
    },
    { button, wanted: STATIONS },
  );

/** Drags the map up and down. Returns the longest frame in milliseconds. */
async function drag(page: Page): Promise<number> {
  await page.waitForTimeout(3000);
  await page.evaluate(() => {
    const frames = Object.assign(window, { longestFrame: 0 });
    let last = performance.now();
    const watch = (now: number) => {
      frames.longestFrame = Math.max(frames.longestFrame, now - last);
      last = now;
      requestAnimationFrame(watch);
    };
    requestAnimationFrame((now) => requestAnimationFrame(watch) && (last = now));
  });
  for (const [from, to] of [
    [150, 600],
    [600, 150],
    [600, 150],
    [150, 600],
  ] as const) {
    await page.mouse.move(195, from);
    await page.mouse.down();
    await page.mouse.move(195, to, { steps: 30 });
    await page.mouse.up();
  }
  return page.evaluate(() => (window as unknown as { longestFrame: number }).longestFrame);
}

async function chooseLines(page: Page): Promise<void> {
  await page.getByRole('button', { name: text('footer.map') }).click();
  await page.getByRole('button', { name: text('other.filter') }).click();
  const sheet = page.locator('app-filter-interactive-map');
  for (const line of ['A', 'C1', 'C3']) await sheet.getByRole('checkbox', { name: new RegExp(`\\b${line}\\b`) }).click();
  await sheet.getByRole('button', { name: text('other.filter') }).click();
  await page.waitForTimeout(3000);
  // Leaves the map, so that the next visit starts at the passenger's position, not with a view of all lines.
  await page.getByRole('button', { name: text('footer.home') }).click();
  await page.getByRole('button', { name: text('footer.map') }).click();
}

interface Poi {
  id: string;
  coord: [number, number];
  poiCategory: { source: string; category: string };
}

interface Answers {
  pois: Map<string, Poi>;
  lines: BareMap['lines'];
}

/** Collects the stations and lines that the gateway sends to the app. */
function listen(page: Page): Answers {
  const answers: Answers = { pois: new Map(), lines: [] };
  page.on('response', async (response) => {
    const name = /"operationName":"(PoiStationsRectangles|getTrips)"/.exec(response.request().postData() ?? '')?.[1];
    if (!name) return;
    const { navitia } = (await response.json()).data.network;
    if (name === 'getTrips') {
      const color = `#${navitia.trips.routes[0].line.color}`;
      for (const { geojson } of navitia.trips.shapes) answers.lines.push({ color, coordinates: geojson.coordinates });
    } else for (const poi of (navitia.area.pois ?? []) as Poi[]) answers.pois.set(poi.id, poi);
  });
  return answers;
}

function describe(url: string, { url: backendUrl }: Backend, { pois, lines }: Answers): BareMap {
  const { mapboxConfig, mapboxgl_token } = localSettings(backendUrl).shared;
  const groups = Map.groupBy(pois.values(), ({ poiCategory: { source, category } }) => `${source}/${category}`);
  return {
    library: `${url}/bare-map.mjs`,
    worker: `${url}/maplibre/maplibre-gl-worker.js`,
    style: mapboxConfig.styleMap.replace('{token}', mapboxgl_token),
    center: CENTRE,
    zoom: 14,
    groups: [...groups].map(([id, points]) => ({
      id,
      marker: `${backendUrl}/content/pois/ydv2-ostrel/${id}/marker.png`,
      points: points.map(({ coord }) => coord),
    })),
    lines,
  };
}

async function serveBareMap(context: BrowserContext, url: string): Promise<void> {
  const library = join(import.meta.dirname, '../node_modules/maplibre-gl/dist/maplibre-gl.mjs');
  const body =
    '<style>body { margin: 0 } #map { height: 784px } .maplibregl-canvas { position: absolute }</style><div id="map"></div><button>Map</button>';
  await context.route(`${url}/bare-map`, (route) => route.fulfill({ contentType: 'text/html', body }));
  await context.route(`${url}/bare-map.mjs`, (route) => route.fulfill({ contentType: 'text/javascript', path: library }));
}
