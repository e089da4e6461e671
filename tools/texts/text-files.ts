import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

export const languages = ['fr', 'frv', 'en'] as const;
export type Language = (typeof languages)[number];
export type Texts = Record<Language, string>;
export interface Tree {
  [name: string]: string | Tree;
}

const root = join(import.meta.dirname, '../..');

/** Editions with texts of their own. The others use those of "ostrel". */
export const editionsWithTexts = (): string[] =>
  readdirSync(join(root, 'editions')).filter((name) => existsSync(join(root, 'editions', name, 'assets/i18n')));

/** Folders whose texts the app merges: service modules, core library, edition. Later ones overwrite earlier ones. */
export function textFolders(edition = 'ostrel'): string[] {
  const modules = existsSync(join(root, 'libs')) ? readdirSync(join(root, 'libs')).filter((name) => name !== 'core') : [];
  const folders = [...modules, 'core']
    .map((name) => `libs/${name}/assets/i18n`)
    .filter((folder) => existsSync(join(root, folder)));
  return [...folders, `editions/${edition}/assets/i18n`];
}

export function readTree(folder: string, language: Language): Tree {
  const file = join(root, folder, `${language}.json`);
  return existsSync(file) ? (JSON.parse(readFileSync(file, 'utf8')) as Tree) : {};
}

export function writeTree(folder: string, language: Language, tree: Tree): void {
  const file = join(root, folder, `${language}.json`);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, JSON.stringify(sorted(tree), null, 2) + '\n');
}

const sorted = (tree: Tree): Tree =>
  Object.fromEntries(
    Object.entries(tree)
      .sort(([a], [b]) => (a < b ? -1 : 1))
      .map(([name, value]) => [name, typeof value === 'string' ? value : sorted(value)]),
  );

/** All texts by their dotted key. */
export function flatten(tree: Tree, prefix = ''): Map<string, string> {
  const texts = new Map<string, string>();
  for (const [name, value] of Object.entries(tree)) {
    if (typeof value === 'string') texts.set(prefix + name, value);
    else for (const [key, text] of flatten(value, `${prefix}${name}.`)) texts.set(key, text);
  }
  return texts;
}

/** Sets a text. Throws if the key is already a group of texts, or lies below a text. */
export function setText(tree: Tree, key: string, text: string): void {
  const names = key.split('.');
  if (names.some((name) => !name)) throw new Error(`"${key}" is no key: it has an empty part`);
  const last = names.pop() as string;
  let branch = tree;
  for (const [index, name] of names.entries()) {
    const next = (branch[name] ??= {});
    if (typeof next === 'string') {
      throw new Error(`"${key}" cannot be set: "${names.slice(0, index + 1).join('.')}" is a text already`);
    }
    branch = next;
  }
  if (typeof branch[last] === 'object') throw new Error(`"${key}" cannot be set: it is a group of texts already`);
  branch[last] = text;
}

/** Removes a text or a whole group, and groups that become empty. Returns false if there is none. */
export function removeText(tree: Tree, key: string): boolean {
  const [name, ...rest] = key.split('.');
  const value = tree[name];
  if (value === undefined) return false;
  if (!rest.length) return delete tree[name];
  if (typeof value === 'string' || !removeText(value, rest.join('.'))) return false;
  if (!Object.keys(value).length) delete tree[name];
  return true;
}

/** Inserts the no-break spaces that French needs before ! ? : ; and inside quotation marks. */
export const typeset = (french: string): string => french.replace(/ (?=[!?:;»])|(?<=«) /g, '\u00a0');
