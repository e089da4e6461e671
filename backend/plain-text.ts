/** For whatever is searched: without accents and capitals. */
export const toPlainText = (text: string): string => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
