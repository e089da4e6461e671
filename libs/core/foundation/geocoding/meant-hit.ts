import type { GeocoderResult } from './geocoder-result';

/**
 * Returns the hit that the text really names, if there is one. A geocoder offers its best guess, which may lie in another street
 * or town.
 */
export const findMeantHit = (hits: GeocoderResult[], text: string): GeocoderResult | undefined =>
  hits.find(({ label }) => label.trim() === text.trim()) ?? hits.find((hit) => isMeant(hit, text));

function isMeant({ rawData }: GeocoderResult, text: string): boolean {
  const { streetNumber = '', streetName, postalCode } = 'address' in rawData ? rawData.address : {};
  return [streetNumber, streetName, postalCode].every(
    (part) => part !== undefined && text.toLowerCase().includes(part.toLowerCase()),
  );
}
