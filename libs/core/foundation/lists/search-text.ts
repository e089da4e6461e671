/** What is searched, and where: blanks around, capitals and accents don't count, since phones' keyboards add and leave out some. */
export const toSearchText = (text: string): string => text.trim().normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
