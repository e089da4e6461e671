/** Fields that hold a secret or a query by their name alone. */
const SECRET_FIELD =
  /token|password|secret|authorization|cookie|^query_string$|^http\.(query|fragment)$|^url\.(query|fragment)$/i;
/**
 * Whatever follows "?" or "#" in an address, a relative one too, up to a blank or a quote. Both searches take each word once, with
 * or without what they look for: one that fails at the end of a long word starts again at each of its letters.
 */
const ADDRESS_TAIL = /(\/[^\s?#"'<>]*)(?:[?#][^\s"'<>)]*)?/g;
const TOKEN = /\beyJ[\w-]+(?:\.[\w-]*)*|\b(?:bearer|basic)\s+[\w.~+/=-]+/gi;

/** A copy that tells where an error happened, without the keys, codes and tokens that addresses and texts carry. */
export function cleanReport<T>(report: T): T {
  return JSON.parse(JSON.stringify(report), (field, value: unknown) => {
    if (SECRET_FIELD.test(field)) return undefined;
    return typeof value === 'string' ? cleanText(value) : value;
  }) as T;
}

const cleanText = (text: string) => text.replace(ADDRESS_TAIL, '$1').replace(TOKEN, '[token]');
