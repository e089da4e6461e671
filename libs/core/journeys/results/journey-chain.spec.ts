/*
 * Checks how a journey is summed up as a chain of links and how it is found again in a newer
 * answer. Journeys pass through adjustValues first, because chainOf relies on the isMinified that
 * it sets.
 */
import { TransferType } from '@core/api/schema.generated';
import { adjustValues } from './adjust-values';
import { chainOf, findSameWay } from './journey-chain';
import { aJourney, aSection } from './journey.fixture';

const { BSS_PUT_BACK, BSS_RENT, BSS_SECTIONS, ON_DEMAND_TRANSPORT, PUBLIC_TRANSPORT, STREET_NETWORK, WAITING } = TransferType;
const line = aSection({ transferType: PUBLIC_TRANSPORT });
const step = (transferType: TransferType) => aSection({ transferType });
const walk = (duration: number) => aSection({ transferType: STREET_NETWORK, duration });

// A walk at either end needs more than 500 seconds, so 501 shows and 500 doesn't. Waits, rental
// and return give no link, and an empty code turns a line into a mode. The last case has eight
// steps, so all its walks go, even the one of 600 seconds.
it.each([
  ['walk line', [walk(501), line, walk(500)]],
  ['line walk line', [line, walk(60), line]],
  ['line onDemand mode', [line, step(WAITING), step(ON_DEMAND_TRANSPORT), aSection({ code: '' })]],
  ['bike line bike', [step(BSS_SECTIONS), line, step(BSS_RENT), walk(600), step(BSS_PUT_BACK)]],
  ['line line line line line', [walk(600), line, walk(60), line, line, line, walk(60), line]],
])('shows the steps of a journey as %s', (chain, sections) => {
  const journey = adjustValues(aJourney({ sections })) as Parameters<typeof chainOf>[0];
  expect(chainOf(journey).map(({ kind }) => kind)).toEqual(chain.split(' '));
});

it('finds a former journey in newer results', () => {
  const way = (time: string, ...sections: (typeof line)[]) =>
    adjustValues(aJourney({ sections, departureDateTime: `2026-03-18T${time}:00+01:00` }));
  const lineB = aSection({ transferType: PUBLIC_TRANSPORT, code: 'B' });
  const journeys = [way('08:05', lineB), way('08:02', line), way('08:11', line), way('08:00', walk(900))];
  // Line A at 08:10 is nearer to 08:11 than to 08:02, hence 2. The walk matches despite its other
  // duration, and no journey has both lines.
  const places = [way('08:10', line), way('07:50', walk(960)), way('08:00', line, lineB)].map((one) =>
    findSameWay(journeys, one),
  );
  expect(places).toEqual([2, 3, -1]);
});
