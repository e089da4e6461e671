/**
 * Whether a moment, in milliseconds since 1970, lies further away than `ms`. One that lies ahead does too: it dates from before the
 * phone's clock was set back.
 */
export const isOlderThan = (moment: number, ms: number): boolean => Math.abs(Date.now() - moment) > ms;
