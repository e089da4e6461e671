import { computed } from '@angular/core';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import type { Loaded } from './loaded.base';

/**
 * Takes away what `source` has loaded once `hasRunOut`: once all departures or journeys on the screen have left. From then on
 * there is no value, and the state is "loading" until a newer answer comes, or "failed" when none does.
 *
 * The `ask` of `source` has to leave out what had left before its answer came. Otherwise an answer with only such vehicles would
 * count as run out at once, and the next one too: the screen would load without end.
 */
export function untilRunOut<Source extends Loaded<unknown>>(source: Source, hasRunOut: () => boolean): Source {
  // `source` would stay "failed" while it asks again, since it still has a value: `more` makes that "loading".
  const askAgain = () => source.state() === 'failed' && hasRunOut() && source.more();
  whenBackOnline(askAgain);
  whenAppReturns(askAgain);
  return {
    ...source,
    value: computed(() => (hasRunOut() ? undefined : source.value())),
    state: computed(() => (hasRunOut() && source.state() === 'loaded' ? 'loading' : source.state())),
  };
}
