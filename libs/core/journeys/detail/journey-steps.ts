import { TransferType } from '@core/api/schema.generated';
import { isStopPointAccessible } from '@core/foundation/addresses/wheelchair-access';
import { trimSectionStops } from '@core/journeys/fares/trim-section-stops';
import type { Journey } from '@core/journeys/planners/planned-journey';
import type { Shown } from '@core/journeys/results/shown-journey';
import { formatJourneySections, type SectionDisplayRow } from './format-journey-sections';

export type JourneySection = Shown<Journey>['sections'][number];
/** A ride by public transport. A ride on demand has neither a mode nor stops between its ends. */
export type RideSection = Extract<JourneySection, { __typename?: 'PublicTransportSection' }>;

interface Row<Kind, Section extends JourneySection = JourneySection> {
  kind: Kind;
  row: SectionDisplayRow<Section>;
  /** Name of the place where the step begins. If the planner doesn't know it, the name from the step before. */
  name: string;
  region?: string | null;
  /** Whether all stops of the ride are accessible with a wheelchair. */
  isAccessible?: boolean;
}

/** A shared bike has either one step, `bike`, or two: `rent` takes it out of its dock, `rented` is the ride. */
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
      name: from?.name || rows[index - 1]?.from?.name || '',
      region: regionOf(from),
      isAccessible: stops?.every(({ stopPoint }) => isStopPointAccessible(stopPoint)),
    } as JourneyStep;
  });
}

const regionOf = (place: JourneySection['from']): string | null | undefined =>
  place && 'administrativeRegions' in place ? place.administrativeRegions[0]?.name : undefined;

function kindOf(type: TransferType, former?: TransferType): JourneyStep['kind'] {
  if (type === PUBLIC_TRANSPORT || type === ON_DEMAND_TRANSPORT) return 'ride';
  if (type === BSS_SECTIONS) return 'bike';
  if (type === BSS_RENT) return 'rent';
  if (former === BSS_RENT) return 'rented';
  return type === WAITING ? 'wait' : 'walk';
}
