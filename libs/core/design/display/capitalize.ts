/** Turns "SAINT-AUBIN LES VANNES" into "Saint-Aubin Les Vannes". Returns null and undefined unchanged. */
export const capitalize = <T extends string | null | undefined>(text: T): T =>
  text?.toLowerCase().replace(/(^|[ .-])([^ .-])/g, (_, before: string, letter: string) => before + letter.toUpperCase()) as T;
