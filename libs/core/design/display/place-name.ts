import { capitalize } from './capitalize';

/** "Hôtel de Ville" stays as it is written; only names in capitals, or without any, are written anew. */
export function placeName<T extends string | null | undefined>(name: T): T {
  const isWellWritten = /^\p{Lu}/u.test(name ?? '') && !/\p{Lu}{2}/u.test(name ?? '');
  return isWellWritten ? name : capitalize(name);
}
