/** Names of fields that hold a secret, or the query of an address. */
const SECRET_FIELD =
  /token|password|secret|authorization|cookie|^query_string$|^http\.(query|fragment)$|^url\.(query|fragment)$/i;
/**
 * Finds the part of an address from "?" or "#" on. Both expressions match every word, with or without what they look for:
 * otherwise the search would start again at each letter of a long word, and take seconds.
 */
const ADDRESS_TAIL = /(\/[^\s?#"'<>]*)(?:[?#][^\s"'<>)]*)?/g;
const TOKEN = /\beyJ[\w-]+(?:\.[\w-]*)*|\b(?:bearer|basic)\s+[\w.~+/=-]+/gi;

/** Returns a copy of a report without the keys, codes and tokens that addresses and texts contain. */
export function cleanReport<T>(report: T): T {
  return JSON.parse(JSON.stringify(report), (field, value: unknown) => {
    if (SECRET_FIELD.test(field)) return undefined;
    return typeof value === 'string' ? cleanText(value) : value;
  }) as T;
}

const cleanText = (text: string) => text.replace(ADDRESS_TAIL, '$1').replace(TOKEN, '[token]');
