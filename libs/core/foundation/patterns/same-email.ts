/** Capitals make no other address. */
export const isSameEmail = (one?: string | null, other?: string | null): boolean =>
  !!one && one.toLowerCase() === other?.toLowerCase();
