import type { AddressMap } from '@core/foundation/addresses/address-map';

/** What an address is called, up to its first bracket or comma, and the rest. */
export function splitLabel(label: string): { title: string; rest: string } {
  const text = label.trim().replace(/,$/, '');
  const end = text.search(/[(,]/);
  if (end < 1) return { title: text, rest: '' };
  return { title: text.slice(0, end).trim(), rest: text.slice(end).replace(/^,/, '').trim() };
}

/** What a place is called where there is little room. */
export const shortNameOf = (place: AddressMap | null): string => place?.name || splitLabel(place?.address ?? '').title;
