/**
 * Thrown when something doesn't exist, or the passenger has lost the right to it. `loaded` then removes what it shows, which it
 * keeps after any other error.
 */
export class GoneError extends Error {}
