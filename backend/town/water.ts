import type { Spot } from './ground.ts';
import { covers } from './patches.ts';
import type { TownPlan } from './plan.ts';
import { meets, isNear } from './shapes.ts';

export const RIVER_WIDTH = 96;

/** Whether a spot lies in a river or lake, or within `margin` metres of one. */
export const isWet = ({ river, patches }: TownPlan, spot: Spot, margin = 0) =>
  isNear(river, spot, RIVER_WIDTH / 2 + margin) || patches.some((patch) => patch.kind === 'lake' && covers(patch, spot, margin));

/** Whether the straight line between two spots crosses the river. */
export const crossesRiver = ({ river }: TownPlan, from: Spot, to: Spot) => meets(from, to, river);
