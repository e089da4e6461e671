import { toLocalTime, type Time } from '@core/foundation/language/local-time';
import { toCoord, type DevicePosition } from '@core/foundation/position/device-position';
import { metresBetween } from '@core/foundation/position/metres-between';

/** Passengers who are nearer to an address than this need no way to it. */
const THERE_METRES = 100;
/** After the passenger has moved by this distance, the way to their address is planned again. */
export const ANOTHER_WAY_METRES = 1000;
/**
 * How long after its departure a journey can still be caught: the passenger may start a walk a minute late, and planning the next
 * journey takes time.
 */
const GONE_AFTER_MS = 100_000;

/** Whether the passenger needs a way to the address. False while one of the two places is unknown. */
export const isAway = (position?: DevicePosition | null, address?: Parameters<typeof metresBetween>[1] | null): boolean =>
  !!position && !!address && metresBetween(toCoord(position), address) > THERE_METRES;

/** Whether it is too late to catch a journey. A journey without a departure counts until its arrival. */
export const hasLeft = (arrival: Time, departure?: Time): boolean =>
  Date.now() >= (departure ? toLocalTime(departure).toMillis() + GONE_AFTER_MS : toLocalTime(arrival).toMillis());
