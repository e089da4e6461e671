import { linkedSignal, type Signal } from '@angular/core';

/** What stands until there is something newer, also when that can't be had. Where the key is another one, nothing of it does. */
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
