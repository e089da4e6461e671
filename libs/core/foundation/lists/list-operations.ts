type KeyOf<T> = keyof T | ((element: T) => unknown);
type Order = 'asc' | 'desc';

/** Keeps the first element with each key. The keys are added to `seen`, so that a further list can leave them out. */
export function uniqueBy<T>(list: T[], key: KeyOf<T>, seen = new Set<unknown>()): T[] {
  const read = typeof key === 'function' ? key : (element: T) => element[key];
  return list.filter((element) => {
    const value = read(element);
    if (seen.has(value)) return false;
    seen.add(value);
    return true;
  });
}

/** Whether both lists have the same elements in the same order. */
export const isSameList = (a?: readonly unknown[], b?: readonly unknown[]): boolean =>
  a === b || (!!a && a.length === b?.length && a.every((element, index) => element === b[index]));

export function minBy<T>(list: T[], key: (element: T) => number): T | undefined {
  return list.reduce<T | undefined>((min, element) => (min === undefined || key(element) < key(min) ? element : min), undefined);
}

export function groupBy<T, K>(list: T[], key: (element: T) => K): Map<K, T[]> {
  const groups = new Map<K, T[]>();
  for (const element of list) groups.set(key(element), [...(groups.get(key(element)) ?? []), element]);
  return groups;
}

/** Sorts the list itself by the numeric values of one or two fields. */
export function sortByKeys<T>(list: T[], fields: (keyof T)[], orders: Order[]): T[] {
  return list.sort((a, b) => {
    for (const [i, field] of fields.entries()) {
      const difference = Number(a[field]) - Number(b[field]);
      if (difference) return orders[i] === 'asc' ? difference : -difference;
    }
    return 0;
  });
}

export function sumBy<T>(field: keyof T, list: T[]): number {
  return list.reduce((sum, element) => sum + Number(element[field]), 0);
}

export const carouselPagination = (el: HTMLElement) => ({ el, dynamicMainBullets: 2, dynamicBullets: true });
