/** The code for all places, in upper or lower case. */
const ALL_CODE = 'ALL';
const isEverywhere = (place: string) => place.toUpperCase() === ALL_CODE;

/** Returns the name of a place. The code for all places becomes the text `everywhere`. */
export const nameOf = (place: string, everywhere: string): string => (isEverywhere(place) ? everywhere : place);

interface Way {
  origin?: string | null;
  destination?: string | null;
}

/** Returns the two places between which a ticket is valid, as text. Null for one that is valid everywhere, such as a pass. */
export function describeWay({ origin, destination }: Way, everywhere: string): string | null {
  if (!origin || !destination || (isEverywhere(origin) && isEverywhere(destination))) return null;
  return `${nameOf(origin, everywhere)} - ${nameOf(destination, everywhere)}`;
}
