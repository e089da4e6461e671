import { linkedSignal, type Signal } from '@angular/core';

/**
 * Keeps a value until there is a newer one, also when that can't be had. With another key, as of another place, it begins anew.
 * `first` is what stands at the start.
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
