import { toPosition, toSpot, type Position } from '../../backend/town/ground.ts';
import { POIS } from '../../backend/poi/poi.seed.ts';
import { STOPS } from '../../backend/town/stops.ts';
import { expect, test, texts, type Page } from '../support/test.ts';

/** Scale of the map at the zoom with which it opens. */
const METRES_PER_PIXEL = (78_271.5 * Math.cos((47.05 * Math.PI) / 180)) / 2 ** 14;

/** Colours of the passenger's position and of bike stations on the map. */
const SELF = '#617BD6';
const BIKES = '#0A7486';

/** Position of a stop or point of interest. */
export function placeOf(name: string): Position {
  const place = [...STOPS, ...POIS].find((one) => one.name === name);
  if (!place) throw new Error(`There is no ${name}`);
  return place.position;
}

/** Sets the passenger's position, in metres east and north of a place. */
export async function standNear(page: Page, name: string, east = 0, north = 0): Promise<Position> {
  const [x, y] = toSpot(placeOf(name));
  const position = toPosition([x + east, y + north]);
  const [longitude, latitude] = position;
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ longitude, latitude, accuracy: 20 });
  return position;
}

/** Waits until the map shows enough pixels of a colour. This takes long, since maps are drawn without a graphics processor. */
export const toShow = (page: Page, color: string, pixels = 100): Promise<void> =>
  expect.poll(() => countPixels(page, color), { timeout: 30_000 }).toBeGreaterThan(pixels);

/** Waits until the map has stopped moving and shows the stations, which come last. */
async function waitUntilStill(page: Page): Promise<void> {
  await toShow(page, SELF);
  await toShow(page, BIKES);
  let last: Buffer | undefined;
  const isStill = async () => {
    const [former, now] = [last, await page.screenshot()];
    last = now;
    return !!former?.equals(now);
  };
  await expect.poll(isStill, { intervals: [300], timeout: 30_000 }).toBe(true);
}

/** Taps a place on the map. `middle` is the position at the map's centre. */
export async function tapOnMap(page: Page, middle: Position, name: string): Promise<void> {
  await waitUntilStill(page);
  const map = await page.locator('app-map-quenvo app-quenvo-map').boundingBox();
  if (!map) throw new Error('There is no map');
  const [[x, y], [east, north]] = [middle, placeOf(name)].map(toSpot) as [Position, Position];
  await page.touchscreen.tap(
    map.x + map.width / 2 + (east - x) / METRES_PER_PIXEL,
    map.y + map.height / 2 - (north - y) / METRES_PER_PIXEL,
  );
}

/** Counts the pixels of a colour on the screen. */
async function countPixels(page: Page, color: string): Promise<number> {
  const picture = (await page.screenshot()).toString('base64');
  return page.evaluate(
    async ({ picture, wanted }) => {
      const image = await createImageBitmap(await (await fetch(`data:image/png;base64,${picture}`)).blob());
      const context = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
      context.drawImage(image, 0, 0);
      const { data } = context.getImageData(0, 0, image.width, image.height);
      let count = 0;
      for (let at = 0; at < data.length; at += 4) {
        if (wanted.every((value, channel) => Math.abs(value - data[at + channel]!) < 6)) count++;
      }
      return count;
    },
    { picture, wanted: [1, 3, 5].map((at) => parseInt(color.slice(at, at + 2), 16)) },
  );
}

export { expect, test, texts };
