import { inTime } from '@core/foundation/connectivity/in-time';

/** Milliseconds before each question. */
const PAUSES = [0, 1000, 2000];
/** Milliseconds. The passenger has waited for the payment itself before. */
export const PATIENCE = 8000;

/**
 * Asks again as long as there is no answer: a connection that has just failed may be back in a moment, and a bank may need one to
 * decide.
 */
export async function askUntilKnown<T>(ask: () => Promise<T | undefined>): Promise<T | undefined> {
  for (const pause of PAUSES) {
    await new Promise((resolve) => setTimeout(resolve, pause));
    const answer = await inTime(ask(), PATIENCE).catch(() => undefined); // asked again, or told as not known
    if (answer !== undefined) return answer;
  }
  return undefined;
}
