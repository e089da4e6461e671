import { test as journey } from './test.ts';

export { expect, type Locator, type Page } from '@playwright/test';

/** Journeys on the page that shows the shared components. Their addresses have no host. */
export const test = journey.extend({
  baseURL: async ({ urlOf, backend: _ }, use) => use(await urlOf('demo')),
});
