import { changeSettings } from '../support/app.ts';
import { test } from '../support/test.ts';
import { walk } from './walk.ts';

for (const [seed, knowsRequestIds] of [
  [1, false],
  [2, true],
] as const)
  test(`the books agree with what the passenger is told, whatever gets lost (${seed})`, async ({
    app,
    page,
    backend,
    expectErrors,
  }) => {
    expectErrors(/./);
    test.setTimeout(240_000);
    await changeSettings(page, { shared: { knowsRequestIds } });
    await app.open('/home', { account: 'complete' });
    await walk(page, backend, seed, 4);
  });
