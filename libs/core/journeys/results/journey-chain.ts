import { TransferType } from '@core/api/schema.generated';
import type { Journey } from '@core/journeys/planners/planned-journey';
import type { Shown, ShownJourney } from './shown-journey';

const { BSS_PUT_BACK, BSS_RENT, BSS_SECTIONS, ON_DEMAND_TRANSPORT, PUBLIC_TRANSPORT, STREET_NETWORK, WALKING } = TransferType;
const OWN_PACE: TransferType[] = [STREET_NETWORK, WALKING, BSS_RENT, BSS_SECTIONS, BSS_PUT_BACK];
/** In seconds. A shorter walk at the beginning or end of a journey is left out of its chain. */
const LONG_WALK_S = 500;

type Section = Shown<Journey>['sections'][number];
type Ride = Extract<Section, { __typename?: 'PublicTransportSection' }>;

/** One link of the chain of lines and icons that sums up a journey. */
export type ChainLink =
  | {
      kind: 'line' | 'mode' | 'onDemand';
      ride: Pick<Ride, 'code' | 'color' | 'textColor' | 'commercialMode' | 'alerts' | 'icon' | 'label'>;
    }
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

interface Sections {
  sections: { transferType: TransferType }[];
}

/** Whether a journey is only on foot or by bike, so that it can begin at any time. */
export const isOwnPace = ({ sections }: Sections): boolean =>
  sections.every(({ transferType }) => OWN_PACE.includes(transferType));

const nameOf = ({ sections }: ShownJourney) =>
  sections.map((section) => [section.transferType, 'code' in section && section.code].join()).join();

/**
 * Returns the index of the journey with the same rides in a newer answer, even if it leaves at another time. -1 if there is none.
 */
export function findSameWay(journeys: ShownJourney[], way: ShownJourney): number {
  const gap = ({ departureDateTime }: ShownJourney) =>
    Math.abs(Date.parse(departureDateTime) - Date.parse(way.departureDateTime));
  const [same] = journeys.filter((one) => nameOf(one) === nameOf(way)).sort((a, b) => gap(a) - gap(b));
  return journeys.indexOf(same);
}
