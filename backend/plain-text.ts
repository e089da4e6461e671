/** Removes accents and capitals for a search. */
export const toPlainText = (text: string): string => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
