/** The number in an environment's version, which starts with a label and a dash; nothing when it has none. */
export const appVersion = (version: string): string | undefined => version.split('-')[1];
