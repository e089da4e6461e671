/** Their categories in the backend; in English they have a text of the app's own. */
const AGREEMENTS = ['CGV', 'CGU', 'RGPD', 'SHARE_DATA'];

const read = (record: object, field: string): unknown => (record as Record<string, unknown>)[field];
const readText = (record: object | undefined, field: string): string | null =>
  (record && (read(record, field) as string)) || null;

/** A field of a backend record in the given language, else as the record itself has it. */
export function selectTranslation(
  record: object | null | undefined,
  field: string | null | undefined,
  language: 'fr' | 'en',
  languageProperty = 'languageCode',
): string | null {
  if (!record || !field || !languageProperty) return null;
  const translations = (read(record, 'translations') ?? []) as object[];
  const translated = readText(
    translations.find((entry) => read(entry, languageProperty) === language),
    field,
  );
  if (translated) return translated;

  const own = readText(record, field);
  const category = readText(record, 'category');
  if (own && language === 'en' && category && AGREEMENTS.includes(category)) {
    return `quenvo.core.agreements.${category.toLowerCase()}`;
  }
  return own;
}
