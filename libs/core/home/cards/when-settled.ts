import { whenIdle } from '@core/foundation/device/when-idle';

const FIRST_ANSWERS_MS = 1500;

/** For what lies further down the home page: what leaves around the passenger comes first, then the tickets. */
export async function whenSettled(): Promise<void> {
  await new Promise((done) => setTimeout(done, FIRST_ANSWERS_MS));
  await whenIdle();
}
