/**
 * Returns an object with the given address as its only setting.
 */
export const localSettings = (backendUrl: string): object => ({ backendUrl });
