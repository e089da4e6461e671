import { computed } from '@angular/core';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import type { Loaded } from './loaded.base';

/**
 * What `source` has loaded, until `hasRunOut` says that all of it has left, as departures and journeys do while they stand on the
 * screen. From then on there is no value, and the state is "loading" until a newer answer comes, or "failed" when none does.
 *
 * Drop in `ask` what had left before its answer came. Else an answer of only such vehicles counts as run out at once, and the
 * next one does too: the passenger would wait for ever.
 */
export function untilRunOut<Source extends Loaded<unknown>>(source: Source, hasRunOut: () => boolean): Source {
  // By itself `source` stays "failed" while it asks again, since it still has a value.
  const askAgain = () => source.state() === 'failed' && hasRunOut() && source.more();
  whenBackOnline(askAgain);
  whenAppReturns(askAgain);
  return {
    ...source,
    value: computed(() => (hasRunOut() ? undefined : source.value())),
    state: computed(() => (hasRunOut() && source.state() === 'loaded' ? 'loading' : source.state())),
  };
}
