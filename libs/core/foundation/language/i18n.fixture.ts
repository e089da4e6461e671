/*
 * Replaces I18nService by a plain object whose `instant` and `findKey` share one lookup in the
 * JSON texts.
 */
import type { Provider } from '@angular/core';
import en from '../../assets/i18n/en.json';
import fr from '../../assets/i18n/fr.json';
import { I18nService } from './i18n.service';

type Tree = string | { [name: string]: Tree | undefined } | undefined;

/** Provides the app's real texts. A key without a text is returned as it is. */
export function provideTexts(language: 'fr' | 'en' = 'fr'): Provider {
  const texts: Tree = language === 'fr' ? fr : en;
  // Gives undefined as soon as a part of the key is missing or lies below a text.
  const read = (key: string) =>
    key.split('.').reduce((tree: Tree, name) => (typeof tree === 'object' ? tree[name] : undefined), texts);
  const instant = (key: string, parameters: Record<string, unknown> = {}) => {
    const text = read(key) ?? key;
    // A parameter that isn't given is written as "undefined". A key that names a group returns the
    // group.
    return typeof text === 'string' ? text.replace(/{{(\w+)}}/g, (_, name: string) => String(parameters[name])) : text;
  };
  const findKey = (key: string, otherwise?: string | null) => (read(key) === undefined ? (otherwise ?? '') : key);
  return { provide: I18nService, useValue: { instant, findKey, returnKnownLanguage: () => language } };
}
