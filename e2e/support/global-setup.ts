import { buildApp } from '../../tools/build/app-build.ts';

/** The production builds that the journeys run in; what was built from the same sources is taken as it is. */
export default async function buildAll(): Promise<void> {
  const builds = await Promise.all(['ostrel', 'full', 'demo'].map(async (name) => [name, await buildApp(name)]));
  process.env['APP_BUILDS'] = JSON.stringify(Object.fromEntries(builds));
}
