/**
 * Whether a moment, in milliseconds since 1970, is further away than `ms`. A moment in the future counts too: it was noted before
 * the phone's clock was set back.
 */
export const isOlderThan = (moment: number, ms: number): boolean => Math.abs(Date.now() - moment) > ms;
