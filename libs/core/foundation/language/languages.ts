export type LanguageCode = 'fr' | 'frv' | 'en';

export interface Language {
  code: LanguageCode;
  label: string;
}

/** The languages of the texts. "frv" is French with the formal address, for networks that want it. */
export const availableLang: Record<LanguageCode, Language> = {
  fr: { code: 'fr', label: 'driver.langage.fr' },
  frv: { code: 'frv', label: 'driver.langage.frv' },
  en: { code: 'en', label: 'driver.langage.en' },
};

/** The languages that the settings page offers. `name` is a translation key. */
export const SettingsLanguages: { id: LanguageCode; name: string }[] = [
  { id: 'fr', name: 'setting.french' },
  { id: 'en', name: 'setting.english' },
];

export const isLanguageCode = (code: unknown): code is LanguageCode =>
  typeof code === 'string' && Object.hasOwn(availableLang, code);
