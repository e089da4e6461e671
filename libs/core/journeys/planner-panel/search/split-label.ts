import type { AddressMap } from '@core/foundation/addresses/address-map';

/** Splits an address at its first bracket or comma. */
export function splitLabel(label: string): { title: string; rest: string } {
  const text = label.trim().replace(/,$/, '');
  const end = text.search(/[(,]/);
  if (end < 1) return { title: text, rest: '' };
  return { title: text.slice(0, end).trim(), rest: text.slice(end).replace(/^,/, '').trim() };
}

/** Returns the name of a place, or the first part of its address. */
export const shortNameOf = (place: AddressMap | null): string => place?.name || splitLabel(place?.address ?? '').title;
