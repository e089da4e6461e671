import { TransferType } from '@core/api/schema.generated';
import { isStopPointAccessible } from '@core/foundation/addresses/wheelchair-access';
import { trimSectionStops } from '@core/journeys/fares/trim-section-stops';
import type { Journey } from '@core/journeys/planners/planned-journey';
import type { Shown } from '@core/journeys/results/shown-journey';
import { formatJourneySections, type SectionDisplayRow } from './format-journey-sections';

export type JourneySection = Shown<Journey>['sections'][number];
/** A ride on demand has neither a mode nor stops on its way. */
export type RideSection = Extract<JourneySection, { __typename?: 'PublicTransportSection' }>;

interface Row<Kind, Section extends JourneySection = JourneySection> {
  kind: Kind;
  row: SectionDisplayRow<Section>;
  /** Where it begins. Where the planner knows no name, one still is where the former step began. */
  name: string;
  region?: string | null;
  /** A wheelchair gets on and off, and past every stop between. */
  isAccessible?: boolean;
}

/** `rented` is the way on a bike that `rent` took out of its dock; `bike` is all of it in one. */
export type JourneyStep = Row<'walk' | 'wait' | 'bike' | 'rent' | 'rented'> | Row<'ride', RideSection>;

const { BSS_RENT, BSS_SECTIONS, ON_DEMAND_TRANSPORT, PUBLIC_TRANSPORT, WAITING } = TransferType;

export function toJourneySteps(sections: JourneySection[]): JourneyStep[] {
  const rows = formatJourneySections(trimSectionStops(sections));
  return rows.map((row, index) => {
    const { from } = row;
    const stops = (sections[index] as RideSection).stopDateTimes;
    return {
      kind: kindOf(row.transferType, rows[index - 1]?.transferType),
      row,
      name: from.name || rows[index - 1]?.from.name || '',
      region: regionOf(from),
      isAccessible: stops?.every(({ stopPoint }) => isStopPointAccessible(stopPoint)),
    } as JourneyStep;
  });
}

const regionOf = (place: JourneySection['from']): string | null | undefined =>
  'administrativeRegions' in place ? place.administrativeRegions?.[0]?.name : undefined;

function kindOf(type: TransferType, former?: TransferType): JourneyStep['kind'] {
  if (type === PUBLIC_TRANSPORT || type === ON_DEMAND_TRANSPORT) return 'ride';
  if (type === BSS_SECTIONS) return 'bike';
  if (type === BSS_RENT) return 'rent';
  if (former === BSS_RENT) return 'rented';
  return type === WAITING ? 'wait' : 'walk';
}
