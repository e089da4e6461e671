/** The providers of bank cards are all shown as "CB". */
export const normalizePspCode = (code: string): string => (['stripe', 'mercanet', 'sogenactif'].includes(code) ? 'CB' : code);
