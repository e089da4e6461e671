import { capitalize } from './capitalize';

/** Capitalizes names that are all in capitals or have none. Others, such as "21 Avenue de l'Ouest", stay as they are. */
export function placeName<T extends string | null | undefined>(name: T): T {
  const isWellWritten = /^\P{L}*\p{Lu}/u.test(name ?? '') && !/\p{Lu}{2}/u.test(name ?? '');
  return isWellWritten ? name : capitalize(name);
}
