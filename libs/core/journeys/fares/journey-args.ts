import { TransferType, type JourneyArgs, type JourneyPlaceArgs, type JourneySectionArgs } from '@core/api/schema.generated';
import type { Journey } from '@core/journeys/planners/planned-journey';

type Section = Journey['sections'][number];
/** A wait costs nothing, and may be without a place. */
type PricedSection = Exclude<Section, { __typename?: 'WaitingSection' }>;
type Place = Pick<Journey['from'], 'id' | 'name' | 'label' | 'coord'>;

/** Turns a journey into what the fare service accepts. */
export function journeyToJourneyArgs(journey: Journey): JourneyArgs {
  const { arrivalDateTime, departureDateTime, carbonFootprint, nbTransfers, status, type, distances, durations } = journey;
  return {
    arrivalDateTime,
    departureDateTime,
    carbonFootprint,
    nbTransfers,
    status,
    type,
    distances: distances && withoutTypename(distances),
    durations: durations && withoutTypename(durations),
    from: toPlace(journey.from),
    to: toPlace(journey.to),
    requestedDateTime: new Date().toISOString(),
    sections: journey.sections.filter(isPriced).map(toSection),
  };
}

/** Whether a section costs something: a ride by public transport, or on a bike that was rented in the section before. */
const isPriced = (section: Section, i: number, sections: Section[]): section is PricedSection =>
  section.transferType === TransferType.PUBLIC_TRANSPORT ||
  (section.transferType === TransferType.STREET_NETWORK && sections[i - 1]?.transferType === TransferType.BSS_RENT);

const toSection = (section: PricedSection): JourneySectionArgs => {
  const { id, duration, transferType, departureDateTime, arrivalDateTime, type, navigationSteps } = section;
  return {
    id,
    duration,
    transferType,
    departureDateTime,
    arrivalDateTime,
    type,
    navigationSteps: navigationSteps?.map(withoutTypename),
    from: toPlace(section.from),
    to: toPlace(section.to),
  };
};

/** The fare service refuses a place without a name. */
const toPlace = ({ id, name, label, coord }: Place): JourneyPlaceArgs => ({
  id,
  name: name ?? 'fake_name',
  label,
  coord: { type: 'Point', coordinates: coord.coordinates },
});

/** The gateway refuses inputs with fields that it doesn't know. */
const withoutTypename = <T extends { __typename?: string }>({ __typename, ...rest }: T): Omit<T, '__typename'> => rest;
