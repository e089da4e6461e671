/*
 * Builds editions with the Angular CLI and keeps the results in folders named after the edition
 * and a hash of the sources. A request computes the hash, builds only if that folder is missing,
 * renews the folder's time and then clears out old ones. A build grows under a temporary name and
 * gets its final one at the end, so a folder with the final name is complete.
 */
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { alone } from '../lock.mjs';
import { run } from '../run/children.ts';
import { program, root } from '../run/programs.ts';
import { readManifest } from './settings-of.ts';
import { withName } from './settings.ts';
import { copyWorkers } from './workers.ts';

export const editions = readdirSync(join(root, 'editions'), { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => name);

const sources = ['src', 'libs', 'editions', 'assets', 'tools/bench'];
const setUp = [
  'angular.json',
  'ngsw-config.json',
  'package.json',
  'package-lock.json',
  'tsconfig.json',
  'tsconfig.app.json',
  'tools/build/app-build.ts',
  'tools/build/workers.ts',
];
const unused = /\.(spec|fixture)\.ts$|\.md$|\.graphql$/;
const folder = join(root, '.angular/builds');
const oldMs = 3600_000;

/**
 * Makes the production build of an edition, without settings. Returns the folder of a former build if the sources are the same.
 */
export function buildApp(edition: string): Promise<string> {
  // All editions share one hash, so a change in one of them also leads to new builds of the
  // others.
  const target = join(folder, `${edition}-${hashOfSources()}`);
  return alone(`build-${edition}`, async () => {
    if (!existsSync(target)) await build(edition, target);
    // `removeOldBuilds` counts from this time. It must be renewed first, or a reused build from
    // two hours ago would be deleted just before its path is returned.
    utimesSync(target, new Date(), new Date());
    removeOldBuilds();
    return target;
  });
}

async function build(edition: string, target: string): Promise<void> {
  const unfinished = `${target}.unfinished`;
  rmSync(unfinished, { recursive: true, force: true });
  copyWorkers();
  // The Angular CLI lets later configurations override earlier ones, so an edition's own values
  // win over those of `production`.
  const configuration = edition === 'ostrel' ? 'production' : `production,${edition}`;
  const { code, output } = await run(program('ng', 'build', '--configuration', configuration, '--output-path', unfinished));
  if (code) throw new Error(`The edition "${edition}" does not build:\n${output.trim()}`);
  const app = join(unfinished, 'browser');
  if (edition !== 'empty') {
    const page = join(app, 'index.html');
    writeFileSync(page, withName(readFileSync(page, 'utf8'), readManifest(join(app, 'assets'))));
  }
  // The CLI writes this file beside `browser`, so it has to move before the rest is deleted.
  renameSync(join(unfinished, '3rdpartylicenses.txt'), join(app, '3rdpartylicenses.txt'));
  renameSync(app, target);
  rmSync(unfinished, { recursive: true });
}

function hashOfSources(): string {
  const files = sources
    .filter((name) => existsSync(join(root, name)))
    .flatMap((name) => readdirSync(join(root, name), { recursive: true, withFileTypes: true }))
    .filter((entry) => entry.isFile() && !unused.test(entry.name))
    .map((entry) => join(entry.parentPath, entry.name));
  const hash = createHash('sha256');
  // Sorting and paths relative to the root keep the hash independent of the file system's order
  // and the place of the checkout. Since the path counts too, a renamed file leads to a new build.
  for (const file of [...files.sort(), ...setUp.map((name) => join(root, name))])
    hash.update(file.slice(root.length)).update(readFileSync(file));
  return hash.digest('hex').slice(0, 12);
}

/** Removes builds that nobody has asked for within an hour. Not earlier, since a running test may still serve one. */
function removeOldBuilds(): void {
  for (const name of readdirSync(folder)) {
    const path = join(folder, name);
    // Undefined if a build of another edition, which runs at the same time, has just renamed its folder.
    const made = statSync(path, { throwIfNoEntry: false })?.mtimeMs;
    if (made && Date.now() - made > oldMs) rmSync(path, { recursive: true, force: true });
  }
}
