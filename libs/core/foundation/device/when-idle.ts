const PATIENCE_MS = 5000;

/** Once the phone has nothing else to do, or is busy without end. Not every web view can tell. */
export const whenIdle = (): Promise<unknown> =>
  new Promise((done) =>
    'requestIdleCallback' in window ? requestIdleCallback(done, { timeout: PATIENCE_MS }) : setTimeout(done),
  );
