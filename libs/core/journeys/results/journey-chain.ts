import { TransferType } from '@core/api/schema.generated';
import type { Journey } from '@core/journeys/planners/planned-journey';
import type { Shown } from './shown-journey';

const { BSS_RENT, BSS_SECTIONS, ON_DEMAND_TRANSPORT, PUBLIC_TRANSPORT, STREET_NETWORK, WALKING } = TransferType;
/** A shorter walk to the first ride, or from the last one, goes without saying. */
const LONG_WALK_S = 500;

type Section = Shown<Journey>['sections'][number];
type Ride = Extract<Section, { __typename?: 'PublicTransportSection' }>;

/** One link of the chain that sums a journey up. */
export type ChainLink =
  | { kind: 'line' | 'mode' | 'onDemand'; ride: Pick<Ride, 'code' | 'color' | 'textColor' | 'alerts' | 'icon' | 'label'> }
  | { kind: 'walk' | 'bike' };

export function chainOf({ sections, isMinified }: Pick<Shown<Journey>, 'sections' | 'isMinified'>): ChainLink[] {
  return sections.flatMap((section, index): ChainLink[] => {
    const { transferType, duration } = section;
    const isRented = sections[index - 1]?.transferType === BSS_RENT;
    const isAtEnd = index === 0 || index === sections.length - 1;
    if (isRented || transferType === BSS_SECTIONS) return [{ kind: 'bike' }];
    if (transferType === PUBLIC_TRANSPORT) return [{ kind: (section as Ride).code ? 'line' : 'mode', ride: section as Ride }];
    if (transferType === ON_DEMAND_TRANSPORT) return [{ kind: 'onDemand', ride: section as Ride }];
    const isWalk = transferType === STREET_NETWORK && !isMinified && (!isAtEnd || duration > LONG_WALK_S);
    return isWalk ? [{ kind: 'walk' }] : [];
  });
}

export function isWalkOnly([first, ...others]: { transferType: TransferType }[]): boolean {
  return !others.length && (first?.transferType === STREET_NETWORK || first?.transferType === WALKING);
}
