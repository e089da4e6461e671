import { isSameList } from '@core/foundation/lists/list-operations';

const ROWS = 10;

/**
 * Splits a long list into parts of ten rows. Parts without a change stay the same arrays, so that Angular draws only the changed
 * ones again: a thousand rows at once would cost a frame. An empty list has one empty part.
 */
export function cutIntoParts<T>(elements: T[], shown: T[][] = []): T[][] {
  const count = Math.max(1, Math.ceil(elements.length / ROWS));
  return Array.from({ length: count }, (_, index) => {
    const part = elements.slice(index * ROWS, (index + 1) * ROWS);
    return isSameList(part, shown[index]) ? shown[index] : part;
  });
}
