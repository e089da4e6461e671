import { linkedSignal, type Signal } from '@angular/core';

/**
 * Keeps the last value while there is no newer one, for example after a failure. Begins again when `key` changes. `first` is the
 * value at the start.
 */
export const lastStanding = <T>(
  key: () => string | undefined,
  newest: () => T | undefined,
  first: () => T | undefined,
): Signal<T | undefined> =>
  linkedSignal<{ key?: string; value?: T }, T | undefined>({
    source: () => ({ key: key(), value: newest() }),
    computation: ({ key: current, value }, before) => {
      if (value !== undefined) return value;
      if (!before) return first();
      return before.source.key === current ? before.value : undefined;
    },
  });
