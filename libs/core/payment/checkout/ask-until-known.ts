/** Milliseconds before each question. */
const PAUSES = [0, 1000, 2000];

/** A line that has just failed may be back in a moment, and a bank take one: asks again as long as there is no answer. */
export async function askUntilKnown<T>(ask: () => Promise<T | undefined>): Promise<T | undefined> {
  for (const pause of PAUSES) {
    await new Promise((resolve) => setTimeout(resolve, pause));
    const answer = await ask();
    if (answer !== undefined) return answer;
  }
  return undefined;
}
