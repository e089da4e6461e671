/*
 * Builds complete journeys and sections for tests, so that a test names just the fields it is
 * about. The given changes are spread last and replace whole fields: a list of sections takes the
 * place of the default one, and a new arrival time doesn't adapt the duration.
 */
import { TransferType } from '@core/api/schema.generated';
import type { Journey } from '@core/journeys/planners/planned-journey';

type Section = Journey['sections'][number];
/**
 * Changes are typed as those of a ride. A section that is given another transferType thus still
 * has code 'A' and the mode TRAMWAY unless these are changed too.
 */
type Ride = Extract<Section, { __typename?: 'PublicTransportSection' }>;

/**
 * The name also serves as id, label and stop area, so equal names make equal places.
 */
const place = (name: string) => ({
  __typename: 'StopPoint' as const,
  id: name,
  name,
  label: name,
  coord: { type: 'Point' as const, coordinates: [5, 47] as [number, number] },
  equipments: [],
  administrativeRegions: [{ name: 'Ostrel' }],
  stopArea: { id: name },
});

/** A ride of 15 minutes on line A, with the given changes. */
export const aSection = (changes: Partial<Ride> = {}): Section => ({
  __typename: 'PublicTransportSection',
  id: 'ride',
  type: 'public_transport',
  transferType: TransferType.PUBLIC_TRANSPORT,
  routeId: 'A:out',
  from: place('Les Tanneries'),
  to: place('Hôtel de Ville'),
  departureDateTime: '2026-03-18T08:00:00+01:00',
  arrivalDateTime: '2026-03-18T08:15:00+01:00',
  duration: 900,
  code: 'A',
  color: 'FFD400',
  textColor: '14203A',
  commercialMode: 'TRAMWAY',
  direction: "Col de l'Épine",
  label: 'Ligne A',
  geojson: null,
  navigationSteps: null,
  alerts: [],
  stopDateTimes: [],
  ...changes,
});

export const aJourney = (changes: Partial<Journey> = {}): Journey => ({
  __typename: 'Journey',
  type: null,
  status: null,
  nbTransfers: 0,
  carbonFootprint: 117,
  requestedDateTime: null,
  fare: null,
  departureDateTime: '2026-03-18T08:00:00+01:00',
  arrivalDateTime: '2026-03-18T08:15:00+01:00',
  from: place('Les Tanneries'),
  to: place('Hôtel de Ville'),
  sections: [aSection()],
  durations: null,
  distances: null,
  ...changes,
});
