import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';

const root = join(import.meta.dirname, '../..');
const untold = /\.(spec|fixture|generated|demo)\.ts$/;

export interface UsedKey {
  /** Key of the text, with a star for parts that are only known at run time. */
  key: string;
  file: string;
  /** Whether the code translates the key right there. Otherwise it only looks like a key. */
  certain: boolean;
}

const part = '[\\w-]+';
const dotted = `${part}(?:\\.${part})+`;
const patterns: [pattern: RegExp, certain: boolean, ending?: string][] = [
  [new RegExp(`['"\`](${dotted})['"\`]\\s*\\)?\\s*\\|\\s*translate`, 'g'), true],
  [new RegExp(`\\binstant\\(\\s*['"\`](${dotted})['"\`]`, 'g'), true],
  [new RegExp(`(?<![\\])]=)['"](${dotted})['"](?!:)`, 'g'), false],
  // Matches `'widget.' + name`, also with `+ 'Link'` after it.
  [new RegExp(`'(${part}(?:\\.${part})*\\.)' \\+ [\\w.()]+(?: \\+ '([\\w.-]+)')?`, 'g'), false, '*'],
];
const template = /`([\w-]+\.[^`\s]*\$\{[^`]*)`/g;

/** Finds everything in the app's code that looks like the key of a text. */
export function usedKeys(): UsedKey[] {
  return sourceFiles().flatMap((path) => {
    const text = withoutBystanders(readFileSync(path, 'utf8'));
    const file = relative(root, path);
    const found = patterns.flatMap(([pattern, certain, ending]) =>
      [...text.matchAll(pattern)].map(([, start, end = '']) => ({
        key: ending ? start + ending + end : `${start}`,
        file,
        certain,
      })),
    );
    const built = [...text.matchAll(template)].map(([, key]) => ({ key: starred(`${key}`), file, certain: false }));
    return [...found, ...built];
  });
}

const starred = (text: string): string => text.replace(/\$\{[^}]*\}/g, '*');

/** Removes what looks like keys but isn't: comments, and names of the configuration. */
const withoutBystanders = (text: string): string =>
  text.replace(/\/\*[^]*?\*\/|^\s*\/\/.*/gm, '').replace(/getConfig\(\s*['"][^'"]+['"]/g, 'getConfig(');

/** Names of the configuration. They look like keys of texts, and other code passes them on as strings. */
export function configurationNames(): Set<string> {
  const files = sourceFiles().filter((path) => /foundation\/config\/|^editions\//.test(relative(root, path)));
  return new Set(
    files.flatMap((path) => [...readFileSync(path, 'utf8').matchAll(/'([\w.-]+)':/g)].map(([, name]) => name as string)),
  );
}

function sourceFiles(): string[] {
  return ['src', 'libs', 'editions'].flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
      .filter((name) => /\.(ts|html)$/.test(name) && !untold.test(name))
      .map((name) => join(root, folder, name)),
  );
}
