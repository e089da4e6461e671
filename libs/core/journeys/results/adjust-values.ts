/*
 * Turns a planned journey into one that the cards can show. adjustValues computes texts, counts
 * and flags from the journey's times and sections, then lays them over a copy, together with
 * sections that have gained an icon. The journey passed in stays unchanged.
 */
import { TransferType } from '@core/api/schema.generated';
import { toLocalTime } from '@core/foundation/language/local-time';
import { formatDistanceUnit } from '@core/foundation/lists/format-distance';
import { uniqueBy } from '@core/foundation/lists/list-operations';
import { SpecificCommercialModes } from '@core/foundation/patterns/shared-enums';
import type { PlannedJourney } from '@core/journeys/planners/planned-journey';
import type { JourneyDisplay, ShownJourney } from './shown-journey';

const { BSS_RENT, STREET_NETWORK, WAITING } = TransferType;
/**
 * A journey with exactly this many steps is still shown in full; the eighth shortens it.
 */
const MOST_STEPS = 7;
const TER_COLOR = '0049a8';

type Steps = PlannedJourney['sections'];
type Step = Steps[number];

/**
 * Some kinds of section have no commercialMode at all, hence the check before reading it.
 */
const modeOf = (section: Step) => ('commercialMode' in section ? section.commercialMode : undefined);

/**
 * A section without a drawn way counts as 0 metres, so the sum goes on without it.
 */
const metresOf = ({ geojson }: Step): number => geojson?.properties?.[0]?.length ?? 0;

export const getJourneyDistance = (sections: Steps): string =>
  formatDistanceUnit(sections.reduce((sum, section) => sum + metresOf(section), 0));

/** Returns "1h05", "45min" or "05min". */
export function formatJourneyDuration(departure: string, arrival: string): string {
  // Begun minutes are dropped: 75.9 becomes 75, which gives "1h15".
  const total = Math.trunc(toLocalTime(arrival).diff(toLocalTime(departure)).as('minutes'));
  // For 65 minutes this gives 1 and "05". Hours aren't turned into days, so 1500 minutes read
  // "25h00".
  const [hours, minutes] = [Math.trunc(total / 60), String(total % 60).padStart(2, '0')];
  return hours ? `${hours}h${minutes}` : `${minutes}min`;
}

/** Returns the name of the picture for a mode of transport. */
export function getModeIcon(mode: string): string {
  // The key of the first group that lists the mode becomes the icon. A mode in no group keeps its
  // own name.
  const group = Object.entries(SpecificCommercialModes).find(([, modes]) => (modes as readonly string[]).includes(mode));
  const icon = (group?.[0] ?? mode).replace(' ', '_');
  return icon === 'RENFE_SNCF' ? 'SNCF' : icon;
}

/** Returns the minutes on foot. The way after the rental of a bike is ridden, not walked. */
function countWalk(sections: Steps): number {
  // The first section has none before it; the comparison then holds, so a walk at the start
  // counts.
  const isWalk = ({ transferType }: Step, index: number) =>
    transferType === STREET_NETWORK && sections[index - 1]?.transferType !== BSS_RENT;
  // Seconds are added up before rounding down: two walks of 90 seconds make 3 minutes, not 2.
  return Math.trunc(sections.filter(isWalk).reduce((sum, { duration }) => sum + duration, 0) / 60);
}

export function adjustValues(journey: PlannedJourney): ShownJourney {
  const { departureDateTime, arrivalDateTime } = journey;
  const sections: Steps = journey.sections;
  const display: JourneyDisplay = {
    distance: getJourneyDistance(sections),
    requestedDateTime: formatJourneyDuration(departureDateTime, arrivalDateTime),
    departureTime: toLocalTime(departureDateTime).toFormat('HH:mm'),
    arrivalTime: toLocalTime(arrivalDateTime).toFormat('HH:mm'),
    listTransportType: uniqueBy(
      sections.map((section) => ({ transferType: section.transferType, commercialMode: modeOf(section) })),
      'transferType',
    ),
    timeToWalk: countWalk(sections),
    isMinified: sections.filter(({ transferType }) => transferType !== WAITING).length > MOST_STEPS,
  };
  // The order matters: display comes after journey, so requestedDateTime now holds the text of the
  // duration instead of the planner's value.
  return { ...journey, ...display, sections: sections.map(withLook) } as ShownJourney;
}

/** Adds the icon of its mode to a section. Regional trains all get the same colour, whatever their line. */
function withLook(section: Step): Step & { icon?: string } {
  const mode = modeOf(section);
  // Without a mode the section is passed on as it is, with no icon.
  if (!mode) return section;
  const icon = getModeIcon(mode);
  return { ...section, icon, ...(icon === 'TER' && { color: TER_COLOR }) };
}
