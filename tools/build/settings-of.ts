import { existsSync, readFileSync } from 'node:fs';
import type { localSettings } from '../../backend/local-settings.ts';

export type Settings = ReturnType<typeof localSettings>;

/** Reads the settings from a release build. The phones' projects take theirs from there. */
export function settingsOf(build: string): Settings {
  const page = existsSync(`${build}/index.html`) ? readFileSync(`${build}/index.html`, 'utf8') : '';
  const [, settings] = /<script id="settings"[^>]*>([^]*?)<\/script>/.exec(page) ?? [];
  if (!settings) throw new Error(`There is no build in ${build}. Make one first: npm run build -- --help`);
  return JSON.parse(settings) as Settings;
}

/** Name and colours of an edition, for browsers, phones and the page. */
export interface Manifest {
  name: string;
  theme_color: string;
  background_color: string;
}

export const readManifest = (assets: string): Manifest =>
  JSON.parse(readFileSync(`${assets}/icon/manifest.webmanifest`, 'utf8')) as Manifest;
