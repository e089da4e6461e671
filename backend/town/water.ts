import type { Spot } from './ground.ts';
import { covers } from './patches.ts';
import type { TownPlan } from './plan.ts';
import { meets, isNear } from './shapes.ts';

export const RIVER_WIDTH = 96;

/** Whether the spot is in river or lake, or nearer to them than the margin. */
export const isWet = ({ river, patches }: TownPlan, spot: Spot, margin = 0) =>
  isNear(river, spot, RIVER_WIDTH / 2 + margin) || patches.some((patch) => patch.kind === 'lake' && covers(patch, spot, margin));

/** Whether the straight way from one spot to the other leads through the river: on foot one needs a bridge. */
export const crossesRiver = ({ river }: TownPlan, from: Spot, to: Spot) => meets(from, to, river);
