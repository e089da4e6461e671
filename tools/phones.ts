import { join } from 'node:path';
import packages from '../package.json' with { type: 'json' };
import { completeAndroid, completeIos } from './build/phone-projects.ts';
import { readManifest, settingsOf } from './build/settings-of.ts';
import { root } from './run/programs.ts';

// Runs by itself after each `npx cap add` and `npx cap sync`: what the phones' projects need beyond their template.

const { CAPACITOR_PLATFORM_NAME: platform = '', CAPACITOR_WEB_DIR: build = '' } = process.env;
const complete = { android: completeAndroid, ios: completeIos }[platform];
complete?.(join(root, platform), settingsOf(build), readManifest(`${build}/assets`).name, packages.version);
