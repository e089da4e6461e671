import { type Signal, signal } from '@angular/core';

type Busy<Given extends unknown[], Answer> = ((...given: Given) => Promise<Answer | undefined>) & {
  /** True from the call until the task has ended, also if it fails. */
  isBusy: Signal<boolean>;
};

/** Makes a task that runs only once at a time: further taps on its button do nothing until it has ended, and get undefined. */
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
