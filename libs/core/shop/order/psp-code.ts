/** Returns "CB" for each provider of card payments, and other codes as they are. */
export const normalizePspCode = (code: string): string => (['stripe', 'mercanet', 'sogenactif'].includes(code) ? 'CB' : code);
