const PATIENCE_MS = 5000;

/**
 * Resolves when the phone has nothing else to do, or after a few seconds. Web views without `requestIdleCallback` resolve at
 * once.
 */
export const whenIdle = (): Promise<unknown> =>
  new Promise((done) =>
    'requestIdleCallback' in window ? requestIdleCallback(done, { timeout: PATIENCE_MS }) : setTimeout(done),
  );
