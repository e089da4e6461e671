import { flatten, readTree, textFolders, type Language } from '../../tools/texts/text-files.ts';

export type Texts = (key: string, values?: Record<string, string | number>) => string;

/** Returns the app's own texts in a language, so that journeys use keys instead of copied texts. */
export function texts(language: Language): Texts {
  const all = new Map(textFolders().flatMap((folder) => [...flatten(readTree(folder, language))]));
  return (key, values = {}) => {
    const text = all.get(key);
    if (text === undefined) throw new Error(`There is no text "${key}" in "${language}"`);
    return text.replace(/\{\{\s*(\w+)\s*\}\}/g, (_, name: string) => String(values[name] ?? ''));
  };
}
