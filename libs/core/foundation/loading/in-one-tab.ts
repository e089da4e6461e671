/** How long to wait for another tab, in milliseconds. Phones freeze tabs in the background, in the middle of a task too. */
const LIMIT_MS = 10_000;

/**
 * Runs a task while no other tab of the app runs one with this name. For work that every tab begins at its start or when the
 * connection returns, but that may be done only once.
 */
export function inOneTab<T>(name: string, task: () => Promise<T>): Promise<T> {
  const { locks } = navigator as Partial<Navigator>;
  if (!locks) return task(); // some web views, which have no tabs
  let hasBegun = false;
  const run = () => {
    hasBegun = true;
    return task();
  };
  return locks.request<Promise<T>>(name, { signal: AbortSignal.timeout(LIMIT_MS) }, run).catch((error: unknown) => {
    if (hasBegun) throw error;
    return run();
  }) as Promise<T>;
}
