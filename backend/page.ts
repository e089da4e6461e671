import type { Pagination } from './schema.generated.ts';

interface Cut {
  limit?: number | null;
  offset?: number | null;
}

/** Returns one page of a list, with its position in the whole. */
export function cut<T>(all: T[], { limit, offset }: Cut): { items: T[]; pagination: Pagination } {
  const [start, size] = [offset ?? 0, limit ?? 25];
  const items = all.slice(start, start + size);
  return { items, pagination: { limit: size, offset: start, totalCount: all.length, hasNextPage: start + size < all.length } };
}
