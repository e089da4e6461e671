/**
 * Converts a text for a search, so that capitals, accents, and the kinds of spaces and apostrophes make no difference: phones'
 * keyboards change them. Both the search and the texts in which it looks go through this.
 */
export const toSearchText = (text: string): string =>
  text.trim().normalize('NFD').replace(/\p{M}/gu, '').replace(/\s+/g, ' ').replace(/[‘’ʼ]/g, "'").toLowerCase();
