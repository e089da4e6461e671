/*
 * Compares the texts of each edition across languages and with the keys found in the source code.
 * For each edition, the folders are merged into one flat dictionary per language, and three
 * independent checks turn these into sentences. An empty list means that no fault was found.
 */
import { families } from './families.ts';
import { editionsWithTexts, flatten, languages, readTree, textFolders } from './text-files.ts';
import { configurationNames, usedKeys, type UsedKey } from './used-keys.ts';

export type Dictionary = Map<string, string>;

/** Checks the texts of all editions. Returns a sentence for each fault. */
export const checkTexts = (): string[] =>
  editionsWithTexts().flatMap((edition) => checkEdition(edition).map((fault) => `${edition}: ${fault}`));

function checkEdition(edition: string): string[] {
  // A Map built from pairs keeps the last value of a repeated key, so the folder order of
  // textFolders() decides which text wins.
  const dictionaries = languages.map((language): [string, Dictionary] => [
    language,
    new Map(textFolders(edition).flatMap((folder) => [...flatten(readTree(folder, language))])),
  ]);
  return [
    ...compareLanguages(dictionaries),
    ...findMissing(usedKeys(), configurationNames(), dictionaries),
    ...checkFamilies(dictionaries),
  ];
}

/** Finds texts that are missing in a language, or have other placeholders there. */
export function compareLanguages(dictionaries: [string, Dictionary][]): string[] {
  const keys = new Set(dictionaries.flatMap(([, texts]) => [...texts.keys()]));
  return [...keys].flatMap((key) => {
    const without = dictionaries.filter(([, texts]) => !texts.has(key)).map(([language]) => language);
    if (without.length) return [`"${key}" is missing in ${without.join(', ')}`];
    const values = dictionaries.map(([, texts]) =>
      (texts.get(key) ?? '').match(/\{\{\s*\w+\s*\}\}/g)?.map((name) => name.replace(/\s/g, '')),
    );
    // Names are deduplicated and sorted, so order and repetition don't matter: "{{ n }} sur {{n}}"
    // and "{{n}}" both give "{{n}}". A text without placeholders gives an empty string.
    const differ = new Set(values.map((names) => [...new Set(names)].sort().join()));
    return differ.size > 1 ? [`"${key}" does not fill in the same values in every language`] : [];
  });
}

/** Finds keys that the code uses but no text file contains. */
export function findMissing(used: UsedKey[], settings: Set<string>, dictionaries: [string, Dictionary][]): string[] {
  const all = new Set(dictionaries.flatMap(([, texts]) => [...texts.keys()]));
  const groups = new Set([...all].map((key) => key.split('.')[0]));
  const missing = used.filter(({ key, certain }) => {
    // An uncertain key is excused if it is a configuration name or its first part starts no known
    // text. A certain key gets neither excuse.
    if (all.has(key) || (!certain && (settings.has(key) || !groups.has(key.split('.')[0])))) return false;
    if (!key.includes('*')) return true;
    // A star stands for at least one character, dots included: "widget.*Name" becomes
    // ^widget\..+Name$ and finds "widget.ticketsName".
    const pattern = new RegExp(`^${key.replaceAll('.', '\\.').replaceAll('*', '.+')}$`);
    return ![...all].some((text) => pattern.test(text));
  });
  const places = new Map<string, Set<string>>();
  for (const { key, file } of missing) places.set(key, (places.get(key) ?? new Set()).add(file));
  return [...places].map(([key, files]) => `"${key}" is used and has no text: ${[...files].join(', ')}`);
}

/**
 * Looking in the first language is enough, since compareLanguages() reports a key that another
 * language lacks.
 */
const checkFamilies = (dictionaries: [string, Dictionary][]): string[] =>
  Object.entries(families()).flatMap(([pattern, values]) =>
    values
      .map((value) => pattern.replace('*', value))
      .filter((key) => !dictionaries[0]?.[1].has(key))
      .map((key) => `"${key}" can come up at run time and has no text`),
  );
