/** Categories of the agreements for which the app has an English text of its own. */
const AGREEMENTS = ['CGV', 'CGU', 'RGPD', 'SHARE_DATA'];

const read = (record: object, field: string): unknown => (record as Record<string, unknown>)[field];
const readText = (record: object | undefined, field: string): string | null =>
  (record && (read(record, field) as string)) || null;

/**
 * Returns a field of a backend record in this language, or the record's own text if there is no translation. In English, the
 * label of an agreement may be a translation key instead. The field `url` may come from another language: passengers must be able
 * to open the terms that they accept.
 */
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
  if (field === 'url') return own ?? translations.map((entry) => readText(entry, field)).find(Boolean) ?? null;
  const category = readText(record, 'category');
  if (own && field === 'label' && language === 'en' && category && AGREEMENTS.includes(category)) {
    return `quenvo.core.agreements.${category.toLowerCase()}`;
  }
  return own;
}
