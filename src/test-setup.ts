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
