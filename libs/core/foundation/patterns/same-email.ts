/** Whether both are the same e-mail address. Capitals make no difference. */
export const isSameEmail = (one?: string | null, other?: string | null): boolean =>
  !!one && one.toLowerCase() === other?.toLowerCase();
