import { test as journey } from './test.ts';

export { expect, type Locator, type Page } from '@playwright/test';

/** The page that shows every shared component, under addresses without a host. */
export const test = journey.extend({
  baseURL: async ({ urlOf, backend: _ }, use) => use(await urlOf('demo')),
});
