import { TransferType } from '@core/api/schema.generated';
import type { ShownJourney } from '@core/journeys/results/shown-journey';

type Section = ShownJourney['sections'][number];

interface Paint {
  color: string;
  /** Colour of the point where the section begins. */
  marker: string;
  isDashed?: boolean;
  /** Commercial mode of the line, such as "BUS". */
  mode?: string;
}

const BLACK = '#000000';
const OWN_BIKE = '#1FA1B1';
const SHARED_CAR = '#0c4271';

/** Returns how the map draws a section: the colour depends on the means of transport, and the line of a walk is dotted. */
export function paintSection(section: Section, planner: ShownJourney['__typename'], bikeSharingColor?: string): Paint {
  const color = 'color' in section && section.color;
  if (color) {
    const mode = ('commercialMode' in section && section.commercialMode) || undefined;
    return { color: `#${color}`, marker: color === 'FFFFFF' ? BLACK : `#${color}`, mode };
  }
  if (bikeSharingColor) return { color: bikeSharingColor, marker: bikeSharingColor };
  if (planner === 'JourneyGeovelo') return { color: OWN_BIKE, marker: BLACK };
  if (planner === 'JourneyKaros' && section.transferType !== TransferType.WALKING) return { color: SHARED_CAR, marker: BLACK };
  const isDashed = section.transferType === TransferType.STREET_NETWORK || section.transferType === TransferType.WALKING;
  return { color: BLACK, marker: BLACK, isDashed };
}
