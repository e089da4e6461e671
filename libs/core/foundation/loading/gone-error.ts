/** What was asked for isn't there for this passenger, or no longer. Unlike after a failure, nothing of it may be shown any more. */
export class GoneError extends Error {}
