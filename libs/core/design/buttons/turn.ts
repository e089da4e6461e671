const SLOW_FROM = 90;
const SLOW_TO = 360;
const SHARE_LOST = 0.8;
const FRAMES_PER_SECOND = 60;

/** Degrees per second: full speed over the first quarter, then slower and slower to the end of the turn. */
export const speedAt = (angle: number, turnsPerSecond: number): number => {
  const full = turnsPerSecond * 360;
  if (angle < SLOW_FROM) return full;
  return full * (1 - (SHARE_LOST * (angle - SLOW_FROM)) / (SLOW_TO - SLOW_FROM));
};

/** The angle after one more frame. */
export const nextAngle = (angle: number, turnsPerSecond: number): number =>
  (angle + speedAt(angle, turnsPerSecond) / FRAMES_PER_SECOND) % 360;
