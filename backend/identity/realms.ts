import { readdirSync } from 'node:fs';
import { join } from 'node:path';

const editions = readdirSync(join(import.meta.dirname, '../../editions'), { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => name);

/** Per realm, the apps that may ask it for tokens, with their secrets; a public app has an empty one. */
export const REALMS: Record<string, Record<string, string>> = {
  quenvo: Object.fromEntries(editions.map((name) => [`app-${name}`, `the stand-in knows ${name}`])),
  mcm: { 'cmm-pub': '' },
};
