/**
 * What is searched, and where: capitals, accents, blanks around and the kind of blank or apostrophe don't count, since phones'
 * keyboards add, change and leave out some.
 */
export const toSearchText = (text: string): string =>
  text.trim().normalize('NFD').replace(/\p{M}/gu, '').replace(/\s+/g, ' ').replace(/[‘’ʼ]/g, "'").toLowerCase();
