/*
 * Turns the legs of a plan into the flat list of sections that the app shows. `sectionsOf` takes
 * the legs in order, finds where each begins and ends, puts a wait before it if there is a gap,
 * and passes the stretch to `steps`, which picks the builder for that kind of leg. The builders
 * all end in `section`, which sets the common fields. Legs must be in order of time, because
 * places and waits are worked out from the neighbours.
 */
import type { ResolversParentTypes, TransferType } from '../schema.generated.ts';
import { pointsAlong, wayAlong } from '../stops/stop-points.ts';
import { toText } from '../timetable/town-time.ts';
import { toPosition, type Spot } from '../town/ground.ts';
import { lengthOf } from '../town/shapes.ts';
import { alertsOn } from './alerts.ts';
import { AT_THE_DOCK, type Leg, type Plan } from './legs.ts';
import { stationAt, stopAt, stopPointAt, type PlaceRecord } from './places.ts';

type SectionRecord = ResolversParentTypes['Section'];

export interface Ends {
  from: PlaceRecord;
  to: PlaceRecord;
  /** Whether a shared bike is one section, or three: taking it, riding, and returning it. */
  bikesAsOne: boolean;
}

interface Stretch {
  from: PlaceRecord;
  to: PlaceRecord;
  leaves: number;
  arrives: number;
}

/** The line that the app shows for rides that must be booked. */
const ON_CALL = { code: 'TAD', label: 'TAD', color: '7A3E9D', textColor: 'FFFFFF' };

/**
 * Types missing here, such as STREET_NETWORK and BSS_SECTIONS, become a StreetNetworkSection.
 */
const TYPES: Partial<Record<TransferType, NonNullable<SectionRecord['__typename']>>> = {
  BSS_PUT_BACK: 'BssPutBackSection',
  BSS_RENT: 'BssRentSection',
  ON_DEMAND_TRANSPORT: 'OnDemandTransportSection',
  PUBLIC_TRANSPORT: 'PublicTransportSection',
  RIDE_SHARING: 'RideSharingSection',
  WAITING: 'WaitingSection',
};

/**
 * The length is measured along the spots unless the way brings its own, and an undefined `metres`
 * also falls back to measuring.
 */
const lineString = (spots: Spot[], metres = lengthOf(spots)) => ({
  type: 'LineString',
  coordinates: spots.map(toPosition),
  properties: [{ length: Math.round(metres) }],
});

/**
 * Takes times in milliseconds and gives the duration in whole seconds, so 90,500 becomes 91.
 * Without a way there is no geometry. `more` is spread last, so it can replace the defaults, as a
 * ride does with `alerts`.
 */
export function section(
  transferType: TransferType,
  { from, to, leaves, arrives }: Stretch,
  way: { spots: Spot[]; metres?: number } | null,
  more: object = {},
): SectionRecord {
  return {
    __typename: TYPES[transferType] ?? 'StreetNetworkSection',
    id: `${transferType.toLowerCase()}:${Math.round(leaves / 1000)}`,
    type: transferType.toLowerCase(),
    transferType,
    from,
    to,
    departureDateTime: toText(leaves),
    arrivalDateTime: toText(arrives),
    duration: Math.round((arrives - leaves) / 1000),
    geojson: way && lineString(way.spots, way.metres),
    navigationSteps: null,
    alerts: null,
    ...more,
  };
}

function ride(leg: Leg & { kind: 'ride' }, stretch: Stretch, now: number): SectionRecord {
  const { trip, from, to } = leg.ride;
  const { line, id, destination } = trip.route;
  // Both ends are included, and stops that this trip passes without a planned time are left out:
  // from 2 to 5 with no time at 3 gives 2, 4 and 5. The indexes count along the whole route, so
  // the range and the times must be tested before anything is removed.
  const stops = pointsAlong(trip.route).filter((_, index) => index >= from && index <= to && trip.planned[index] !== null);
  return section(
    'PUBLIC_TRANSPORT',
    stretch,
    { spots: wayAlong(trip.route, from, to) },
    {
      routeId: id,
      // The funicular has a name and no code, and its mode is none of the common ones.
      code: line.mode === 'FUNICULAR' ? '' : line.code,
      color: line.color,
      textColor: line.textColor,
      commercialMode: line.mode === 'FUNICULAR' ? 'Funiculaire' : line.mode,
      direction: destination.name,
      label: line.name,
      stopDateTimes: stops.map((stopPoint) => ({ stopPoint })),
      alerts: alertsOn(line, leg.leaves, leg.arrives, now),
    },
  );
}

function bike(leg: Leg & { kind: 'bike' }, stretch: Stretch, asOne: boolean): SectionRecord[] {
  if (asOne) return [section('BSS_SECTIONS', stretch, leg.way)];
  // The time at both docks is part of the leg. If it were one minute each, a leg of ten minutes
  // would split into 1, 8 and 1, which keeps the total and leaves no gap.
  const [starts, ends] = [leg.leaves + AT_THE_DOCK, leg.arrives - AT_THE_DOCK];
  const { from, to } = stretch;
  return [
    section('BSS_RENT', { from, to: from, leaves: leg.leaves, arrives: starts }, null),
    section('STREET_NETWORK', { from, to, leaves: starts, arrives: ends }, leg.way),
    section('BSS_PUT_BACK', { from: to, to, leaves: ends, arrives: leg.arrives }, null),
  ];
}

/** The stops or stations where a leg begins and ends. Null for a walk or a missing leg. */
function placesOf(leg: Leg | undefined): [PlaceRecord, PlaceRecord] | null {
  if (leg?.kind === 'bike') return [stationAt(leg.from), stationAt(leg.to)];
  if (leg?.kind === 'call') return [stopAt(leg.from), stopAt(leg.to)];
  // Null makes `sectionsOf` take the places from the neighbouring legs or from the ends of the
  // journey.
  if (leg?.kind !== 'ride') return null;
  const { trip, from, to } = leg.ride;
  return [stopPointAt(trip.route, from), stopPointAt(trip.route, to)];
}

function steps(leg: Leg, stretch: Stretch, { bikesAsOne }: Ends, now: number): SectionRecord[] {
  if (leg.kind === 'ride') return [ride(leg, stretch, now)];
  if (leg.kind === 'bike') return bike(leg, stretch, bikesAsOne);
  if (leg.kind === 'walk') return [section('STREET_NETWORK', stretch, leg.way)];
  // Only a call is left at this point, so a new kind of leg needs its own branch above.
  return [section('ON_DEMAND_TRANSPORT', stretch, leg.way, { ...ON_CALL, direction: leg.to.name })];
}

/** The sections of a journey as the app shows them, waits included. */
export function sectionsOf({ legs }: Plan, ends: Ends, now: number): SectionRecord[] {
  return legs.flatMap((leg, index) => {
    const before = legs[index - 1];
    const arrived = placesOf(before)?.[1];
    // A walk borrows its places: it starts where the leg before ended and ends where the next one
    // starts. In walk, ride, walk, the first goes from `ends.from` to the boarding stop, and the
    // last from the stop where the passenger gets off to `ends.to`.
    const [start, end] = placesOf(leg) ?? [arrived ?? ends.from, placesOf(legs[index + 1])?.[0] ?? ends.to];
    const stretch = { from: start, to: end, leaves: leg.leaves, arrives: leg.arrives };
    // Gaps under a second are ignored, and the first leg has nothing to wait after.
    const isLate = before && leg.leaves - before.arrives >= 1000;
    // After a walk `arrived` is undefined, so the wait begins and ends at the boarding stop. A
    // walk that ends at 8:04:00 before a bus at 8:07:30 gives a wait of 210 seconds. For the first
    // leg `leaves` is undefined, so this may be used only when `isLate` holds.
    const wait = { from: arrived ?? start, to: start, leaves: before?.arrives, arrives: leg.leaves };
    // The wait goes before the leg's own sections, so that each section starts when the one before
    // it ends.
    return [...(isLate ? [section('WAITING', wait, null)] : []), ...steps(leg, stretch, ends, now)];
  });
}
