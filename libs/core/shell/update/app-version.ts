/** Returns the number in an environment's version, such as "10.1.0" in "production-10.1.0"; undefined if there is none. */
export const appVersion = (version: string): string | undefined => version.split('-')[1];
