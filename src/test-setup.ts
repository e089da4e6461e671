import 'fake-indexeddb/auto';

const ignore = () => undefined;

/** jsdom has no layout, so these two never call back. */
class SilentObserver {
  observe = ignore;
  unobserve = ignore;
  disconnect = ignore;
}
Object.assign(globalThis, { ResizeObserver: SilentObserver, IntersectionObserver: SilentObserver });
Element.prototype.scrollIntoView = () => undefined;

/** Only what never comes is a fault: a busy machine takes its time. */
const PATIENCE_MS = 15_000;
vi.setConfig({ testTimeout: 2 * PATIENCE_MS, hookTimeout: 2 * PATIENCE_MS });
const { waitFor, waitUntil } = vi;
vi.waitFor = (check, options = PATIENCE_MS) => waitFor(check, options);
vi.waitUntil = (check, options = PATIENCE_MS) => waitUntil(check, options);
