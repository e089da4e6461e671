import 'fake-indexeddb/auto';

const ignore = () => undefined;

/** jsdom has no layout, so these observers never call back. */
class SilentObserver {
  observe = ignore;
  unobserve = ignore;
  disconnect = ignore;
}
Object.assign(globalThis, { ResizeObserver: SilentObserver, IntersectionObserver: SilentObserver });
Element.prototype.scrollIntoView = () => undefined;

/** Time limit for whatever a test waits for. Generous, since a busy machine is slow, and only what never comes is a fault. */
const PATIENCE_MS = 15_000;
vi.setConfig({ testTimeout: 2 * PATIENCE_MS, hookTimeout: 2 * PATIENCE_MS });
const { waitFor, waitUntil } = vi;
vi.waitFor = (check, options = PATIENCE_MS) => waitFor(check, options);
vi.waitUntil = (check, options = PATIENCE_MS) => waitUntil(check, options);
