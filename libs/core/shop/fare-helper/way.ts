/** Stands for every place, in any case. */
const ALL_CODE = 'ALL';
const isEverywhere = (place: string) => place.toUpperCase() === ALL_CODE;

/** `everywhere` is the word for every place. */
export const nameOf = (place: string, everywhere: string): string => (isEverywhere(place) ? everywhere : place);

interface Way {
  origin?: string | null;
  destination?: string | null;
}

/** Null for what is good everywhere, as a pass is. */
export function describeWay({ origin, destination }: Way, everywhere: string): string | null {
  if (!origin || !destination || (isEverywhere(origin) && isEverywhere(destination))) return null;
  return `${nameOf(origin, everywhere)} - ${nameOf(destination, everywhere)}`;
}
