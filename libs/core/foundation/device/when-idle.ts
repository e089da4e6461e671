/** Once the phone has nothing else to do. Not every web view can tell. */
export const whenIdle = (): Promise<unknown> => new Promise((done) => (window.requestIdleCallback ?? setTimeout)(done));
