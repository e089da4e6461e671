import { toLocalTime, type Time } from '@core/foundation/language/local-time';
import { toCoord, type DevicePosition } from '@core/foundation/position/device-position';
import { metresBetween } from '@core/foundation/position/metres-between';

/** Passengers nearer to an address than this are there already. */
const THERE_METRES = 100;
/** Passengers who have moved this far since the last answer have another way to their address: it is planned anew. */
export const ANOTHER_WAY_METRES = 1000;
/** How long after its departure a journey can still be caught: one on foot may start a minute late, and the next one takes time to plan. */
const GONE_AFTER_MS = 100_000;

/** Whether the passenger needs a way to the address. False while one of the two places is unknown. */
export const isAway = (position?: DevicePosition | null, address?: Parameters<typeof metresBetween>[1] | null): boolean =>
  !!position && !!address && metresBetween(toCoord(position), address) > THERE_METRES;

/** Whether it is too late to catch a journey. One without a departure counts until its arrival. */
export const hasLeft = (arrival: Time, departure?: Time): boolean =>
  Date.now() >= (departure ? toLocalTime(departure).toMillis() + GONE_AFTER_MS : toLocalTime(arrival).toMillis());
