const digitsOf = (serial: string | null | undefined) => serial?.replace(/\W/g, '');

/** Compares card numbers without their spaces and hyphens: they are printed in groups, and typed without. */
export const isSameNumber = (one: string | null | undefined, other: string | null | undefined): boolean =>
  !!digitsOf(one) && digitsOf(one) === digitsOf(other);
