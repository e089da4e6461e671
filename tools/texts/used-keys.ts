import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';

const root = join(import.meta.dirname, '../..');
const untold = /\.(spec|fixture|generated|demo)\.ts$/;

export interface UsedKey {
  /** A star stands for what is known at run time only. */
  key: string;
  file: string;
  /** Translated on the spot, so a text for certain; any other one only looks like a key. */
  certain: boolean;
}

const part = '[\\w-]+';
const dotted = `${part}(?:\\.${part})+`;
const patterns: [pattern: RegExp, certain: boolean, ending?: string][] = [
  [new RegExp(`['"\`](${dotted})['"\`]\\s*\\)?\\s*\\|\\s*translate`, 'g'), true],
  [new RegExp(`\\binstant\\(\\s*['"\`](${dotted})['"\`]`, 'g'), true],
  [new RegExp(`(?<![\\])]=)['"](${dotted})['"](?!:)`, 'g'), false],
  // 'widget.' + name, and then perhaps + 'Link'
  [new RegExp(`'(${part}(?:\\.${part})*\\.)' \\+ [\\w.()]+(?: \\+ '([\\w.-]+)')?`, 'g'), false, '*'],
];
const template = /`([\w-]+\.[^`\s]*\$\{[^`]*)`/g;

/** Every text that looks like a key in the code of the app. */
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

/** Configuration is asked for by dotted names too, and comments speak of keys to come. */
const withoutBystanders = (text: string): string =>
  text.replace(/\/\*[^]*?\*\/|^\s*\/\/.*/gm, '').replace(/getConfig\(\s*['"][^'"]+['"]/g, 'getConfig(');

/** The names of the configuration, which other code may hand on as texts. */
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
