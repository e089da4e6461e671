/**
 * Returns a function that runs tasks one after another, for changes of the same thing. A task also runs if the one before has
 * failed.
 */
export function inTurn(): <T>(task: () => Promise<T>) => Promise<T> {
  let last: Promise<unknown> = Promise.resolve();
  return (task) => {
    const run = last.then(task, task);
    last = run;
    return run;
  };
}
