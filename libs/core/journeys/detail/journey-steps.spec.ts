/*
 * Builds journeys from fixture sections and checks the steps that toJourneySteps makes of them:
 * first their kinds, then the stops and the wheelchair access of rides.
 */
import { Equipment, TransferType } from '@core/api/schema.generated';
import { aSection } from '@core/journeys/results/journey.fixture';
import { toJourneySteps } from './journey-steps';

const { BSS_PUT_BACK, BSS_RENT, BSS_SECTIONS, ON_DEMAND_TRANSPORT, PUBLIC_TRANSPORT, STREET_NETWORK, WAITING } = TransferType;

it('finds the kind of each section of a journey, also of a wait without a place', () => {
  // The order matters, because a section right after BSS_RENT becomes "rented". The same
  // STREET_NETWORK is therefore a walk in first place and a rented ride in third, while
  // BSS_PUT_BACK has no case of its own and ends as a walk.
  const types = [
    STREET_NETWORK,
    BSS_RENT,
    STREET_NETWORK,
    BSS_PUT_BACK,
    BSS_SECTIONS,
    PUBLIC_TRANSPORT,
    WAITING,
    ON_DEMAND_TRANSPORT,
  ];
  const wait = { ...aSection(), __typename: 'WaitingSection' as const, transferType: WAITING, from: null, to: null };
  const steps = toJourneySteps(types.map((transferType) => (transferType === WAITING ? wait : aSection({ transferType }))));
  expect(steps.map(({ kind }) => kind)).toEqual(['walk', 'rent', 'rented', 'walk', 'bike', 'ride', 'wait', 'ride']);
});

it('lists the stops between boarding and alighting, and checks all for wheelchair access', () => {
  const stop = (id: string, isAccessible = true) => ({
    stopPoint: { id, name: id, equipments: isAccessible ? [Equipment.WHEELCHAIR_BOARDING] : [] },
  });
  const ride = (...stopDateTimes: ReturnType<typeof stop>[]) => aSection({ stopDateTimes } as Parameters<typeof aSection>[0]);
  const [boards, alights] = ['Les Tanneries', 'Hôtel de Ville'];
  const steps = toJourneySteps([
    ride(stop(boards), stop('Pont Vieux'), stop(alights)),
    ride(stop(boards), stop(alights, false)),
    aSection({ transferType: ON_DEMAND_TRANSPORT, stopDateTimes: undefined }),
  ]);
  const stops = steps.map((step) => step.kind === 'ride' && step.row.stopDateTimes?.map(({ stopPoint }) => stopPoint.name));
  expect(stops).toEqual([['Pont Vieux'], [], undefined]);
  // The second ride has no stops left between its ends but is still false: access is read from the
  // untrimmed sections, which include the stop for alighting. Without a list of stops the result
  // is undefined, not false.
  expect(steps.map(({ isAccessible }) => isAccessible)).toEqual([true, false, undefined]);
});
