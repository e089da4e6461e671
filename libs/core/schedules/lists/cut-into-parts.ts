import { isSameList } from '@core/foundation/lists/list-operations';

const ROWS = 10;

/**
 * A list of a thousand rows that is drawn as one costs a frame at each change. In parts, only those with a change are
 * drawn again: the others stay the same arrays. An empty list is one empty part.
 */
export function cutIntoParts<T>(elements: T[], shown: T[][] = []): T[][] {
  const count = Math.max(1, Math.ceil(elements.length / ROWS));
  return Array.from({ length: count }, (_, index) => {
    const part = elements.slice(index * ROWS, (index + 1) * ROWS);
    return isSameList(part, shown[index]) ? shown[index] : part;
  });
}
