import { join } from 'node:path';
import packages from '../package.json' with { type: 'json' };
import { completeAndroid, completeIos, inProduction } from './build/phone-projects.ts';
import { readManifest, settingsOf } from './build/settings-of.ts';
import { root } from './run/programs.ts';

// Adds to the phones' projects what the app needs beyond Capacitor's templates. Runs as a hook of `npx cap add` and `npx cap
// sync`, before these install the iPhone's packages.

const { CAPACITOR_PLATFORM_NAME: platform = '', CAPACITOR_WEB_DIR: build = '' } = process.env;
const complete = { android: completeAndroid, ios: completeIos }[platform];
const settings = settingsOf(build);
complete?.(join(root, platform), settings, readManifest(`${build}/assets`).name, packages.version);

const stores: Record<string, string> = inProduction(settings).urlStores;
if (complete && !stores[platform])
  console.warn(`[warn] The settings lack urlStores.${platform}: no mandatory update will reach these phones.`);
