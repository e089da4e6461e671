import { capitalize } from './capitalize';

/** "Hôtel de Ville" and "21 Avenue de l'Ouest" stay as they are written; only names in capitals, or without any, are written anew. */
export function placeName<T extends string | null | undefined>(name: T): T {
  const isWellWritten = /^\P{L}*\p{Lu}/u.test(name ?? '') && !/\p{Lu}{2}/u.test(name ?? '');
  return isWellWritten ? name : capitalize(name);
}
