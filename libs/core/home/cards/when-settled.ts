import { whenIdle } from '@core/foundation/device/when-idle';

const FIRST_ANSWERS_MS = 1500;

/**
 * Resolves when the upper part of the home page has loaded. For the parts below, so that the nearest departures and the tickets
 * come first.
 */
export async function whenSettled(): Promise<void> {
  await new Promise((done) => setTimeout(done, FIRST_ANSWERS_MS));
  await whenIdle();
}
