/*
 * Checks two ways to treat overlapping calls: `busy` drops a call made while its task runs, and
 * `inTurn` makes it wait.
 */
import { busy } from './busy.base';
import { inTurn } from './in-turn';

it('ignores further calls while a task is running, and accepts them again after a failure', async () => {
  const answers: ((isDone: boolean) => void)[] = [];
  // The task stays pending until the test calls its entry in `answers`: true resolves with the
  // name, false rejects with it.
  const save = busy(
    (name: string) => new Promise((resolve, reject) => answers.push((isDone) => (isDone ? resolve(name) : reject(name)))),
  );
  const first = save('a');
  expect([await save('b'), save.isBusy(), answers.length]).toEqual([undefined, true, 1]);
  answers[0](false);
  await expect(first).rejects.toBe('a');
  const second = save('c');
  answers[1](true);
  expect([await second, save.isBusy()]).toEqual(['c', false]);
});

it('runs tasks in turn, also after one that failed', async () => {
  const order: string[] = [];
  const run = inTurn();
  const slow = run(async () => {
    // The first task is the slower one, so 'quick' would come first in `order` if both began at
    // once.
    await new Promise((resolve) => setTimeout(resolve, 5));
    order.push('slow');
    throw new Error('lost');
  });
  const quick = run(async () => order.push('quick'));
  await expect(slow).rejects.toThrow('lost');
  await quick;
  expect(order).toEqual(['slow', 'quick']);
});
