/** An address in other capitals is the same one. */
export const isSameEmail = (one?: string | null, other?: string | null): boolean =>
  !!one && one.toLowerCase() === other?.toLowerCase();
