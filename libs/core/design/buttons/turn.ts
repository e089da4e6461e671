const accelerationZoneStart = 90;
const accelerationZoneEnd = 360;
const accelerationFactor = 0.8;
const FRAMES_PER_SECOND = 60;

/** Returns the speed at this angle, in degrees per second: full speed over the first quarter turn, then slower and slower. */
export const speedAt = (angle: number, turnsPerSecond: number): number => {
  const full = turnsPerSecond * 360;
  if (angle < accelerationZoneStart) return full;
  return full * (1 - (accelerationFactor * (angle - accelerationZoneStart)) / (accelerationZoneEnd - accelerationZoneStart));
};

/** Returns the angle one frame later. */
export const nextAngle = (angle: number, turnsPerSecond: number): number =>
  (angle + speedAt(angle, turnsPerSecond) / FRAMES_PER_SECOND) % 360;
