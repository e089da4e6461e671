/*
 * Turns the command line into a release folder: it checks the settings file, gets a build without
 * settings, copies it to dist and writes the settings into the copy. The order matters. Faulty
 * settings stop the run before the slow build, and the page is finished before its hash goes into
 * the service worker's list. Errors thrown on the way reach the one handler at the end, which
 * prints just their message.
 */
import { copyFileSync, cpSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { buildApp, editions } from './build/app-build.ts';
import { nginxBlock } from './build/nginx.ts';
import { findFaults } from './build/release-settings.ts';
import type { Settings } from './build/settings-of.ts';
import { parseForm, printForm } from './build/settings-form.ts';
import { withPageHash, withSettings } from './build/settings.ts';
import { endAll } from './run/children.ts';
import { root } from './run/programs.ts';

const help = `Builds an edition for release into dist/EDITION

  npm run build -- --settings FILE                   the edition "ostrel", with the settings of a JSON file
  npm run build -- --edition NAME --settings FILE    another edition: ${editions.join(', ')}
  npm run build -- --example                         prints the settings of a local start, as a form to fill in

Addresses, keys and switches are settings. Keep the file outside the repository. Whoever opens the app can read them all:
have each provider accept its key only from the app's own addresses, and only so many times a day. On phones, the app's
addresses are https://localhost (Android) and capacitor://localhost (iPhones).`;

/**
 * `as const` keeps each `type` a literal, from which `parseArgs` infers the types of the values.
 * Thanks to its default, `edition` is never undefined.
 */
const options = {
  edition: { type: 'string', default: 'ostrel' },
  settings: { type: 'string' },
  example: { type: 'boolean' },
  help: { type: 'boolean', short: 'h' },
} as const;

async function main(): Promise<void> {
  const { values } = parseArgs({ options });
  const { edition, settings: file } = values;
  if (values.help) return console.log(help);
  if (!editions.includes(edition)) throw new Error(`There is no edition "${edition}", only ${editions.join(' and ')}.`);
  if (values.example) return console.log(printForm(edition));
  if (!file) throw new Error('Which settings? Give their file: npm run build -- --settings FILE (see --help)');

  const settings = readSettings(file, edition);
  // `buildApp` may return the same folder again for other settings, so they are written only into
  // the copy.
  putInPlace(await buildApp(edition), join(root, 'dist', edition), settings);
  console.log(
    `The edition "${edition}" is built: dist/${edition}\n\nFor nginx, within "server":\n${nginxBlock(edition, settings)}`,
  );
}

/**
 * Copies the build to its target and writes the settings into it. Source maps go to a folder beside it, which isn't to be
 * published.
 */
function putInPlace(build: string, target: string, settings: Settings): void {
  const isMap = (file: string) => file.endsWith('.map');
  const maps = `${target}-maps`;
  // Otherwise files of a former build, whose names contain other hashes, would stay beside the new
  // ones. `force` accepts that a folder doesn't exist yet.
  for (const folder of [target, maps]) rmSync(folder, { recursive: true, force: true });
  cpSync(build, target, { recursive: true, filter: (file) => !isMap(file) });
  // Needs no `recursive`: the copy above has created dist, and the former folder of maps is gone.
  mkdirSync(maps);
  for (const file of readdirSync(build).filter(isMap)) copyFileSync(join(build, file), join(maps, file));
  const page = withSettings(readFileSync(join(target, 'index.html'), 'utf8'), settings);
  writeFileSync(join(target, 'index.html'), page);
  const workerList = join(target, 'ngsw.json');
  // Angular's service worker compares index.html with the hash in this list, so it must be the
  // hash of the page with its settings, not of the page as built.
  writeFileSync(workerList, withPageHash(readFileSync(workerList, 'utf8'), page));
}

function readSettings(file: string, edition: string): Settings {
  if (!existsSync(file)) throw new Error(`There is no file "${file}".`);
  const settings = parseForm(readFileSync(file, 'utf8'));
  const faults = findFaults(settings, edition);
  if (faults.length) throw new Error(`No release with the settings in ${file}:\n  ${faults.join('\n  ')}`);
  return settings as Settings;
}

main().catch((error: Error) => {
  console.error(error.message);
  return endAll(1);
});
