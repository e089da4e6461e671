/** "SAINT-AUBIN LES VANNES" becomes "Saint-Aubin Les Vannes"; nothing stays nothing. */
export const capitalize = <T extends string | null | undefined>(text: T): T =>
  text?.toLowerCase().replace(/(^|[ .-])([^ .-])/g, (_, before: string, letter: string) => before + letter.toUpperCase()) as T;
