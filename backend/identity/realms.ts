import { readdirSync } from 'node:fs';
import { join } from 'node:path';

const editions = readdirSync(join(import.meta.dirname, '../../editions'), { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => name);

/** Client ids and secrets of the apps that each realm accepts. A public client has an empty secret. */
export const REALMS: Record<string, Record<string, string>> = {
  quenvo: Object.fromEntries(editions.map((name) => [`app-${name}`, `the stand-in knows ${name}`])),
  mcm: { 'cmm-pub': '' },
};
