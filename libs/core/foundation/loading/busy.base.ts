import { type Signal, signal } from '@angular/core';

type Busy<Given extends unknown[], Answer> = ((...given: Given) => Promise<Answer | undefined>) & {
  /** From the tap to the answer, whatever that is. */
  isBusy: Signal<boolean>;
};

/** A task that runs once at a time: hasty taps on its button do nothing until it has ended. */
export function busy<Given extends unknown[], Answer>(task: (...given: Given) => Promise<Answer>): Busy<Given, Answer> {
  const isBusy = signal(false);
  const run = async (...given: Given) => {
    if (isBusy()) return undefined;
    isBusy.set(true);
    try {
      return await task(...given);
    } finally {
      isBusy.set(false);
    }
  };
  return Object.assign(run, { isBusy: isBusy.asReadonly() });
}
