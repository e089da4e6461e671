import { changeSettings } from '../support/app.ts';
import { test } from '../support/test.ts';
import { walk } from './walk.ts';

for (const [seed, knowsRequestIds] of [
  [41, false],
  [62, true],
] as const)
  test(`the books agree with what passengers are told, whatever gets lost (${seed})`, async ({
    app,
    page,
    backend,
    expectErrors,
  }) => {
    expectErrors(/./);
    test.setTimeout(180_000); // what never arrives is waited for
    await changeSettings(page, { shared: { knowsRequestIds } });
    await app.open('/home', { account: 'complete' });
    await walk(page, backend, seed, 4);
  });
